import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store';
import { failPage, initialPaging, requestPage } from '#/core/store/paging';
import { receiveProducts } from '#/core/utils/productPages';
import { allTypes, typeOfChip } from '#/core/utils/productTypes';
import { globalPageLimit } from '#/core/vocabulary';
import type { PromoTile } from '#/features/home/types';
import { inOrder, isMeantFor } from '#/features/home/visibility';
import type { ListingResponse, ProductSummary } from '#/features/listing/types';
import type { PlpSaleBanner, PlpSaleStrip, SaleInfo } from './types';

/** Pre-sale banner images for club members and non-members. */
type PreSaleBannerData = { xBannerUrl?: string; nonXBannerUrl?: string; textColor?: string };

export type TrendingRequest = {
  limit: number;
  /** Empty for all. */
  shopify_product_type?: string;
  /** Replace the list, starting from the first page. */
  refetch?: boolean;
};

const initialState = {
  // The sale's own page
  isSaleHeroCarouselLoading: false,
  /** Every hero tile of the sale; `selectSaleHeroTiles` picks those that this shopper sees. */
  SaleHeroCarouselData: [] as PromoTile[],
  offersLoading: false,
  hasOffersFailed: false,
  featuredCategories: [] as PromoTile[],

  // The rail on that page
  topProducts: [] as ProductSummary[],
  topProductsTotalCount: 0,
  topProductsPaging: initialPaging,
  /** The list's own chip: the page can be open in several tabs. */
  topProductsChip: allTypes,
  topProductsChips: null as Record<string, number | string> | null,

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
    fetchSaleHeroCarouselData(state) {
      state.isSaleHeroCarouselLoading = true;
    },
    fetchSaleHeroCarouselDataSuccess(state, { payload }: PayloadAction<{ data: PromoTile[] }>) {
      state.isSaleHeroCarouselLoading = false;
      state.SaleHeroCarouselData = inOrder(payload.data);
    },
    fetchSaleHeroCarouselDataFailure(state) {
      state.isSaleHeroCarouselLoading = false;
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
      requestPage(state.topProductsPaging, payload.refetch);
      if (!payload.refetch) return;
      state.topProductsChip = payload.shopify_product_type || allTypes;
      state.topProducts = [];
      state.topProductsTotalCount = 0;
    },
    fetchTrendingProductsSuccess(state, { payload }: PayloadAction<ListingResponse>) {
      const { list, total } = receiveProducts(state.topProductsPaging, state.topProducts, payload);
      state.topProducts = list;
      state.topProductsTotalCount = total;
      state.topProductsChips ??= payload.product_types ?? null;
    },
    fetchTrendingProductsFailure(state) {
      failPage(state.topProductsPaging);
    },
    /** The next response refills the chips. */
    resetTrendingProductsChips(state) {
      state.topProductsChips = null;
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

/** Requests trending products: a chip's first page or, without `refetch`, the next one. */
export const fetchTrendingPage = (chip: string, refetch = false) =>
  fetchTrendingProducts({ limit: globalPageLimit, shopify_product_type: typeOfChip(chip), refetch });

/** The sale's hero tiles for this shopper's membership. */
export const selectSaleHeroTiles = createSelector(
  ({ SaleHome }: RootState) => SaleHome.SaleHeroCarouselData,
  ({ global }: RootState) => global.isXUser,
  (tiles, isXUser) => tiles.filter(isMeantFor(isXUser)),
);
