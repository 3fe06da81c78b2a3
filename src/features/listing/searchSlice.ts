import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** A chip that opens a search: what it shows, and the listing that it leads to. */
export type SearchChip = { name: string; position: number; type: string; value: string };

export type SearchRedirection = { key: string; value: string };

const initialState = {
  topSearches: [] as SearchChip[],
  /** From a search text to the product types that it means. */
  searchProductTypeMapping: null as Record<string, string> | null,
  searchRedirectionMapping: null as Record<string, SearchRedirection> | null,
  latestSearchValue: '',
};

export const searchSlice = createSlice({
  name: 'search',
  initialState,
  reducers: {
    setLatestSearchValue(state, { payload }: PayloadAction<string>) {
      state.latestSearchValue = payload;
    },
  },
});

export const { setLatestSearchValue } = searchSlice.actions;
