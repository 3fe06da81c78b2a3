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
  /** Replace the list, starting from the first page. */
  refetch?: boolean;
};

const initialState = {
  // New arrivals
  newArrivalsList: [] as ProductSummary[],
  newArrivalsTotalCount: 0,
  newArrivalsQuery: 0,
  /** Label beside the count of new arrivals. */
  newArrivalsText: '',
  newArrivalsCount: 0,
  newArrivalsCarouselData: [] as PromoTile[],
  newArrivalsCarouselDisplay: true,

  // The products of the drop
  isLaunchingSoonLoading: false,
  /** The next page is loading. */
  isLaunchingSoonPageLoading: false,
  /** The last page request failed; the next request retries that page. */
  hasLaunchingSoonFailed: false,
  launchingSoonList: [] as ProductSummary[],
  launchingSoonTotalCount: 0,
  /** Products received so far. */
  launchingSoonCount: 0,
  /** Query counter, used to ignore stale responses. */
  launchingSoonQuery: 0,
  /** Product types of the whole drop; null until the first response. */
  launchingSoonChips: null as Record<string, number | string> | null,

  // Available products, suggested on the pages of unreleased ones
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
  /** Prices depend on the offer, so `useFreshFacts` repeats a failed request. */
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
    /** No error state: the count above the new arrivals is optional. */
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
      // Several product screens may have requested the same page.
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

    /** Without `keep`, the previous drop is cleared immediately. */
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
