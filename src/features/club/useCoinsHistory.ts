import { useCallback, useLayoutEffect, useRef } from 'react';
import { useAppSelector, useAppStore } from '#/core/store';
import { fetchWalletBalance } from '#/features/cart/cartSlice';
import { fetchAllPoints, fetchOnTheWay } from './queltoXHistorySlice';

/** The list of the shown tab. Each tab is fetched when it first shows, and again whenever it shows empty. */
export function useCoinsHistory(isAllPoints: boolean) {
  const { dispatch, getState } = useAppStore();
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  const list = isAllPoints ? 'allPointsList' : 'onTheWayList';
  const entries = useAppSelector((state) => state.queltoXHistory[list]);
  const paging = useAppSelector(
    (state) => state.queltoXHistory[isAllPoints ? 'allPointsPaging' : 'onTheWayPaging'],
  );

  const fetchData = useCallback(
    (refetch: boolean, arg = getState().queltoXHistory.allPointsArg) => {
      if (!jwtToken) return;
      dispatch(
        isAllPoints ? fetchAllPoints({ arg, refetch, jwtToken }) : fetchOnTheWay({ refetch, jwtToken }),
      );
    },
    [dispatch, getState, isAllPoints, jwtToken],
  );

  const shown = useRef(new Set<string>());
  // A layout effect, so that the rows of the last opening are never painted.
  useLayoutEffect(() => {
    if (!shown.current.has(list)) fetchData(true, 'all');
    else if (!getState().queltoXHistory[list].length) fetchData(true);
    shown.current.add(list);
  }, [fetchData, getState, list]);

  // Coins arrive and expire by themselves, so the stored balance may be older than the rows.
  const fetchBalance = useCallback(() => {
    if (jwtToken) dispatch(fetchWalletBalance({ jwtToken }));
  }, [dispatch, jwtToken]);
  useLayoutEffect(fetchBalance, [fetchBalance]);

  return {
    entries,
    paging,
    filterBy: (arg: string) => fetchData(true, arg),
    fetchNextPage: () => fetchData(false),
    retry() {
      fetchData(false);
      fetchBalance();
    },
  };
}
