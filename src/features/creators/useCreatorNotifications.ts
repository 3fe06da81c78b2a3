import { useOnReturn, useOnShown } from '#/core/hooks/useOnReturn';
import { usePagedList } from '#/core/hooks/usePagedList';
import { type AppDispatch, useAppDispatch, useAppSelector } from '#/core/store';
import { setHasNewNotifications } from './creatorsSlice';
import { NotificationApi } from './notificationApi';
import type { CreatorNotificationRecord } from './types';
import { useGigRequest } from './useGigRequest';

/** The bell's dot follows the newest notification only. */
function updateDot(dispatch: AppDispatch, [newest]: CreatorNotificationRecord[]) {
  if (newest) dispatch(setHasNewNotifications(!newest.isRead));
}

/** Updates the bell's dot on mount, on a return, whenever `refetchGigs` changes, and when the result is called. */
export function useCheckHasNewNotifications() {
  const dispatch = useAppDispatch();
  const { refresh } = useGigRequest(
    (jwtToken) => NotificationApi.getNotifications({ limit: 1, jwtToken }),
    ({ notifications }) => updateDot(dispatch, notifications),
  );
  useOnReturn(refresh);
  return refresh;
}

/** The paged list; it restarts from page 1 whenever the screen comes to the front. */
export function useCreatorNotifications() {
  const dispatch = useAppDispatch();
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  const {
    items: notifications,
    status,
    load: fetchNotifications,
  } = usePagedList(
    async (page) => ({ items: (await NotificationApi.getNotifications({ page, jwtToken })).notifications }),
    { tag: 'creator notifications', keyOf: ({ id }) => id, onPage: (list) => updateDot(dispatch, list) },
  );

  useOnShown(() => fetchNotifications(true));

  return {
    notifications,
    isLoading: status === 'loading',
    hasFailed: status === 'failed',
    fetchNotifications,
  };
}
