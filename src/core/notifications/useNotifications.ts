import { useCallback } from 'react';
import { setShowNotificationNudge } from '#/core/globalSlice';
import { useAppStore } from '#/core/store';
import { logFailure } from '#/net/log';
import { areNotificationsAllowed } from '#/platform/notifications';
import { type NudgeScreen, shouldShowNotificationNudge } from './nudge';

/** Shows the notification prompt on this screen when it is due. */
export function useNotifications(screen: NudgeScreen = 'profile') {
  const { dispatch, getState } = useAppStore();
  const checkNotifications = useCallback(async () => {
    try {
      if (await areNotificationsAllowed()) return;
      if (getState().global.isNotificationNudgeDisplayedInSession) return;
      if (await shouldShowNotificationNudge(screen, dispatch)) dispatch(setShowNotificationNudge(true));
    } catch (error) {
      logFailure('Error checking notification permission:', error);
    }
  }, [dispatch, getState, screen]);
  return { checkNotifications };
}
