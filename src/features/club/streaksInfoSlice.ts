import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

const initialState = {
  streaksTAndC: [] as string[],
  streaksTAndCLoading: false,
};

export const streaksInfoSlice = createSlice({
  name: 'streaksInfo',
  initialState,
  reducers: {
    fetchStreaksInfoTAndC(state) {
      state.streaksTAndC = [];
      state.streaksTAndCLoading = true;
    },
    fetchStreaksInfoTAndCSuccess(state, { payload }: PayloadAction<string[]>) {
      state.streaksTAndC = payload;
      state.streaksTAndCLoading = false;
    },
    fetchStreaksInfoTAndCFailure(state) {
      state.streaksTAndCLoading = false;
    },
  },
});

export const { fetchStreaksInfoTAndC, fetchStreaksInfoTAndCSuccess, fetchStreaksInfoTAndCFailure } =
  streaksInfoSlice.actions;
