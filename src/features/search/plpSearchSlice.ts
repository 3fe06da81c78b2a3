import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { initialListState, listReducers, resetList } from '#/features/listing/listState';
import type { ListingResponse, ProductSummary } from '#/features/listing/types';

/** The backend's interpretation of the query; initially uncorrected. */
const asTyped = { is_partial_search: false, query: { keyword: '', modified_keyword: '' } };

/** Search results. Their filters are fetched and stored by the category listing. */
export const plpSearchSlice = createSlice({
  name: 'plpSearch',
  initialState: { ...initialListState, ...asTyped },
  reducers: {
    ...listReducers,

    /** Empties the results, or leaves only the pinned products. */
    resetSearchProductList(state, { payload: pinned }: PayloadAction<ProductSummary[]>) {
      resetList(state, pinned);
      if (!pinned.length) Object.assign(state, asTyped);
    },
    fetchProductListSuccess(state, action: PayloadAction<ListingResponse & { productListCount: number }>) {
      listReducers.fetchProductListSuccess(state, action);
      const { is_partial_search = false, query } = action.payload;
      state.is_partial_search = is_partial_search;
      state.query = { ...asTyped.query, ...query };
    },
  },
});

export const { resetSearchProductList } = plpSearchSlice.actions;
