import { logFailure } from '#/net/log';
import { areNotificationsAllowed, askForNotifications } from '#/platform/notifications';

export { handleEnabledNotification } from './nudge';
export { useNotifications } from './useNotifications';

/** Checks the permission without prompting. */
export const checkNotificationPermission = areNotificationsAllowed;

export const requestNotificationPermission = () =>
  askForNotifications().catch((error) => logFailure('Error requesting notification permission:', error));
