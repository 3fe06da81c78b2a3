import { AppState } from 'react-native';
import { checkPermission, openAppSettings } from './permissions';

/** Checks the notification permission without prompting. */
export const areNotificationsAllowed = async () => (await checkPermission('notifications')) === 'granted';

/** Opens the app's settings unless notifications are already allowed. */
export const askForNotifications = async () => {
  if (!(await areNotificationsAllowed())) await openAppSettings();
};

/** Calls the listener when notifications are enabled; returns an unsubscribe function. */
export function onNotificationsAllowed(listener: () => void) {
  const subscription = AppState.addEventListener('change', async (state) => {
    if (state === 'active' && (await areNotificationsAllowed())) listener();
  });
  return () => subscription.remove();
}
