import { type CaseReducerActions, nanoid, type PayloadAction } from '@reduxjs/toolkit';
import { filterGroups } from './filterGroups';
import type { FilterFacets, FiltersAnswer, ListingFilters } from './types';

export type FiltersRequest = {
  /** Fetch the groups as well as the product count. */
  refetch: boolean;
  params: { category?: string };
  filters: ListingFilters;
};

export type NumberedRequest = FiltersRequest & { id: string };

/** What the filter sheet reads, whichever slice it lives in. */
export const initialFiltersState = {
  isFilterLoading: false,
  /** Ids of the latest group and count requests; responses to others are ignored. */
  facetsRequest: '',
  countRequest: '',
  filtersData: {} as FilterFacets,
  /** Products that match the last requested filters; null when that request failed. */
  filteredProductCount: 0 as number | null,
};

type FiltersState = typeof initialFiltersState;

export const filtersReducers = {
  fetchPLPFiltersData: {
    prepare: (request: FiltersRequest) => ({ payload: { ...request, id: nanoid() } }),
    reducer(state: FiltersState, { payload: { refetch, id } }: PayloadAction<NumberedRequest>) {
      state.isFilterLoading = true;
      state.countRequest = id;
      if (!refetch) return;
      state.facetsRequest = id;
      state.filtersData = {};
      state.filteredProductCount = 0;
    },
  },
  fetchPLPFiltersDataSuccess(
    state: FiltersState,
    {
      payload: { id, response, qcServiceable },
    }: PayloadAction<{ id: string; response: FiltersAnswer; qcServiceable: boolean }>,
  ) {
    if (id === state.facetsRequest) state.filtersData = filterGroups(response.data, qcServiceable);
    if (id !== state.countRequest) return;
    state.filteredProductCount = response.summary.overall_product_count;
    state.isFilterLoading = false;
  },
  fetchPLPFiltersDataFailure(state: FiltersState, { payload: { id } }: PayloadAction<{ id: string }>) {
    if (id !== state.countRequest) return;
    state.filteredProductCount = null;
    state.isFilterLoading = false;
  },
};

export type FiltersActions = CaseReducerActions<typeof filtersReducers, string>;
