import { createSlice, current, type PayloadAction } from '@reduxjs/toolkit';
import { withPage } from '#/core/utils/productPages';
import { markQuickCom } from '#/features/delivery/quickDelivery';
import type { Position } from '#/features/delivery/types';
import type { ListingResponse, ProductSummary } from '#/features/listing/types';
import type { NewAndPopularQuery } from './homeApi';
import type { HomeBanners, MessageBar, PromoTile } from './types';
import { inOrder, isMeantFor } from './visibility';

const initialState = {
  /** Every hero tile of the current store; the shown ones are always filtered from here. */
  heroCarouselDataAll: [] as PromoTile[],
  heroCarouselData: [] as PromoTile[],
  featuredCategoriesAll: [] as PromoTile[],
  featuredCategories: [] as PromoTile[],
  messageBarData: {} as MessageBar | undefined,
  hasStaticBannersFailed: false,
  homeStaticBanners: { top: [], bottom: [], quick_com_info: null } as HomeBanners,
  /** Quick-delivery fee in rupees, for members and for others. */
  qcShippingFee: { x: 29, non_x: 49 },
  /** The whole feed is reloading, such as after a store switch. */
  isHomeLoading: false,
  openDeliveryPromiseModal: false,
  defaultAddressIndex: 0,

  // The rail of new and popular products
  newAndPopularList: [] as ProductSummary[],
  newAndPopularTotalCount: 0,
  /** Next page to request. */
  homePageCount: 1,
  /** Query counter, used to ignore stale responses. */
  newAndPopularQuery: 0,
  /** The product type of the current query; empty for all. */
  newAndPopularType: '',
  /** Products received so far, including duplicates across pages, which the list stores once. */
  newAndPopularCount: 0,
  isNewAndPopularLoading: false,
  isNPLoading: false,
  /** The next page is loading. */
  isNextPageLoading: false,
  /** The last page request failed; the next request retries that page. */
  hasNewAndPopularFailed: false,
  topProductsChips: null as Record<string, number | string> | null,
  isTopProductsChipsInitialized: false,
  /** A request to load the rail again from its first page, chips included. */
  refetchNP: false,
};

export type NewAndPopularRequest = NewAndPopularQuery & { refetch?: boolean; refetchNP?: boolean };

const leadsToQuickDelivery = (tile: PromoTile) => tile.value === 'quick-com';

/** The tiles that this shopper may see. */
const tilesFor = (tiles: PromoTile[], isXUser: boolean, isQCEligible: boolean) =>
  tiles.filter(isMeantFor(isXUser)).filter((tile) => isQCEligible || !leadsToQuickDelivery(tile));

const categoriesFor = (tiles: PromoTile[], isQCEligible: boolean) =>
  isQCEligible ? tiles : tiles.filter((tile) => !leadsToQuickDelivery(tile));

