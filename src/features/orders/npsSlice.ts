import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { NpsParams } from './types';

const initialState = {
  npsParams: null as NpsParams | null,
};

export const npsSlice = createSlice({
  name: 'nps',
  initialState,
  reducers: {
    setNpsParams(state, { payload }: PayloadAction<NpsParams>) {
      state.npsParams = payload;
    },
  },
});

export const { setNpsParams } = npsSlice.actions;
