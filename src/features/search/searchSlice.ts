import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type RedirectionMap, resolveSearch, type SearchChip, type TypeMap } from './searchTerms';

/** What the retailer says about searching. */
export type SearchVocabulary = {
  topSearchedKeys?: string[];
  searchProductTypeMapping?: TypeMap;
  searchRedirectionMapping?: RedirectionMap;
};

const initialState = {
  topSearches: [] as SearchChip[],
  topSearchedKeys: [] as string[],
  searchProductTypeMapping: null as TypeMap,
  searchRedirectionMapping: null as RedirectionMap,
  latestSearchValue: '',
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
      state.topSearches = topSearchedKeys.map((name) => ({
        name,
        position: 1,
        ...resolveSearch(name, searchProductTypeMapping, searchRedirectionMapping),
      }));
    },
    setLatestSearchValue(state, { payload }: PayloadAction<string>) {
      state.latestSearchValue = payload;
    },
  },
});

export const { fetchTopSearches, setLatestSearchValue } = searchSlice.actions;
