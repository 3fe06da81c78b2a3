import { useCallback } from 'react';
import { useAppStore } from '#/core/store';
import { globalPageLimit } from '#/core/vocabulary';
import { fetchTopProducts } from './searchSlice';

/** Asks for trending products: those of a type (all for "") from the first page on, or the next page of what is shown. */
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
