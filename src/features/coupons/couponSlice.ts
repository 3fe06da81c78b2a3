import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { AppliedCoupon, CouponOffer, ValidatedCoupon } from './types';

const initialState = {
  loading: false,
  hasFailed: false,
  couponItemList: [] as CouponOffer[],
  /** The coupon in force and its saving are `appliedCouponDetails` of `selectCartTotals`. */
  appliedCoupon: { code: '' } as AppliedCoupon,
  isValidateCouponLoading: false,
  showToast: false,
};

export const couponSlice = createSlice({
  name: 'coupon',
  initialState,
  reducers: {
    fetchCouponItem(state, _action: PayloadAction<{ jwtToken: string }>) {
      state.loading = !state.couponItemList.length;
      state.hasFailed = false;
    },
    fetchCouponItemSuccess(state, { payload }: PayloadAction<{ coupons: CouponOffer[] }>) {
      state.loading = false;
      state.couponItemList = [...payload.coupons].sort((a, b) => a.position - b.position);
    },
    fetchCouponItemFailure(state) {
      state.loading = false;
      state.hasFailed = true;
    },
    /** Takes the code as typed. Applies nothing: the caller reads the success action from `dispatchAndWait`. */
    validateCoupon(state, _action: PayloadAction<{ code: string; jwtToken: string }>) {
      state.isValidateCouponLoading = true;
    },
    validateCouponSuccess(state, _action: PayloadAction<ValidatedCoupon>) {
      state.isValidateCouponLoading = false;
    },
    validateCouponFailure(state) {
      state.isValidateCouponLoading = false;
    },
    setAppliedCouponDetails(state, { payload }: PayloadAction<AppliedCoupon>) {
      state.appliedCoupon = payload;
    },
    setShowToast(state, { payload }: PayloadAction<boolean>) {
      state.showToast = payload;
    },
  },
});

export const {
  fetchCouponItem,
  fetchCouponItemSuccess,
  fetchCouponItemFailure,
  validateCoupon,
  validateCouponSuccess,
  validateCouponFailure,
  setAppliedCouponDetails,
  setShowToast,
} = couponSlice.actions;
