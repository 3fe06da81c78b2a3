import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CustomerProfile, ProfileUpdate } from './types';

export type ProfileQuery = {
  jwtToken: string;
  /** True right after sign-in, when analytics may not have a profile for the shopper yet. */
  isOnUserLogin?: boolean;
};

export type ProfileUpdateRequest = { params: ProfileUpdate; jwtToken: string };

const initialState = {
  /** An update is under way. */
  loading: false,
  isFetchProfileDetail: false,
  customerData: null as CustomerProfile | null,
};

export const profileUpdateSlice = createSlice({
  name: 'profileUpdate',
  initialState,
  reducers: {
    UpdateOtherProfileDetails(state, _action: PayloadAction<ProfileUpdateRequest>) {
      state.loading = true;
    },
    /** Merges what was saved, so that a later update never sends outdated values. */
    UpdateOtherProfileDetailsSuccess(state, { payload }: PayloadAction<ProfileUpdate>) {
      state.loading = false;
      if (state.customerData) Object.assign(state.customerData, payload);
    },
    UpdateOtherProfileDetailsFailure(state) {
      state.loading = false;
    },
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

export const {
  UpdateOtherProfileDetails,
  UpdateOtherProfileDetailsSuccess,
  UpdateOtherProfileDetailsFailure,
  fetchProfileDetails,
  fetchProfileDetailsSuccess,
  fetchProfileDetailsFailure,
} = profileUpdateSlice.actions;
