/*
 * Holds the new arrivals, the products of the drop, similar products and the offer that prices
 * depend on. A request action first records here that loading has begun and, with `refetch`,
 * empties the list; the saga then fetches and answers with a success or failure action. The three
 * lists follow the same pattern, each with its own paging state. A total of 0 stands for "nothing
 * loaded", which is what `WTW` checks before requesting.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { setIsPlusStore } from '#/core/globalSlice';
import { failPage, initialPaging, requestPage, restartPaging } from '#/core/store/paging';
import { receiveProducts } from '#/core/utils/productPages';
import { typeOfChip } from '#/core/utils/productTypes';
import type { PromoTile } from '#/features/home/types';
import { inOrder } from '#/features/home/visibility';
import type { ListingResponse, ProductSummary } from '#/features/listing/types';
import type { LaunchingSoonOffer, LaunchingSoonOfferDetails, LaunchingSoonSku } from './types';

/**
 * Carries no page number: the page follows from the paging state of the list, so callers cannot
 * ask for one out of order.
 */
export type ProductsRequest = {
  limit: number;
  /** Empty for all. */
  shopify_product_type?: string;
  /** Replace the list, starting from the first page. */
  refetch?: boolean;
};

/**
 * The three lists start from the same `initialPaging` object. Reducers change drafts and Immer
 * copies what they touch, so the lists do not affect each other.
 */
const initialState = {
  // New arrivals
  newArrivalsList: [] as ProductSummary[],
  newArrivalsTotalCount: 0,
  newArrivalsPaging: initialPaging,
  /** Label beside the count of new arrivals. */
  newArrivalsText: '',
  newArrivalsCount: 0,
  newArrivalsCarouselData: [] as PromoTile[],
  newArrivalsCarouselDisplay: true,

  // The products of the drop
  launchingSoonList: [] as ProductSummary[],
  launchingSoonTotalCount: 0,
  launchingSoonPaging: initialPaging,
  /** Product types of the whole drop; null until the first response. */
  launchingSoonChips: null as Record<string, number | string> | null,

  // Available products, suggested on the pages of unreleased ones
  launchingSoonSimilarList: [] as ProductSummary[],
  launchingSoonSimilarTotalCount: 0,
  launchingSoonSimilarPaging: initialPaging,

  // The offer
  /** Ids of the running drop's products. */
  launchingSoonSkus1: [] as number[],
  /** Ids of the announced products. */
  launchingSoonSkus2: [] as number[],
  /** When each of them goes live, in milliseconds; 0 when that is not known. */
  launchingSoonSkuTypes: [] as { product_id: number; live_at: number }[],
  launchingSoonOfferDetails: null as LaunchingSoonOfferDetails | null,
  /** Requested and not received yet, also after a failure: prices and launch dates are unknown. */
  isLaunchingSoonOfferPending: false,
  /** Prices depend on the offer, so `useFreshFacts` repeats a failed request. */
  hasLaunchingSoonOfferFailed: false,
};

/**
 * Ids may come as strings, so "123" becomes 123 and can be compared with numeric ids. Products of
 * any other status are left out.
 */
const idsOf = (skus: LaunchingSoonSku[], status: string) =>
  skus.filter((sku) => sku.status === status).map((sku) => Number(sku.product_id));

/**
 * Used for a refetch and for a change of store. The label and the count of recent styles stay
 * until the next response replaces them.
 */
function forgetNewArrivals(state: typeof initialState) {
  restartPaging(state.newArrivalsPaging);
  state.newArrivalsList = [];
  state.newArrivalsTotalCount = 0;
}

