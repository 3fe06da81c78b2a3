import { useState } from 'react';
import { useOnReturn, useOnShown } from '#/core/hooks/useOnReturn';
import { type AppDispatch, useAppDispatch, useAppSelector } from '#/core/store';
import { failPage, initialPaging, type Paging, receivePage, requestPage } from '#/core/store/paging';
import { logFailure } from '#/net';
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
  // Mutated, so that a second call in the same frame sees the running request.
  const [paging] = useState(() => ({ ...initialPaging }));
  const [status, setStatus] = useState<Paging['status']>('loading');
  const [notifications, setNotifications] = useState<CreatorNotificationRecord[]>([]);

  /** Without `reset`, loads the next page or the one that failed. */
  async function fetchNotifications(reset = false) {
    if (!reset && (paging.status === 'loading' || paging.status === 'ended')) return;
    requestPage(paging, reset);
    setStatus('loading');
    const { page, query } = paging;
    try {
      const { notifications: items } = await NotificationApi.getNotifications({ page, jwtToken });
      if (paging.query !== query) return;
      const list = receivePage(paging, notifications, { items }, ({ id }) => id);
      setNotifications(list);
      updateDot(dispatch, list);
    } catch (error) {
      logFailure('creator notifications', error);
      if (paging.query === query) failPage(paging);
    }
    setStatus(paging.status);
  }

  useOnShown(() => fetchNotifications(true));

  return {
    notifications,
    isLoading: status === 'loading',
    hasFailed: status === 'failed',
    fetchNotifications,
  };
}
