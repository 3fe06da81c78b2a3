/*
 * Turns a chip name into a page request for trending products, and drops requests for a next page
 * that are not needed.
 */
import { useCallback } from 'react';
import { useAppStore } from '#/core/store';
import { typeOfChip } from '#/core/utils/productTypes';
import { globalPageLimit } from '#/core/vocabulary';
import { fetchTrendingProducts } from './SaleHomeSlice';

/** Requests trending sale products: a chip's first page or, without `refetch`, the next page. */
export function useTrending() {
  const { dispatch, getState } = useAppStore();
  return useCallback(
    (chip: string, refetch = false) => {
      // Read at the time of the call, so the callback stays the same while the list grows.
      const { SaleHome: sale } = getState();
      // A total of 0 does not count as complete, so the first page can load. A refetch passes the
      // check below even during another load.
      const hasAll = sale.topProductsTotalCount > 0 && sale.topProducts.length >= sale.topProductsTotalCount;
      if (!refetch && (hasAll || sale.isTrendingPageLoading || sale.trendingProductLoading)) return;
      dispatch(
        fetchTrendingProducts({
          page: refetch ? 1 : sale.topProductsPage,
          limit: globalPageLimit,
          shopify_product_type: typeOfChip(chip),
          refetch,
        }),
      );
    },
    [dispatch, getState],
  );
}
