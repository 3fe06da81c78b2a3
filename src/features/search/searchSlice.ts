import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  failPage,
  initialPaging,
  isLoadingFirstPage,
  isLoadingNextPage,
  requestPage,
} from '#/core/store/paging';
import { receiveProducts } from '#/core/utils/productPages';
import { createMarkedSelector } from '#/features/delivery/quickDelivery';
import type { ListingResponse, ProductSummary } from '#/features/listing/types';
import { type RedirectionMap, type SearchChip, setTopSearches, type TypeMap } from './searchTerms';

/** Search settings from the remote config. */
export type SearchVocabulary = {
  topSearchedKeys?: string[];
  searchProductTypeMapping?: TypeMap;
  searchRedirectionMapping?: RedirectionMap;
};

export type TopProductsRequest = {
  limit: number;
  /** Empty for all. */
  shopify_product_type: string;
  /** Replace the list, starting from the first page. */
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
  /** Product types of all trending products; null until the first response. */
  topProductsChips: null as Record<string, number | string> | null,
  /** Selected product type; empty for all. */
  topProductsType: '',
  trendingProductLoading: false,
  /** The next page is loading. */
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
      const { list, total } = receiveProducts(state.topProductsPaging, state.topProducts, payload);
      state.topProducts = list;
      state.topProductsTotalCount = total;
      state.topProductsChips ??= payload.product_types ?? {};
      updateLoadingFlags(state);
    },
    fetchTopProductsFailure(state) {
      failPage(state.topProductsPaging);
      updateLoadingFlags(state);
    },
    /** The next response refills the chips. */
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
  resetTopProductsChips,
  setLatestSearchValue,
  setIsVoiceToTextModalVisible,
} = searchSlice.actions;

export const selectTopProducts = createMarkedSelector(({ search }) => search.topProducts);
