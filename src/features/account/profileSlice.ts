import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store';
import type { ClubFaq, ClubTerms, ProfileLandingRecord } from './types';

const noTerms: ClubTerms = { title: '', sections: [] };

const initialState = {
  isFetchProfileLoading: false,
  profileList: {
    cover_image: '',
    landing_options: [],
    settings_options: [],
    order_cancel_window_mins: 0,
    return_policy_details: { general: [], queltox_members: [] },
  } as ProfileLandingRecord,
  /** The member code that the member card shows as a QR code. */
  barcodeOTP: null as string | null,
  queltoXFAQsData: [] as ClubFaq[],
  queltoXTermsConditionsData: noTerms,
  /** Set while a profile sheet covers the tab bar's area. */
  hideBottomNav: false,
};

export const profileSlice = createSlice({
  name: 'profile',
  initialState,
  reducers: {
    fetchProfileLandingItem(state) {
      state.isFetchProfileLoading = true;
    },
    fetchProfileLandingItemSuccess(state, { payload }: PayloadAction<ProfileLandingRecord>) {
      state.isFetchProfileLoading = false;
      state.profileList = payload;
    },
    fetchProfileLandingItemFailure(state) {
      state.isFetchProfileLoading = false;
    },

    fetchBarcodeOtp(state, _action: PayloadAction<{ jwtToken: string }>) {
      state.barcodeOTP = null;
    },
    fetchBarcodeOtpSuccess(state, { payload }: PayloadAction<{ otp: string }>) {
      state.barcodeOTP = payload.otp;
    },
    fetchBarcodeOtpFailure(state) {
      state.barcodeOTP = null;
    },
    resetBarcodeOtp(state) {
      state.barcodeOTP = null;
    },

    fetchQueltoXFAQs(state) {
      state.queltoXFAQsData = [];
    },
    fetchQueltoXFAQsSuccess(state, { payload }: PayloadAction<{ faqs: ClubFaq[] }>) {
      state.queltoXFAQsData = payload.faqs;
    },
    fetchQueltoXFAQsFailure(state) {
      state.queltoXFAQsData = [];
    },

    fetchQueltoXTermsConditions(state) {
      state.queltoXTermsConditionsData = noTerms;
    },
    fetchQueltoXTermsConditionsSuccess(
      state,
      { payload }: PayloadAction<{ terms_and_conditions: ClubTerms }>,
    ) {
      state.queltoXTermsConditionsData = payload.terms_and_conditions;
    },
    fetchQueltoXTermsConditionsFailure(state) {
      state.queltoXTermsConditionsData = noTerms;
    },

    setHideBottomNav(state, { payload }: PayloadAction<boolean>) {
      state.hideBottomNav = payload;
    },
  },
});

export const {
  fetchProfileLandingItem,
  fetchProfileLandingItemSuccess,
  fetchProfileLandingItemFailure,
  fetchBarcodeOtp,
  fetchBarcodeOtpSuccess,
  fetchBarcodeOtpFailure,
  resetBarcodeOtp,
  fetchQueltoXFAQs,
  fetchQueltoXFAQsSuccess,
  fetchQueltoXFAQsFailure,
  fetchQueltoXTermsConditions,
  fetchQueltoXTermsConditionsSuccess,
  fetchQueltoXTermsConditionsFailure,
  setHideBottomNav,
} = profileSlice.actions;

export const selectProfileLandingList = (state: RootState) =>
  state.profileLanding.profileList.landing_options;
export const selectSettingsList = (state: RootState) => state.profileLanding.profileList.settings_options;
export const selectReturnPolicyList = (state: RootState) =>
  state.profileLanding.profileList.return_policy_details;
