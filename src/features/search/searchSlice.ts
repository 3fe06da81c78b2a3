import { createSlice, current, type PayloadAction } from '@reduxjs/toolkit';
import {
  failPage,
  initialPaging,
  isLoadingFirstPage,
  isLoadingNextPage,
  receivePage,
  requestPage,
} from '#/core/store/paging';
import { markQuickCom } from '#/features/delivery/quickDelivery';
import type { Position } from '#/features/delivery/types';
import type { ListingResponse, ProductSummary } from '#/features/listing/types';
import { type RedirectionMap, type SearchChip, setTopSearches, type TypeMap } from './searchTerms';

/** What the retailer says about searching. */
export type SearchVocabulary = {
  topSearchedKeys?: string[];
  searchProductTypeMapping?: TypeMap;
  searchRedirectionMapping?: RedirectionMap;
};

export type TopProductsRequest = {
  limit: number;
  /** Empty for all. */
  shopify_product_type: string;
  /** From the first page, in place of what is shown. */
  refetch: boolean;
  isPlusStore: boolean;
};

const initialState = {
  topSearches: [] as SearchChip[],
  topSearchedKeys: [] as string[],
  searchProductTypeMapping: null as TypeMap,
  searchRedirectionMapping: null as RedirectionMap,

  // Trending products, shown before anything is searched
  topProducts: [] as ProductSummary[],
  topProductsTotalCount: 0,
  topProductsPaging: initialPaging,
  /** Product types of all trending products; unknown until the first answer. */
  topProductsChips: null as Record<string, number | string> | null,
  /** The product type that they are narrowed to; empty for all. */
  topProductsType: '',
  trendingProductLoading: false,
  /** A further page is on its way. */
  isOtherTPLoading: false,

  latestSearchValue: '',
  isVoiceToTextModalVisible: false,
};

function updateLoadingFlags(state: typeof initialState) {
  state.trendingProductLoading = isLoadingFirstPage(state.topProductsPaging);
  state.isOtherTPLoading = isLoadingNextPage(state.topProductsPaging);
}

export const searchSlice = createSlice({
  name: 'search',
  initialState,
  reducers: {
    fetchTopSearches(state, { payload }: PayloadAction<SearchVocabulary>) {
      const { topSearchedKeys = [], searchProductTypeMapping, searchRedirectionMapping } = payload;
      state.topSearchedKeys = topSearchedKeys;
      state.searchProductTypeMapping = searchProductTypeMapping;
      state.searchRedirectionMapping = searchRedirectionMapping;
      state.topSearches = setTopSearches(topSearchedKeys, searchProductTypeMapping, searchRedirectionMapping);
    },

    fetchTopProducts(state, { payload }: PayloadAction<TopProductsRequest>) {
      requestPage(state.topProductsPaging, payload.refetch);
      updateLoadingFlags(state);
      if (!payload.refetch) return;
      state.topProductsType = payload.shopify_product_type;
      state.topProducts = [];
      state.topProductsTotalCount = 0;
    },
    fetchTopProductsSuccess(state, { payload }: PayloadAction<ListingResponse>) {
      const paging = state.topProductsPaging;
      const page = { items: payload.products, total: payload.total_count };
      state.topProducts = receivePage(paging, state.topProducts, page, (each) => each.shopify_product_id);
      state.topProductsTotalCount =
        paging.status === 'ended' ? state.topProducts.length : payload.total_count;
      state.topProductsChips ??= payload.product_types ?? {};
      updateLoadingFlags(state);
    },
    fetchTopProductsFailure(state) {
      failPage(state.topProductsPaging);
      updateLoadingFlags(state);
    },
    updateTrendingData(
      state,
      {
        payload: { location, eligibleDistanceInKm },
      }: PayloadAction<{ location?: Position | null; eligibleDistanceInKm?: number }>,
    ) {
      state.topProducts = current(state).topProducts.map((product) =>
        markQuickCom(product, location, eligibleDistanceInKm),
      );
    },
    /** The next answer brings new ones. */
    resetTopProductsChips(state) {
      state.topProductsChips = null;
    },

    setLatestSearchValue(state, { payload }: PayloadAction<string>) {
      state.latestSearchValue = payload;
    },
    setIsVoiceToTextModalVisible(state, { payload }: PayloadAction<boolean>) {
      state.isVoiceToTextModalVisible = payload;
    },
  },
});

export const {
  fetchTopSearches,
  fetchTopProducts,
  fetchTopProductsSuccess,
  fetchTopProductsFailure,
  updateTrendingData,
  resetTopProductsChips,
  setLatestSearchValue,
  setIsVoiceToTextModalVisible,
} = searchSlice.actions;
