import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { setIsPlusStore } from '#/core/globalSlice';
import { withPage } from '#/core/utils/productPages';
import type { PromoTile } from '#/features/home/types';
import { inOrder } from '#/features/home/visibility';
import type { ListingResponse, ProductSummary } from '#/features/listing/types';
import type { LaunchingSoonOffer, LaunchingSoonOfferDetails, LaunchingSoonSku } from './types';

export type ProductsRequest = {
  page: number;
  limit: number;
  /** Empty for all. */
  shopify_product_type?: string;
  /** From the first page, in place of what is shown. */
  refetch?: boolean;
};

const initialState = {
  // New arrivals
  newArrivalsList: [] as ProductSummary[],
  newArrivalsTotalCount: 0,
  newArrivalsQuery: 0,
  /** What is said beside the number of styles that came lately. */
  newArrivalsText: '',
  newArrivalsCount: 0,
  newArrivalsCarouselData: [] as PromoTile[],
  newArrivalsCarouselDisplay: true,

  // The products of the drop
  isLaunchingSoonLoading: false,
  /** A further page is on its way. */
  isLaunchingSoonPageLoading: false,
  /** The last page asked for did not come; it is the next one to be asked for. */
  hasLaunchingSoonFailed: false,
  launchingSoonList: [] as ProductSummary[],
  launchingSoonTotalCount: 0,
  /** Products received so far. */
  launchingSoonCount: 0,
  /** Counts the queries, so that an answer to an earlier one can be told from the current. */
  launchingSoonQuery: 0,
  /** Product types of the whole drop; unknown until the first answer. */
  launchingSoonChips: null as Record<string, number | string> | null,

  // What can be had already, for the pages of products that cannot
  isLaunchingSoonSimilarLoading: false,
  hasLaunchingSoonSimilarFailed: false,
  launchingSoonSimilarList: [] as ProductSummary[],
  launchingSoonSimilarTotalCount: 0,
  launchingSoonSimilarCount: 0,
  launchingSoonSimilarQuery: 0,
  /** The next page to ask for. */
  launchingSoonPageCount: 1,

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
  /** Prices depend on the offer, so `useOfferRetry` repeats a failed request. */
  hasLaunchingSoonOfferFailed: false,
};

const idsOf = (skus: LaunchingSoonSku[], status: string) =>
  skus.filter((sku) => sku.status === status).map((sku) => Number(sku.product_id));

function forgetNewArrivals(state: typeof initialState) {
  state.newArrivalsQuery += 1;
  state.newArrivalsList = [];
  state.newArrivalsTotalCount = 0;
}

export const wtwSlice = createSlice({
  name: 'wtw',
  initialState,
  reducers: {
    fetchNewArrivals(state, { payload }: PayloadAction<ProductsRequest>) {
      if (payload.refetch) forgetNewArrivals(state);
    },
    fetchNewArrivalsSuccess(state, { payload }: PayloadAction<ListingResponse>) {
      state.newArrivalsList.push(...payload.products);
      state.newArrivalsTotalCount = payload.total_count;
      state.newArrivalsText = payload.new_feed_sting ?? '';
      state.newArrivalsCount = payload.recent_published_count ?? 0;
    },
    /** The line above the new arrivals is done without. */
    fetchNewArrivalsFailure() {},

    fetchNewArrivalsCarouselData(state) {
      state.newArrivalsCarouselDisplay = true;
    },
    fetchNewArrivalsCarouselDataSuccess(state, { payload }: PayloadAction<PromoTile[]>) {
      state.newArrivalsCarouselData = inOrder(payload);
      state.newArrivalsCarouselDisplay = true;
    },
    fetchNewArrivalsCarouselDataFailure(state) {
      state.newArrivalsCarouselDisplay = false;
    },

    fetchLaunchingSoon(state, { payload }: PayloadAction<ProductsRequest>) {
      state.hasLaunchingSoonFailed = false;
      state.isLaunchingSoonPageLoading = !payload.refetch;
      if (!payload.refetch) return;
      state.launchingSoonQuery += 1;
      state.isLaunchingSoonLoading = true;
      state.launchingSoonList = [];
      state.launchingSoonTotalCount = 0;
      state.launchingSoonCount = 0;
    },
    fetchLaunchingSoonSuccess(state, { payload }: PayloadAction<ListingResponse>) {
      const { list, count, total } = withPage(state.launchingSoonList, state.launchingSoonCount, payload);
      state.launchingSoonList = list;
      state.launchingSoonCount = count;
      state.launchingSoonTotalCount = total;
      state.launchingSoonChips ??= payload.product_types ?? null;
      state.isLaunchingSoonLoading = false;
      state.isLaunchingSoonPageLoading = false;
    },
    fetchLaunchingSoonFailure(state) {
      state.isLaunchingSoonLoading = false;
      state.isLaunchingSoonPageLoading = false;
      state.hasLaunchingSoonFailed = true;
    },

    fetchLaunchingSoonSimilar(state, { payload }: PayloadAction<ProductsRequest>) {
      state.isLaunchingSoonSimilarLoading = true;
      state.hasLaunchingSoonSimilarFailed = false;
      if (!payload.refetch) return;
      state.launchingSoonSimilarQuery += 1;
      state.launchingSoonSimilarList = [];
      state.launchingSoonSimilarTotalCount = 0;
      state.launchingSoonSimilarCount = 0;
      state.launchingSoonPageCount = 1;
    },
    fetchLaunchingSoonSimilarSuccess(state, { payload }: PayloadAction<ListingResponse>) {
      const served = Number(payload.query?.page);
      if (!served) throw new Error('the answer does not say which page it is');
      // Several product pages may have asked for the same one.
      if (served >= state.launchingSoonPageCount) {
        const held = state.launchingSoonSimilarList;
        const { list, count, total } = withPage(held, state.launchingSoonSimilarCount, payload);
        state.launchingSoonSimilarList = list;
        state.launchingSoonSimilarCount = count;
        state.launchingSoonSimilarTotalCount = total;
        state.launchingSoonPageCount = served + 1;
      }
      state.isLaunchingSoonSimilarLoading = false;
    },
    fetchLaunchingSoonSimilarFailure(state) {
      state.isLaunchingSoonSimilarLoading = false;
      state.hasLaunchingSoonSimilarFailed = true;
    },

    /** Without `keep` the former drop goes at once. */
    fetchLaunchingSoonOffer(state, { payload: keep }: PayloadAction<boolean | undefined>) {
      state.hasLaunchingSoonOfferFailed = false;
      if (keep) return;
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
      state.launchingSoonSkuTypes = payload.sku_list.map(({ product_id, live_at }) => ({
        product_id: Number(product_id),
        live_at: Number(live_at) || 0,
      }));
    },
    fetchLaunchingSoonOfferFailure(state) {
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
