import { createSlice, nanoid, type PayloadAction } from '@reduxjs/toolkit';
import { filterGroups } from './filterGroups';
import { initialListState, listReducers, resetList } from './listState';
import type { FilterFacets, FiltersAnswer, ListingBanner, ListingFilters, ProductSummary } from './types';

export type FiltersRequest = {
  /** The groups too, not only the number of products. */
  refetch: boolean;
  params: { category?: string };
  filters: ListingFilters;
};

type NumberedRequest = FiltersRequest & { id: string };

const initialState = {
  ...initialListState,
  isFilterLoading: false,
  /** The requests whose answers the groups and the number of products wait for; others come too late. */
  facetsRequest: '',
  countRequest: '',
  filtersData: {} as FilterFacets,
  /** Products that match the last requested filters; null when that request failed. */
  filteredProductCount: 0 as number | null,
  /** By the listing's value; unknown until they have been read from the remote configuration. */
  bannersData: null as Record<string, ListingBanner | undefined> | null,
};

/** The listing of a category. Its filters serve the search results as well. */
export const plpSlice = createSlice({
  name: 'plp',
  initialState,
  reducers: {
    ...listReducers,

    /** Empties the list, or leaves only the pinned products. */
    resetProductList(state, { payload: pinned }: PayloadAction<ProductSummary[]>) {
      resetList(state, pinned);
    },

    fetchPLPFiltersData: {
      prepare: (request: FiltersRequest) => ({ payload: { ...request, id: nanoid() } }),
      reducer(state, { payload: { refetch, id } }: PayloadAction<NumberedRequest>) {
        state.isFilterLoading = true;
        state.countRequest = id;
        if (!refetch) return;
        state.facetsRequest = id;
        state.filtersData = {};
        state.filteredProductCount = 0;
      },
    },
    fetchPLPFiltersDataSuccess(
      state,
      {
        payload: { id, response, qcServiceable },
      }: PayloadAction<{ id: string; response: FiltersAnswer; qcServiceable: boolean }>,
    ) {
      if (id === state.facetsRequest) state.filtersData = filterGroups(response.data, qcServiceable);
      if (id !== state.countRequest) return;
      state.filteredProductCount = response.summary.overall_product_count;
      state.isFilterLoading = false;
    },
    fetchPLPFiltersDataFailure(state, { payload: { id } }: PayloadAction<{ id: string }>) {
      if (id !== state.countRequest) return;
      state.filteredProductCount = null;
      state.isFilterLoading = false;
    },

    setBannersData(state, { payload }: PayloadAction<Record<string, ListingBanner>>) {
      state.bannersData = payload;
    },
  },
});

export const {
  resetProductList,
  fetchPLPFiltersData,
  fetchPLPFiltersDataSuccess,
  fetchPLPFiltersDataFailure,
  setBannersData,
} = plpSlice.actions;
