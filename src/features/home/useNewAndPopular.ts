import { useCallback } from 'react';
import { useAppSelector, useAppStore } from '#/core/store';
import { allTypes, typeOfChip } from '#/core/utils/productTypes';
import { globalPageLimit } from '#/core/vocabulary';
import { fetchNewAndPopularList } from './homeSlice';

/** Requests pages of the new-and-popular rail, whose state is shared by all screens that show it. */
export function useNewAndPopular() {
  const { dispatch, getState } = useAppStore();
  const selectedChip = useAppSelector((state) => state.home.newAndPopularType || allTypes);

  /** The first page of a chip's products or, without `refetch`, the next page of those that are shown. */
  const fetchNewAndPopularData = useCallback(
    (chip: string, refetch = false, refetchNP = false) => {
      const { home, global } = getState();
      dispatch(
        fetchNewAndPopularList({
          limit: globalPageLimit,
          shopify_product_type: refetch ? typeOfChip(chip) : home.newAndPopularType,
          refetch,
          isPlusStore: global.isPlusStore,
          refetchNP,
        }),
      );
    },
    [dispatch, getState],
  );

  return { fetchNewAndPopularData, selectedChip };
}
