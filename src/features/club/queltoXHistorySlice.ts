import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Activation } from './types';

const initialState = {
  /** The last activation made the shopper a member, and its welcome has not been closed yet. */
  membershipSuccess: false,
  memberShipLoading: false,
  bonusCoins: 0,
  expiry_days: 0,
  /** Empty when there is no welcome video to play. */
  membershipVideo: '',
};

export const queltoXHistorySlice = createSlice({
  name: 'queltoXHistory',
  initialState,
  reducers: {
    fetchActivateUserX(state, _action: PayloadAction<{ jwtToken: string }>) {
      state.membershipSuccess = false;
      state.memberShipLoading = true;
      state.bonusCoins = 0;
      state.expiry_days = 0;
    },
    fetchActivateUserXSuccess(state, { payload }: PayloadAction<Activation>) {
      state.membershipSuccess = true;
      state.memberShipLoading = false;
      state.membershipVideo = payload.membership_video;
      state.bonusCoins = payload.coins;
      state.expiry_days = payload.expiry_days;
    },
    fetchActivateUserXFailure(state) {
      state.memberShipLoading = false;
    },
    resetMembershipStatus(state) {
      state.membershipSuccess = false;
    },
    resetMembershipOnVideoUnmount(state) {
      state.membershipVideo = '';
    },
  },
});

export const {
  fetchActivateUserX,
  fetchActivateUserXSuccess,
  fetchActivateUserXFailure,
  resetMembershipStatus,
  resetMembershipOnVideoUnmount,
} = queltoXHistorySlice.actions;
