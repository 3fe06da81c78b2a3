/** Browsers keep their bars and the keyboard outside the page, so no padding is needed. */
export { SafeAreaProvider as AppWindow } from 'react-native-safe-area-context';
