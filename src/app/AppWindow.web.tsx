/** A browser keeps its own bars and the keyboard out of the page. */
export { SafeAreaProvider as AppWindow } from 'react-native-safe-area-context';
