import { BackHandler, Platform } from 'react-native';

/** Exits the app on Android; does nothing elsewhere. */
export function leaveApp() {
  if (Platform.OS === 'android') BackHandler.exitApp();
}

/**
 * Subscribes to the Android back button. The newest listener runs first; returning true consumes the press.
 */
export function onBackKey(listener: () => boolean) {
  if (Platform.OS !== 'android') return () => {};
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