export const homeSlice = createSlice({
  name: 'home',
  initialState,
  reducers: {
    /** Resets the state and invalidates the rail's pending requests. */
    forgetHome: (state) => ({ ...initialState, newAndPopularQuery: state.newAndPopularQuery + 1 }),
    setHeroCarouselData(state, { payload }: PayloadAction<PromoTile[]>) {
      state.heroCarouselDataAll = inOrder(payload);
      state.heroCarouselData = tilesFor(state.heroCarouselDataAll, false, false);
    },
    updateHeroCarouselData(state, { payload }: PayloadAction<{ isXUser: boolean; isQCEligible: boolean }>) {
      if (!state.heroCarouselDataAll.length) return;
      state.heroCarouselData = tilesFor(state.heroCarouselDataAll, payload.isXUser, payload.isQCEligible);
    },
    setFeaturedCategories(
      state,
      {
        payload: { data, isQCEligible = false },
      }: PayloadAction<{ data: PromoTile[]; isQCEligible?: boolean }>,
    ) {
      state.featuredCategoriesAll = inOrder(data);
      state.featuredCategories = categoriesFor(state.featuredCategoriesAll, isQCEligible);
    },
    updateFeaturedCategoriesForQuickCom(state, { payload: isQCEligible }: PayloadAction<boolean>) {
      if (!state.featuredCategoriesAll.length) return;
      state.featuredCategories = categoriesFor(state.featuredCategoriesAll, isQCEligible);
    },
    setMessageBarData(state, { payload }: PayloadAction<MessageBar[] | undefined>) {
      if (payload) state.messageBarData = payload[0];
    },
    fetchHomeStaticBanners(state) {
      state.hasStaticBannersFailed = false;
    },
    fetchHomeStaticBannersFailure(state) {
      state.hasStaticBannersFailed = true;
    },
    setHomeStaticBanners(state, { payload }: PayloadAction<HomeBanners | undefined>) {
      if (!payload) return;
      state.homeStaticBanners = payload;
      state.qcShippingFee = payload.quick_com_info?.shipping_fee ?? state.qcShippingFee;
    },
    setIsHomeLoading(state, { payload }: PayloadAction<boolean>) {
      state.isHomeLoading = payload;
    },
    setOpenDeliveryPromiseModal(state, { payload }: PayloadAction<boolean>) {
      state.openDeliveryPromiseModal = payload;
    },
    setAddressIndex(state, { payload }: PayloadAction<number>) {
      state.defaultAddressIndex = payload;
    },
    setRefetchNP(state, { payload }: PayloadAction<boolean>) {
      state.refetchNP = payload;
    },
    fetchNewAndPopularList(state, { payload }: PayloadAction<NewAndPopularRequest>) {
      state.homePageCount += 1;
      state.hasNewAndPopularFailed = false;
      state.isNextPageLoading = !payload.refetch;
      if (!state.newAndPopularList.length) state.isNPLoading = true;
      if (payload.refetch) {
        state.newAndPopularQuery += 1;
        state.newAndPopularType = payload.shopify_product_type ?? '';
        state.homePageCount = 2;
        state.isNewAndPopularLoading = true;
        state.newAndPopularList = [];
        state.newAndPopularTotalCount = 0;
        state.newAndPopularCount = 0;
      }
      if (payload.refetchNP) {
        state.topProductsChips = null;
        state.isTopProductsChipsInitialized = false;
      }
    },
    fetchNewAndPopularListSuccess(state, { payload }: PayloadAction<ListingResponse>) {
      const { list, count, total } = withPage(state.newAndPopularList, state.newAndPopularCount, payload);
      state.newAndPopularList = list;
      state.newAndPopularCount = count;
      state.newAndPopularTotalCount = total;
      if (!state.isTopProductsChipsInitialized) {
        state.topProductsChips = payload.product_types ?? null;
        state.isTopProductsChipsInitialized = true;
      }
      state.isNPLoading = false;
      state.isNewAndPopularLoading = false;
      state.isNextPageLoading = false;
    },
    fetchNewAndPopularListFailure(state) {
      state.isNPLoading = false;
      state.isNewAndPopularLoading = false;
      state.isNextPageLoading = false;
      state.hasNewAndPopularFailed = true;
      state.homePageCount -= 1;
    },
    updateNewAndPopularData(
      state,
      {
        payload: { location, eligibleDistanceInKm },
      }: PayloadAction<{ location: Position | null; eligibleDistanceInKm?: number }>,
    ) {
      state.newAndPopularList = current(state).newAndPopularList.map((product) =>
        markQuickCom(product, location, eligibleDistanceInKm),
      );
    },
  },
});

export const {
  forgetHome,
  setHeroCarouselData,
  updateHeroCarouselData,
  setFeaturedCategories,
  updateFeaturedCategoriesForQuickCom,
  setMessageBarData,
  fetchHomeStaticBanners,
  fetchHomeStaticBannersFailure,
  setHomeStaticBanners,
  setIsHomeLoading,
  setOpenDeliveryPromiseModal,
  setAddressIndex,
  setRefetchNP,
  fetchNewAndPopularList,
  fetchNewAndPopularListSuccess,
  fetchNewAndPopularListFailure,
  updateNewAndPopularData,
} = homeSlice.actions;
