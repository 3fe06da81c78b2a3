import { createSlice, current, type PayloadAction } from '@reduxjs/toolkit';
import { withPage } from '#/core/utils/productPages';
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
  page: number;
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
  /** Products received so far. */
  topProductsCount: 0,
  /** Product types of all trending products; unknown until the first answer. */
  topProductsChips: null as Record<string, number | string> | null,
  /** The product type that they are narrowed to; empty for all. */
  topProductsType: '',
  /** Counts the queries, so that an answer to an earlier one can be told from the current. */
  topProductsQuery: 0,
  trendingProductLoading: false,
  /** A further page is on its way. */
  isOtherTPLoading: false,
  /** The last page asked for did not come; it is the next one to be asked for. */
  hasTopProductsFailed: false,

  latestSearchValue: '',
  isVoiceToTextModalVisible: false,
};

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
      state.hasTopProductsFailed = false;
      state.isOtherTPLoading = !payload.refetch;
      if (!payload.refetch) return;
      state.topProductsQuery += 1;
      state.topProductsType = payload.shopify_product_type;
      state.trendingProductLoading = true;
      state.topProducts = [];
      state.topProductsTotalCount = 0;
      state.topProductsCount = 0;
    },
    fetchTopProductsSuccess(state, { payload }: PayloadAction<ListingResponse>) {
      const { list, count, total } = withPage(state.topProducts, state.topProductsCount, payload);
      state.topProducts = list;
      state.topProductsCount = count;
      state.topProductsTotalCount = total;
      state.topProductsChips ??= payload.product_types ?? {};
      state.trendingProductLoading = false;
      state.isOtherTPLoading = false;
    },
    fetchTopProductsFailure(state) {
      state.trendingProductLoading = false;
      state.isOtherTPLoading = false;
      state.hasTopProductsFailed = true;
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
