import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { filtersReducers, initialFiltersState } from './filtersState';
import { initialListState, listReducers, resetList } from './listState';
import type { ListingBanner, ProductSummary } from './types';

const initialState = {
  ...initialListState,
  ...initialFiltersState,
  /** By the listing's value; unknown until they have been read from the remote configuration. */
  bannersData: null as Record<string, ListingBanner | undefined> | null,
};

/** The listing of a category. Its filters serve the search results as well. */
export const plpSlice = createSlice({
  name: 'plp',
  initialState,
  reducers: {
    ...listReducers,
    ...filtersReducers,

    /** Empties the list, or leaves only the pinned products. */
    resetProductList(state, { payload: pinned }: PayloadAction<ProductSummary[]>) {
      resetList(state, pinned);
    },

    setBannersData(state, { payload }: PayloadAction<Record<string, ListingBanner>>) {
      state.bannersData = payload;
    },
  },
});

export const { resetProductList, fetchPLPFiltersData, setBannersData } = plpSlice.actions;
