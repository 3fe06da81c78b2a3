import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { withPage } from '#/core/utils/productPages';
import type { PromoTile } from '#/features/home/types';
import { inOrder, isMeantFor } from '#/features/home/visibility';
import type { ListingResponse, ProductSummary } from '#/features/listing/types';
import type { PlpSaleBanner, PlpSaleStrip, SaleInfo } from './types';

/** Pre-sale banner images for club members and non-members. */
type PreSaleBannerData = { xBannerUrl?: string; nonXBannerUrl?: string; textColor?: string };

export type TrendingRequest = {
  page: number;
  limit: number;
  /** Empty for all. */
  shopify_product_type?: string;
  /** Replace the list, starting from the first page. */
  refetch?: boolean;
};

const initialState = {
  // The sale's own page
  isSaleHeroCarouselLoading: false,
  /** Every hero tile of the sale; the shown ones are always filtered from here. */
  SaleHeroCarouselDataAll: [] as PromoTile[],
  SaleHeroCarouselData: [] as PromoTile[],
  offersLoading: false,
  hasOffersFailed: false,
  featuredCategories: [] as PromoTile[],

  // The rail on that page
  topProducts: [] as ProductSummary[],
  topProductsTotalCount: 0,
  /** Products received so far. */
  topProductsCount: 0,
  /** Next page to request. */
  topProductsPage: 1,
  /** Query counter, used to ignore stale responses. */
  topProductsQuery: 0,
  topProductsChips: null as Record<string, number | string> | null,
  isTopProductsChipsInitialized: false,
  trendingProductLoading: false,
  /** The next page is loading. */
  isTrendingPageLoading: false,
  /** The last page request failed; the next request retries that page. */
  hasTrendingFailed: false,

  /** The toast that confirms a sale reminder is showing. */
  isSaleNotifyToastVisible: false,
  isSaleReminderRefused: false,

  // Sale details from the backend
  saleStartDate: '',
  saleEndDate: '',
  /** The share of the list price that is paid; 0 means that the sale names none. */
  percentageOff: 0,
  areCoinsEnabled: false,
  needDiscount: true,
  /** Hours before the start from which members of the club may buy. */
  earlyAccessHour: null as number | null,
  preSaleHour: null as number | null,
  saleProductsMap: {} as Record<string, true | undefined>,
  saleCollection: null as unknown,
  preSaleBannerData: null as PreSaleBannerData | null,
  saleXOfferTags: [] as string[],
  saleNonXOfferTags: [] as string[],
  plpSaleBannerData: null as PlpSaleBanner | null,
  plpSaleStripData: null as PlpSaleStrip | null,
};

