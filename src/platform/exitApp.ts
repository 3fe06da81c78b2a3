import { BackHandler, Platform } from 'react-native';

/** Leaves the app as the system's own back key would. Where there is nothing to leave to, nothing happens. */
export function leaveApp() {
  if (Platform.OS === 'android') BackHandler.exitApp();
}

/** Hears the phone's back key. A listener that answers true has used the press up; the latest is asked first. */
export function onBackKey(listener: () => boolean) {
  if (Platform.OS !== 'android') return () => {};
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
