import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

export const searchAddressSlice = createSlice({
  name: 'searchAddress',
  initialState: { recentSearches: [] as string[] },
  reducers: {
    addRecentSearch(state, { payload }: PayloadAction<string>) {
      const text = payload.trim();
      if (text && !state.recentSearches.includes(text))
        state.recentSearches = [text, ...state.recentSearches].slice(0, 10);
    },
  },
});

export const { addRecentSearch } = searchAddressSlice.actions;
