import { BackHandler, Platform } from 'react-native';

/** Leaves the app as the system's own back key would. Where there is nothing to leave to, nothing happens. */
export function leaveApp() {
  if (Platform.OS === 'android') BackHandler.exitApp();
}
