import { logFailure } from '#/net/log';
import { checkPermission, openAppSettings, requestPermission } from './permissions';

/** Whether the shopper lets the shop send notifications; nobody is asked. */
export const areNotificationsAllowed = async () => (await checkPermission('notifications')) === 'granted';

/** Asks the shopper; after an earlier refusal only the browser's settings help. */
export async function askForNotifications() {
  if ((await requestPermission('notifications')) === 'blocked') await openAppSettings();
}

/** Calls the listener when notifications have been switched on; gives the function that ends it. */
export function onNotificationsAllowed(listener: () => void) {
  const ended = new AbortController();
  navigator.permissions
    .query({ name: 'notifications' })
    .then((status) => {
      const tell = () => status.state === 'granted' && listener();
      status.addEventListener('change', tell, { signal: ended.signal });
    })
    .catch((error) => logFailure('notifications', error));
  return () => ended.abort();
}
