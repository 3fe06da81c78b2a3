import type { UnknownAction } from '@reduxjs/toolkit';
import { call, put, select, takeEvery } from 'redux-saga/effects';
import { backgroundTask, on, type RootState, type Worker } from '#/core/store';
import { roundOff } from '#/core/utils/prices';
import * as cart from '#/features/cart/cartSlice';
import { selectCartTotals } from '#/features/cart/prices';
import { fetchLaunchingSoonOfferSuccess } from '#/features/wtw/wtwSlice';
import { fetchCoupons, sendCouponCode } from './couponApi';
import { codeToSend } from './couponRules';
import * as coupon from './couponSlice';
import { tellCouponRemoved } from './recheckCoupon';
import type { CouponValidationRequest } from './types';

const fetchCouponsSaga: Worker<{ jwtToken: string }> = async ({ jwtToken }) =>
  coupon.fetchCouponItemSuccess({ coupons: await fetchCoupons(jwtToken) });

/** The saving of a coupon that is applied already stays out of `cart_value`: the new code replaces it. */
function validationRequest(code: string, state: RootState): CouponValidationRequest {
  const { pricedLines, payable, totalDiscountValue, totalSalePurchaseValue } = selectCartTotals(state);
  const { saleCollection } = state.SaleHome;
  const items = pricedLines
    .filter(({ isSale, isMarkedDown, isLaunch }) => isSale || !(isMarkedDown || isLaunch))
    .map(({ line: { product_id, quantity } }) => ({ product_id, quantity }));
  return {
    coupon: code,
    cart: { items },
    cart_value: roundOff(payable - totalDiscountValue),
    ...(totalSalePurchaseValue > 0 && saleCollection ? { sale_collection: saleCollection } : {}),
  };
}

const validateCouponSaga: Worker<{ code: string; jwtToken: string }> = async (request, { getState }) => {
  const code = codeToSend(request.code);
  const judgedAmount = selectCartTotals(getState()).couponEligibleAmount;
  const response = await sendCouponCode(validationRequest(code, getState()), request.jwtToken);
  return coupon.validateCouponSuccess({ ...response, code, judgedAmount });
};

const ownChanges = [cart.addCartItemSuccess, cart.deleteCartItemSuccess, cart.setCartItems].map(
  ({ type }): string => type,
);
const changesFromOutside = [
  cart.fetchCartItemSuccess,
  cart.priceRulesChanged,
  coupon.fetchCouponItemSuccess,
  fetchLaunchingSoonOfferSuccess,
].map(({ type }): string => type);

/**
 * The totals ignore a coupon that the bag no longer earns; this keeps it from coming back by itself. After a change of
 * their own, shoppers see in the bag what is missing; any other change is told.
 */
function* forgetDroppedCoupon({ type }: UnknownAction): Generator {
  const state: RootState = yield select();
  const { code } = state.coupon.appliedCoupon;
  const totals = selectCartTotals(state);
  if (!code || totals.appliedCouponDetails.code || state.newOrder.isPaying) return;
  yield put(coupon.setAppliedCouponDetails({ code: '' }));
  if (changesFromOutside.includes(type) && totals.pricedLines.length) tellCouponRemoved(code);
}

const requests = backgroundTask(
  on(coupon.fetchCouponItem, fetchCouponsSaga, coupon.fetchCouponItemFailure, { ignoreWhileRunning: true }),
  on(coupon.validateCoupon, validateCouponSaga, coupon.validateCouponFailure, { ignoreWhileRunning: true }),
);

export function* couponSage(): Generator {
  yield takeEvery([...ownChanges, ...changesFromOutside], forgetDroppedCoupon);
  yield call(requests);
}
