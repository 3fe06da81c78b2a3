export { useSplashScreen } from './useSplashScreen';
