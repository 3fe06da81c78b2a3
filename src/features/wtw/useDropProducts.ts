/*
 * Builds a callback that turns a chip into a request for the drop's products. It reads the state
 * when called, so the callback need not change as the list grows.
 */
import { useCallback } from 'react';
import { useAppStore } from '#/core/store';
import { typeOfChip } from '#/core/utils/productTypes';
import { fetchLaunchingSoon } from './wtwSlice';

export const pageSize = 50;

/** Requests the drop's products: a chip's first page or, without `refetch`, the next page. */
export function useDropProducts() {
  const { dispatch, getState } = useAppStore();
  return useCallback(
    (chip: string, refetch = false) => {
      const { wtw } = getState();
      // A total of 0 means that nothing is known yet, so an empty list does not count as complete.
      const hasAll =
        wtw.launchingSoonTotalCount > 0 && wtw.launchingSoonList.length >= wtw.launchingSoonTotalCount;
      if (!refetch && (hasAll || wtw.isLaunchingSoonPageLoading || wtw.isLaunchingSoonLoading)) return;
      dispatch(
        fetchLaunchingSoon({
          page: refetch ? 1 : Math.ceil(wtw.launchingSoonCount / pageSize) + 1,
          limit: pageSize,
          shopify_product_type: typeOfChip(chip),
          refetch,
        }),
      );
    },
    [dispatch, getState],
  );
}
