import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** Which feedback form is asked for, and about what. */
export type NpsParams = { form_type?: string; order_number?: string; source?: string };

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