export const SaleHomeSlice = createSlice({
  name: 'SaleHome',
  initialState,
  reducers: {
    fetchSaleHeroCarouselData(state, _action: PayloadAction<{ isXUser: boolean }>) {
      state.isSaleHeroCarouselLoading = true;
    },
    fetchSaleHeroCarouselDataSuccess(
      state,
      { payload: { data, isXUser } }: PayloadAction<{ data: PromoTile[]; isXUser: boolean }>,
    ) {
      state.isSaleHeroCarouselLoading = false;
      state.SaleHeroCarouselDataAll = inOrder(data);
      state.SaleHeroCarouselData = state.SaleHeroCarouselDataAll.filter(isMeantFor(isXUser));
    },
    fetchSaleHeroCarouselDataFailure(state) {
      state.isSaleHeroCarouselLoading = false;
    },
    updateSaleHeroCarouselData(state, { payload: isXUser }: PayloadAction<boolean>) {
      state.SaleHeroCarouselData = state.SaleHeroCarouselDataAll.filter(isMeantFor(isXUser));
    },

    fetchTrendingOffers(state) {
      state.offersLoading = true;
      state.hasOffersFailed = false;
    },
    fetchTrendingOffersSuccess(state, { payload }: PayloadAction<PromoTile[]>) {
      state.offersLoading = false;
      state.featuredCategories = inOrder(payload);
    },
    fetchTrendingOffersFailure(state) {
      state.offersLoading = false;
      state.hasOffersFailed = true;
    },

    fetchTrendingProducts(state, { payload }: PayloadAction<TrendingRequest>) {
      state.hasTrendingFailed = false;
      state.isTrendingPageLoading = !payload.refetch;
      if (!payload.refetch) return;
      state.topProductsQuery += 1;
      state.trendingProductLoading = true;
      state.topProducts = [];
      state.topProductsTotalCount = 0;
      state.topProductsCount = 0;
      state.topProductsPage = 1;
    },
    fetchTrendingProductsSuccess(state, { payload }: PayloadAction<ListingResponse>) {
      const { list, count, total } = withPage(state.topProducts, state.topProductsCount, payload);
      state.topProducts = list;
      state.topProductsCount = count;
      state.topProductsTotalCount = total;
      state.topProductsPage += 1;
      if (!state.isTopProductsChipsInitialized) {
        state.topProductsChips = payload.product_types ?? null;
        state.isTopProductsChipsInitialized = true;
      }
      state.trendingProductLoading = false;
      state.isTrendingPageLoading = false;
    },
    fetchTrendingProductsFailure(state) {
      state.trendingProductLoading = false;
      state.isTrendingPageLoading = false;
      state.hasTrendingFailed = true;
    },
    /** The next response refills the chips. */
    resetTrendingProductsChips(state) {
      state.topProductsChips = null;
      state.isTopProductsChipsInitialized = false;
    },

    setSaleNotifyToastVisible(state, { payload }: PayloadAction<boolean>) {
      state.isSaleNotifyToastVisible = payload;
    },
    setSaleReminderRefused(state, { payload }: PayloadAction<boolean>) {
      state.isSaleReminderRefused = payload;
    },

    /** Missing or empty fields keep their current values. */
    setSaleInfo(state, { payload }: PayloadAction<SaleInfo>) {
      state.saleStartDate = payload.sale_start_time || state.saleStartDate;
      state.saleEndDate = payload.sale_end_time || state.saleEndDate;
      state.saleCollection = payload.sale_collection || state.saleCollection;
      state.percentageOff = payload.percentage_off || state.percentageOff;
      state.areCoinsEnabled = payload.are_coins_enabled === true;
      state.needDiscount = payload.need_discount === true;
      state.earlyAccessHour = payload.early_access_hour || state.earlyAccessHour;
      state.preSaleHour = payload.pre_sale_hour || state.preSaleHour;
      state.preSaleBannerData = {
        xBannerUrl: payload.pre_sale_banner_url_for_x,
        nonXBannerUrl: payload.pre_sale_banner_url_for_non_x,
        textColor: payload.pre_sale_banner_text_color,
      };
      state.saleXOfferTags = payload.sale_x_offer_tags ?? state.saleXOfferTags;
      state.saleNonXOfferTags = payload.sale_non_x_offer_tags ?? state.saleNonXOfferTags;
      state.plpSaleBannerData = payload.plp_sale_banner_data ?? state.plpSaleBannerData;
      state.plpSaleStripData = payload.plp_sale_strip_data ?? state.plpSaleStripData;
      if (payload.sale_products) {
        state.saleProductsMap = Object.fromEntries(payload.sale_products.map((id) => [id, true]));
      }
    },
  },
});

export const {
  fetchSaleHeroCarouselData,
  fetchSaleHeroCarouselDataSuccess,
  fetchSaleHeroCarouselDataFailure,
  updateSaleHeroCarouselData,
  fetchTrendingOffers,
  fetchTrendingOffersSuccess,
  fetchTrendingOffersFailure,
  fetchTrendingProducts,
  fetchTrendingProductsSuccess,
  fetchTrendingProductsFailure,
  resetTrendingProductsChips,
  setSaleNotifyToastVisible,
  setSaleReminderRefused,
  setSaleInfo,
} = SaleHomeSlice.actions;
