/*
 * Keeps the state of the quick-delivery listing by adding a selected chip and selected filters to
 * the shared list and filter state. useQCPLP dispatches these actions and reads the selection back
 * for its requests, and qcPLPSaga is built on the same actions.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { firstChip } from '#/features/listing/chips';
import { filtersReducers, initialFiltersState } from '#/features/listing/filtersState';
import { initialListState, listReducers } from '#/features/listing/listState';
import type { ListingChip, ListingFilters } from '#/features/listing/types';

/** The quick-delivery listing. It outlives its screen, so the chip and the filters are kept with it. */
export const qcPLPSlice = createSlice({
  name: 'qcPLP',
  initialState: {
    ...initialListState,
    ...initialFiltersState,
    selectedChip: firstChip,
    selectedFilters: {} as ListingFilters,
  },
  reducers: {
    ...listReducers,
    ...filtersReducers,

    // Leaves selectedFilters alone, so a caller that wants the chip unfiltered clears them too, as
    // selectChip does.
    setSelectedChip(state, { payload }: PayloadAction<ListingChip>) {
      state.selectedChip = payload;
    },
    // Replaces the whole selection without merging, so {} clears it.
    setSelectedFilters(state, { payload }: PayloadAction<ListingFilters>) {
      state.selectedFilters = payload;
    },
  },
});

export const {
  fetchProductList,
  updateProductList,
  fetchPLPChipsData,
  fetchPLPFiltersData,
  setSelectedChip,
  setSelectedFilters,
} = qcPLPSlice.actions;
