// react-native-maps crashes a browser when it is loaded.
export { TileMap as PinMap } from './TileMap';