export const wtwSlice = createSlice({
  name: 'wtw',
  initialState,
  reducers: {
    fetchNewArrivals(state, { payload }: PayloadAction<ProductsRequest>) {
      // The restart has to come before `requestPage`, so that the request is recorded for the
      // first page and not for the one after the old list.
      if (payload.refetch) forgetNewArrivals(state);
      requestPage(state.newArrivalsPaging);
    },
    fetchNewArrivalsSuccess(state, { payload }: PayloadAction<ListingResponse>) {
      // Adds the page to the products already held. The result replaces list and total together,
      // so the two stay consistent.
      const { list, total } = receiveProducts(state.newArrivalsPaging, state.newArrivalsList, payload);
      state.newArrivalsList = list;
      state.newArrivalsTotalCount = total;
      // The label and the count are taken from each response; when one lacks them they are reset,
      // not kept from the page before.
      state.newArrivalsText = payload.new_feed_sting ?? '';
      state.newArrivalsCount = payload.recent_published_count ?? 0;
    },
    fetchNewArrivalsFailure(state) {
      failPage(state.newArrivalsPaging);
    },

    fetchNewArrivalsCarouselData(state) {
      state.newArrivalsCarouselDisplay = true;
    },
    fetchNewArrivalsCarouselDataSuccess(state, { payload }: PayloadAction<PromoTile[]>) {
      state.newArrivalsCarouselData = inOrder(payload);
      state.newArrivalsCarouselDisplay = true;
    },
    fetchNewArrivalsCarouselDataFailure(state) {
      // Hides the carousel but keeps its tiles; the next request shows it again at once, with the
      // old tiles until new ones arrive.
      state.newArrivalsCarouselDisplay = false;
    },

    fetchLaunchingSoon(state, { payload }: PayloadAction<ProductsRequest>) {
      requestPage(state.launchingSoonPaging, payload.refetch);
      // A request for the next page keeps the products on show; only a refetch empties the list.
      if (!payload.refetch) return;
      state.launchingSoonList = [];
      // Cleared with the list, since an old total beside an empty list would read as a drop that
      // is already loaded.
      state.launchingSoonTotalCount = 0;
    },
    fetchLaunchingSoonSuccess(state, { payload }: PayloadAction<ListingResponse>) {
      const { list, total } = receiveProducts(state.launchingSoonPaging, state.launchingSoonList, payload);
      state.launchingSoonList = list;
      state.launchingSoonTotalCount = total;
      // Only the first response that has product types sets the chips. A response for "T-Shirts"
      // alone would otherwise reduce the row to the chosen type. Without types the value stays
      // null, so a later response can still fill it.
      state.launchingSoonChips ??= payload.product_types ?? null;
    },
    fetchLaunchingSoonFailure(state) {
      // The products already loaded stay, and the same page can be requested again.
      failPage(state.launchingSoonPaging);
    },

    // Works like the drop's own list but on separate fields, so suggestions on a product page do
    // not disturb the drop.
    fetchLaunchingSoonSimilar(state, { payload }: PayloadAction<ProductsRequest>) {
      requestPage(state.launchingSoonSimilarPaging, payload.refetch);
      if (!payload.refetch) return;
      state.launchingSoonSimilarList = [];
      state.launchingSoonSimilarTotalCount = 0;
    },
    fetchLaunchingSoonSimilarSuccess(state, { payload }: PayloadAction<ListingResponse>) {
      const { launchingSoonSimilarPaging: paging, launchingSoonSimilarList: held } = state;
      const { list, total } = receiveProducts(paging, held, payload);
      state.launchingSoonSimilarList = list;
      state.launchingSoonSimilarTotalCount = total;
    },
    fetchLaunchingSoonSimilarFailure(state) {
      failPage(state.launchingSoonSimilarPaging);
    },

    /** Without `keep`, the previous drop is cleared immediately. */
    fetchLaunchingSoonOffer(state, { payload: keep }: PayloadAction<boolean | undefined>) {
      // Cleared for every request, also with `keep`, so that a screen coming to the front during
      // the request does not send another.
      state.hasLaunchingSoonOfferFailed = false;
      // With `keep` the old offer stays usable until the response arrives. The pending flag is
      // untouched too: if the first request failed, it remains set through the retry.
      if (keep) return;
      // From here until a success the offer counts as unknown, which differs from a null offer
      // without the flag, meaning that there is no drop.
      state.isLaunchingSoonOfferPending = true;
      state.launchingSoonSkus1 = [];
      state.launchingSoonSkus2 = [];
      state.launchingSoonOfferDetails = null;
    },
    fetchLaunchingSoonOfferSuccess(state, { payload }: PayloadAction<LaunchingSoonOffer>) {
      state.isLaunchingSoonOfferPending = false;
      state.launchingSoonSkus1 = idsOf(payload.sku_list, 'active');
      state.launchingSoonSkus2 = idsOf(payload.sku_list, 'draft');
      state.launchingSoonOfferDetails = payload.offer_details ?? null;
      // Covers products of every status. A time of "1700000000000" becomes that number, while a
      // missing or unreadable one gives NaN and so 0, which has to be read as unknown and not as a
      // date.
      state.launchingSoonSkuTypes = payload.sku_list.map(({ product_id, live_at }) => ({
        product_id: Number(product_id),
        live_at: Number(live_at) || 0,
      }));
    },
    fetchLaunchingSoonOfferFailure(state) {
      // Leaves the pending flag and any kept offer alone, so a failure after a clearing request
      // does not pass for "no drop".
      state.hasLaunchingSoonOfferFailed = true;
    },
  },
  // Each store has new arrivals of its own.
  extraReducers: (builder) => builder.addCase(setIsPlusStore, forgetNewArrivals),
});

export const {
  fetchNewArrivals,
  fetchNewArrivalsSuccess,
  fetchNewArrivalsFailure,
  fetchNewArrivalsCarouselData,
  fetchNewArrivalsCarouselDataSuccess,
  fetchNewArrivalsCarouselDataFailure,
  fetchLaunchingSoon,
  fetchLaunchingSoonSuccess,
  fetchLaunchingSoonFailure,
  fetchLaunchingSoonSimilar,
  fetchLaunchingSoonSimilarSuccess,
  fetchLaunchingSoonSimilarFailure,
  fetchLaunchingSoonOffer,
  fetchLaunchingSoonOfferSuccess,
  fetchLaunchingSoonOfferFailure,
} = wtwSlice.actions;

/**
 * Also the page length of the new arrivals requested by `WTW`.
 */
export const pageSize = 50;

/** Requests the drop's products: a chip's first page or, without `refetch`, the next one. */
export const fetchDropPage = (chip: string, refetch = false) =>
  fetchLaunchingSoon({ limit: pageSize, shopify_product_type: typeOfChip(chip), refetch });
