import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

const initialState = {
  /** A sheet of the profile screen needs the room of the tab bar. */
  hideBottomNav: false,
};

export const profileSlice = createSlice({
  name: 'profile',
  initialState,
  reducers: {
    setHideBottomNav(state, { payload }: PayloadAction<boolean>) {
      state.hideBottomNav = payload;
    },
  },
});

export const { setHideBottomNav } = profileSlice.actions;
