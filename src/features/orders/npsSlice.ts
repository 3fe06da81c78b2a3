import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { NpsQuery, NpsUpdate } from './feedbackApi';
import type { NpsForm } from './feedbackTypes';
import type { NpsParams } from './types';

const initialState = {
  isFetchNpsDataLoading: false,
  /** Request counter, used to ignore the form of an earlier order. */
  npsQuery: 0,
  npsData: null as NpsForm | null,
  /** The services' reason for not giving the form; empty after a failure that is worth retrying. */
  npsRefusal: '',
  npsParams: null as NpsParams | null,
};

export const npsSlice = createSlice({
  name: 'nps',
  initialState,
  reducers: {
    fetchNps(state, _action: PayloadAction<NpsQuery>) {
      state.isFetchNpsDataLoading = true;
      state.npsQuery += 1;
      state.npsData = null;
    },
    fetchNpsSuccess(state, { payload }: PayloadAction<NpsForm>) {
      state.isFetchNpsDataLoading = false;
      state.npsData = payload;
    },
    fetchNpsFailure(state, { payload }: PayloadAction<string>) {
      state.isFetchNpsDataLoading = false;
      state.npsRefusal = payload;
    },
    // The form awaits the outcome of its own request, so these three store nothing.
    UpdateNpsData(_state, _action: PayloadAction<NpsUpdate>) {},
    updateNpsDataSuccess() {},
    updateNpsDataFailure() {},
    setNpsParams(state, { payload }: PayloadAction<NpsParams>) {
      state.npsParams = payload;
    },
  },
});

export const {
  fetchNps,
  fetchNpsSuccess,
  fetchNpsFailure,
  UpdateNpsData,
  updateNpsDataSuccess,
  updateNpsDataFailure,
  setNpsParams,
} = npsSlice.actions;
