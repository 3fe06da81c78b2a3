import { type CaseReducerActions, current, type PayloadAction } from '@reduxjs/toolkit';
import { markQuickCom } from '#/features/delivery/quickDelivery';
import type { Position } from '#/features/delivery/types';
import { firstChip } from './chips';
import type { ImageSearchMatch, ListingChip, ListingFilters, ListingResponse, ProductSummary } from './types';

/** State shared by all paginated product lists. */
export const initialListState = {
  /** Query counter, used to ignore stale responses and to tell whether a screen owns the list. */
  listQuery: 0,
  loading: false,
  isPLPLoading: false,
  /** The last page request failed; the next request retries that page. */
  hasFailed: false,
  /** The pinned products, then the pages in the order in which they came. */
  productList: [] as (ProductSummary | ImageSearchMatch)[],
  pinnedProducts: [] as ProductSummary[],
  productListTotalCount: 0,
  /** Products received so far, shown or not. */
  productListCount: 0,
  /** Next page to request; 1 until the first request. */
  pageCount: 1,
  /** Quick-delivery products collected so far (see `listTasks`). */
  tempQuickComProducts: [] as ProductSummary[],
  /** Banner URL. */
  banner: '',
  isChipsLoading: false,
  /** Query of the last chips request. */
  chipsQuery: null as ListingFilters | null,
  PLPChipsData: [] as ListingChip[],
};

export type ListState = typeof initialListState;

export type ListRequest = {
  /** Replace the list, starting from the first page. */
  refetch: boolean;
  params: { page: number; limit: number; category?: string; voice_search?: boolean };
  filters: ListingFilters;
};

export type PhotoRequest = { refetch: boolean; page: number; limit: number; im_url: string };

export type PhotoAnswer = { result: ImageSearchMatch[]; total: number };

const idOf = (product: ProductSummary | ImageSearchMatch) =>
  String('shopify_product_id' in product ? product.shopify_product_id : product.product_id);

function stopLoading(state: ListState) {
  state.loading = false;
  state.isPLPLoading = false;
}

function failPage(state: ListState) {
  stopLoading(state);
  state.hasFailed = true;
  // Not with `push`: a list that is being restored is frozen.
  state.productList = [...state.productList, ...state.tempQuickComProducts];
  state.tempQuickComProducts = [];
  state.pageCount = Math.max(state.pageCount - 1, 1);
}

/** Empties the list, or leaves only the pinned products. */
export function resetList(state: ListState, pinned: ProductSummary[]) {
  state.listQuery += 1;
  state.productList = pinned;
  state.pinnedProducts = pinned;
  state.productListCount = pinned.length;
  if (!pinned.length) state.productListTotalCount = 0;
  state.pageCount = 1;
  state.tempQuickComProducts = [];
  state.hasFailed = false;
}

/** The reducers that listings share; a slice adds its own reset and whatever else it holds. */
export const listReducers = {
  /** Restores a screen's list after another screen used the slice. Its pending requests were dropped. */
  restoreList(state: ListState, { payload: list }: PayloadAction<ListState>) {
    const listQuery = state.listQuery + 1;
    Object.assign(state, list);
    if (list.loading || list.isPLPLoading) failPage(state);
    Object.assign(state, { listQuery, hasFailed: list.hasFailed });
  },

  fetchProductList(state: ListState, { payload }: PayloadAction<ListRequest>) {
    state.hasFailed = false;
    if (!payload.refetch) {
      state.isPLPLoading = true;
      state.pageCount += 1;
      return;
    }
    state.listQuery += 1;
    state.loading = true;
    state.isPLPLoading = false;
    state.productList = [...state.pinnedProducts];
    state.productListCount = 0;
    state.pageCount = 2;
    state.tempQuickComProducts = [];
  },
  setTempQuickComProducts(
    state: ListState,
    { payload }: PayloadAction<{ products: ProductSummary[]; count: number; request: ListRequest }>,
  ) {
    state.tempQuickComProducts.push(...payload.products);
    state.productListCount = payload.count;
  },
  fetchProductListSuccess(
    state: ListState,
    { payload }: PayloadAction<ListingResponse & { productListCount: number }>,
  ) {
    stopLoading(state);
    const pinned = new Set(state.pinnedProducts.map(idOf));
    state.productList.push(...payload.products.filter((product) => !pinned.has(idOf(product))));
    state.productListCount = payload.productListCount;
    state.productListTotalCount = payload.total_count;
    state.tempQuickComProducts = [];
    state.banner = payload.banner?.url ?? '';
  },
  fetchProductListFailure: failPage,

  /** Recomputes quick-delivery eligibility after a location change. */
  updateProductList(
    state: ListState,
    {
      payload: { location, eligibleDistanceInKm },
    }: PayloadAction<{ location?: Position | null; eligibleDistanceInKm?: number }>,
  ) {
    state.productList = current(state).productList.map((product) =>
      'variants' in product ? markQuickCom(product, location, eligibleDistanceInKm) : product,
    );
  },

  fetchImageSearchProductList(state: ListState, { payload }: PayloadAction<PhotoRequest>) {
    state.hasFailed = false;
    if (!payload.refetch) {
      state.isPLPLoading = true;
      return;
    }
    state.listQuery += 1;
    state.loading = true;
    state.banner = '';
  },
  fetchImageSearchProductListSuccess(state: ListState, { payload }: PayloadAction<PhotoAnswer>) {
    stopLoading(state);
    state.productList.push(...payload.result);
    state.productListTotalCount = payload.total;
  },
  fetchImageSearchProductListFailure(state: ListState) {
    stopLoading(state);
    state.hasFailed = true;
  },

  fetchPLPChipsData(state: ListState, { payload }: PayloadAction<ListingFilters>) {
    state.isChipsLoading = true;
    state.chipsQuery = payload;
    state.PLPChipsData = [];
    state.banner = '';
  },
  fetchPLPChipsDataSuccess(state: ListState, { payload }: PayloadAction<ListingChip[]>) {
    state.isChipsLoading = false;
    state.PLPChipsData = [firstChip, ...payload];
  },
  fetchPLPChipsDataFailure(state: ListState) {
    state.isChipsLoading = false;
  },
};

/** The actions of a listing, whichever slice it lives in. */
export type ListActions = CaseReducerActions<typeof listReducers, string>;
