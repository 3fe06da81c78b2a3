import { logFailure } from '#/net/log';
import { checkPermission, openAppSettings, requestPermission } from './permissions';

/** Checks the notification permission without prompting. */
export const areNotificationsAllowed = async () => (await checkPermission('notifications')) === 'granted';

/** Prompts for the permission; once blocked, it can only be changed in the browser's settings. */
export async function askForNotifications() {
  if ((await requestPermission('notifications')) === 'blocked') await openAppSettings();
}

/** Calls the listener when notifications are enabled; returns an unsubscribe function. */
export function onNotificationsAllowed(listener: () => void) {
  const ended = new AbortController();
  // Safari before 16 has no such API.
  navigator.permissions
    ?.query({ name: 'notifications' })
    .then((status) => {
      const onChange = () => status.state === 'granted' && listener();
      status.addEventListener('change', onChange, { signal: ended.signal });
    })
    .catch((error) => logFailure('notifications', error));
  return () => ended.abort();
}
