import { AppState } from 'react-native';
import { checkPermission, openAppSettings } from './permissions';

/** Whether the shopper lets the shop send notifications; nobody is asked. */
export const areNotificationsAllowed = async () => (await checkPermission('notifications')) === 'granted';

/** Takes the shopper to where notifications are switched on. */
export const askForNotifications = async () => {
  if (!(await areNotificationsAllowed())) await openAppSettings();
};

/** Calls the listener when notifications have been switched on; gives the function that ends it. */
export function onNotificationsAllowed(listener: () => void) {
  const subscription = AppState.addEventListener('change', async (state) => {
    if (state === 'active' && (await areNotificationsAllowed())) listener();
  });
  return () => subscription.remove();
}
