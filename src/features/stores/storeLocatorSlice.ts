/*
 * Holds the downloaded stores with their loading and failure flags. A request raises `loading`,
 * and either outcome lowers it again.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { StoreFacility, StoreList } from './types';

export const storeLocatorSlice = createSlice({
  name: 'storeLocator',
  initialState: { loading: false, hasFailed: false, allStores: [] as StoreFacility[], totalCount: 0 },
  reducers: {
    // The stores already held stay in place, so neither a reload nor a failure empties the list.
    fetchStores(state) {
      state.loading = true;
      state.hasFailed = false;
    },
    fetchStoresSuccess(state, { payload }: PayloadAction<StoreList>) {
      state.loading = false;
      state.allStores = payload.stores;
      state.totalCount = payload.total;
    },
    fetchStoresFailure(state) {
      state.loading = false;
      state.hasFailed = true;
    },
  },
});

export const { fetchStores, fetchStoresSuccess, fetchStoresFailure } = storeLocatorSlice.actions;
