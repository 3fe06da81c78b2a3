/*
 * Loads the products for a gig's grid and keeps list, total and paging together in one state
 * object. Each load starts from a given snapshot: the empty first one for a new filter, or the
 * current data for the next page or a retry. Collections are paged and can be filtered, while
 * named products arrive in one response. Requests are numbered, so overlapping loads cannot
 * overwrite newer data.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { useAppDispatch } from '#/core/store';
import { initialPaging, type Page, type Paging, receivePage } from '#/core/store/paging';
import { asListedProduct } from '#/features/cart/asListedProduct';
import { cartAPIs } from '#/features/cart/cartApi';
import { fetchPLPFiltersData } from '#/features/listing/plpSlice';
import type { ListingFilters, ProductSummary } from '#/features/listing/types';
import { logFailure } from '#/net';
import { GigPLPApi } from './gigsApi';
import type { GigPLPRoute } from './types';

const limit = 25;
const noFilters: ListingFilters = {};
export const gigCategory = 'collection';

type GigProducts = { products: ProductSummary[]; totalProducts: number; paging: Paging };

/**
 * Starts as loading, so the first render, before the effect has run, does not look like an empty
 * result.
 */
const firstLoad: GigProducts = {
  products: [],
  totalProducts: 0,
  paging: { ...initialPaging, status: 'loading' },
};

async function fetchCollectionPage(page: number, filters: ListingFilters): Promise<Page<ProductSummary>> {
  const { products, total_count } = await GigPLPApi.getGigPLPData({ page, limit }, filters);
  return { items: products, total: total_count };
}

/**
 * With `hasNext` false the list ends after this one response.
 */
const fetchNamedProducts = async (productIds: string[]): Promise<Page<ProductSummary>> => ({
  items: (await cartAPIs.fetchCartProducts(productIds)).map(asListedProduct),
  hasNext: false,
});

/** A gig's products: its collection page by page, or the products that it names. */
export function useGigPLP({ type, value, productIds }: Partial<GigPLPRoute>) {
  const dispatch = useAppDispatch();
  // Both callbacks below depend on this object. Built anew on each render, it would rerun the
  // effect and restart the list each time. `productIds` has no such memo, so the caller must pass
  // the same array between renders.
  const fixedParams = useMemo(() => (type && value ? { [type]: value } : undefined), [type, value]);
  const [selectedParams, setSelectedParams] = useState(noFilters);
  const [data, setData] = useState(firstLoad);
  /** Only the newest request's response is used. */
  const lastRequest = useRef(0);

  const fetchGigPLPData = useCallback(
    async (from: GigProducts, filters: ListingFilters) => {
      const request = ++lastRequest.current;
      setData({ ...from, paging: { ...from.paging, status: 'loading' } });
      let next: GigProducts;
      try {
        // receivePage updates the paging that it is given, so it gets a copy; `from` keeps its
        // page number for the failure branch.
        const paging = { ...from.paging };
        // The fixed pair is spread last, so a chosen filter cannot replace the gig's own
        // collection.
        const page = await (fixedParams
          ? fetchCollectionPage(paging.page, { ...filters, ...fixedParams })
          : fetchNamedProducts(productIds ?? []));
        const products = receivePage(paging, from.products, page, (product) => product.shopify_product_id);
        // Once the list has ended, the number of products held is the exact total. Before that the
        // server's count stands: 25 loaded of 60 reports 60.
        const totalProducts = paging.status === 'ended' ? products.length : (page.total ?? 0);
        next = { products, totalProducts, paging };
      } catch (error) {
        logFailure('gig products', error);
        // Keeps the products and the page number, so a retry asks for the same page and adds to
        // what is there.
        next = { ...from, paging: { ...from.paging, status: 'failed' } };
      }
      if (request === lastRequest.current) setData(next);
    },
    [fixedParams, productIds],
  );

  // The facets live in the `plp` slice; a shop listing fetches its own again whenever it comes to the front.
  const fetchFacets = useCallback(
    (refetch: boolean, filters: ListingFilters) => {
      if (!fixedParams) return;
      const params = { category: gigCategory };
      dispatch(fetchPLPFiltersData({ refetch, params, filters: { ...filters, ...fixedParams } }));
    },
    [dispatch, fixedParams],
  );

  useEffect(() => {
    fetchGigPLPData(firstLoad, noFilters);
    fetchFacets(true, noFilters);
  }, [fetchGigPLPData, fetchFacets]);

  return {
    data,
    /** The collection's query pair; undefined for named products, which cannot be filtered. */
    fixedParams,
    selectedParams,
    // Only an idle list loads more, so scrolling during a load, after a failure or past the end
    // requests nothing.
    loadMore: () => void (data.paging.status === 'idle' && fetchGigPLPData(data, selectedParams)),
    retry: () => void fetchGigPLPData(data, selectedParams),
    // Starts from the empty first load, since pages fetched under the old filters must not mix
    // with the new ones.
    applyFilters(selection: ListingFilters) {
      setSelectedParams(selection);
      fetchFacets(false, selection);
      fetchGigPLPData(firstLoad, selection);
    },
  };
}
