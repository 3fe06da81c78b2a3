import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CustomerProfile } from './types';

export type ProfileQuery = {
  jwtToken: string;
  /** The shopper has just come in, and marketing may not know them yet. */
  isOnUserLogin?: boolean;
};

const initialState = {
  isFetchProfileDetail: false,
  customerData: null as CustomerProfile | null,
};

export const profileUpdateSlice = createSlice({
  name: 'profileUpdate',
  initialState,
  reducers: {
    fetchProfileDetails(state, _action: PayloadAction<ProfileQuery>) {
      state.isFetchProfileDetail = true;
    },
    fetchProfileDetailsSuccess(state, { payload }: PayloadAction<{ data: CustomerProfile }>) {
      state.isFetchProfileDetail = false;
      state.customerData = payload.data;
    },
    fetchProfileDetailsFailure(state) {
      state.isFetchProfileDetail = false;
    },
  },
});

export const { fetchProfileDetails, fetchProfileDetailsSuccess, fetchProfileDetailsFailure } =
  profileUpdateSlice.actions;
