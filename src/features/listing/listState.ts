import { type CaseReducerActions, current, type PayloadAction } from '@reduxjs/toolkit';
import { markQuickCom } from '#/features/delivery/quickDelivery';
import type { Position } from '#/features/delivery/types';
import { firstChip } from './chips';
import type { ImageSearchMatch, ListingChip, ListingFilters, ListingResponse, ProductSummary } from './types';

/** What every paged listing of products holds, whichever slice it lives in. */
export const initialListState = {
  /** Counts the queries. Answers to an earlier one are dropped, and a screen tells by it whether the list is its own. */
  listQuery: 0,
  loading: false,
  isPLPLoading: false,
  /** The last page asked for did not come; it is the next one to be asked for. */
  hasFailed: false,
  /** The pinned products, then the pages in the order in which they came. */
  productList: [] as (ProductSummary | ImageSearchMatch)[],
  pinnedProducts: [] as ProductSummary[],
  productListTotalCount: 0,
  /** Products received so far, shown or not. */
  productListCount: 0,
  /** The next page to ask for; 1 means that none was asked for yet. */
  pageCount: 1,
  /** What a search for quick deliveries has found so far (see `listTasks`). */
  tempQuickComProducts: [] as ProductSummary[],
  /** The banner's address. */
  banner: '',
  isChipsLoading: false,
  /** What the chips were last asked for. */
  chipsQuery: null as ListingFilters | null,
  PLPChipsData: [] as ListingChip[],
};

export type ListState = typeof initialListState;

export type ListRequest = {
  /** From the first page, in place of what is shown. */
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
  state.productList.push(...state.tempQuickComProducts);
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
  /** A screen comes back to the front and finds another's listing. What was on its way to its own never came. */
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

  /** The shopper is elsewhere now, so other products may be had within the hour. */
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
