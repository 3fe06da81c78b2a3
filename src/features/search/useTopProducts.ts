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
      const { topProductsTotalCount: total, topProductsCount: received } = search;
      const refetch = type !== undefined || !received;
      const hasAll = total > 0 && search.topProducts.length >= total;
      if (!refetch && (hasAll || search.isOtherTPLoading || search.trendingProductLoading)) return;
      dispatch(
        fetchTopProducts({
          page: refetch ? 1 : Math.floor(received / globalPageLimit) + 1,
          limit: globalPageLimit,
          shopify_product_type: type ?? search.topProductsType,
          refetch,
          isPlusStore: global.isPlusStore,
        }),
      );
    },
    [dispatch, getState],
  );
}
