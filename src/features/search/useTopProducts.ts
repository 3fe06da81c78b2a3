import { useCallback } from 'react';
import { useAppStore } from '#/core/store';
import { globalPageLimit } from '#/core/vocabulary';
import { fetchTopProducts } from './searchSlice';

/** Requests trending products: the first page of a type ("" for all), or the next page of the current list. */
export function useTopProducts() {
  const { dispatch, getState } = useAppStore();
  return useCallback(
    (type?: string) => {
      const { search, global } = getState();
      dispatch(
        fetchTopProducts({
          limit: globalPageLimit,
          shopify_product_type: type ?? search.topProductsType,
          refetch: type !== undefined,
          isPlusStore: global.isPlusStore,
        }),
      );
    },
    [dispatch, getState],
  );
}
