import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store';
import { failPage, initialPaging, requestPage } from '#/core/store/paging';
import { receiveProducts } from '#/core/utils/productPages';
import { createMarkedSelector } from '#/features/delivery/quickDelivery';
import type { ListingResponse, ProductSummary } from '#/features/listing/types';
import type { HomeBanners, MessageBar, PromoTile } from './types';
import { inOrder, isMeantFor } from './visibility';

const initialState = {
  // Every tile of the current store; the selectors below pick those that this shopper sees
  heroCarouselData: [] as PromoTile[],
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
  newAndPopularPaging: initialPaging,
  /** The product type of the current query; empty for all. */
  newAndPopularType: '',
  topProductsChips: null as Record<string, number | string> | null,
  /** A request to load the rail again from its first page, chips included. */
  refetchNP: false,
};

export type NewAndPopularRequest = {
  limit: number;
  /** Empty for all. */
  shopify_product_type?: string;
  isPlusStore?: boolean;
  /** Replace the list, starting from the first page. */
  refetch?: boolean;
  /** Replace the chips too. */
  refetchNP?: boolean;
};

export const homeSlice = createSlice({
  name: 'home',
  initialState,
  reducers: {
    /** Resets the state and invalidates the rail's pending requests. */
    forgetHome: ({ newAndPopularPaging: { query } }) => ({
      ...initialState,
      newAndPopularPaging: { ...initialPaging, query: query + 1 },
    }),
    setHeroCarouselData(state, { payload }: PayloadAction<PromoTile[]>) {
      state.heroCarouselData = inOrder(payload);
    },
    setFeaturedCategories(state, { payload }: PayloadAction<{ data: PromoTile[] }>) {
      state.featuredCategories = inOrder(payload.data);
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
      requestPage(state.newAndPopularPaging, payload.refetch);
      if (payload.refetch) {
        state.newAndPopularType = payload.shopify_product_type ?? '';
        state.newAndPopularList = [];
        state.newAndPopularTotalCount = 0;
      }
      if (payload.refetchNP) state.topProductsChips = null;
    },
    fetchNewAndPopularListSuccess(state, { payload }: PayloadAction<ListingResponse>) {
      const { list, total } = receiveProducts(state.newAndPopularPaging, state.newAndPopularList, payload);
      state.newAndPopularList = list;
      state.newAndPopularTotalCount = total;
      state.topProductsChips ??= payload.product_types ?? null;
    },
    fetchNewAndPopularListFailure(state) {
      failPage(state.newAndPopularPaging);
    },
  },
});

export const {
  forgetHome,
  setHeroCarouselData,
  setFeaturedCategories,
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
} = homeSlice.actions;

/** Leaves out the tiles that lead to quick delivery, unless it reaches the shopper. */
const withinReach = (tiles: PromoTile[], isQCEligible: boolean) =>
  isQCEligible ? tiles : tiles.filter(({ value }) => value !== 'quick-com');

/** The hero tiles for this shopper's membership and place. */
export const selectHeroTiles = createSelector(
  ({ home }: RootState) => home.heroCarouselData,
  ({ global }: RootState) => global.isXUser,
  ({ clickPost }: RootState) => clickPost.qcServiceable,
  (tiles, isXUser, isQCEligible) => withinReach(tiles.filter(isMeantFor(isXUser)), isQCEligible),
);

export const selectFeaturedCategories = createSelector(
  ({ home }: RootState) => home.featuredCategories,
  ({ clickPost }: RootState) => clickPost.qcServiceable,
  withinReach,
);

export const selectNewAndPopular = createMarkedSelector(({ home }) => home.newAndPopularList);
