import { dispatchAndWait, type TaskTools } from '#/core/store';
import { isRefusal, refusalMessage } from '#/net';
import { showAlert } from '#/platform/showAlert';
import { codeToShow } from './couponRules';
import { setAppliedCouponDetails, validateCoupon, validateCouponSuccess } from './couponSlice';
import type { ValidatedCoupon } from './types';

export const tellCouponRemoved = (code: string, reason?: string) =>
  showAlert(`Coupon ${codeToShow(code)} was removed`, reason || 'It does not apply to your bag any more.');

/** What tells two validations apart. They also name the bag's amount, and the products in an order that stock changes. */
const termsOf = ({ judgedAmount: _, eligible_product_ids: ids = [], ...terms }: ValidatedCoupon) =>
  JSON.stringify([terms, [...ids].sort()]);

/**
 * Validates the applied coupon again. It goes only if the services refuse it, not when the check fails, and never during a
 * payment: the thank-you page reads what it has saved.
 */
export async function recheckCoupon({ dispatch, getState }: TaskTools) {
  const { code, validation } = getState().coupon.appliedCoupon;
  if (!code) return;
  const jwtToken = getState().login.loginAccessToken;
  const outcome = await dispatchAndWait(dispatch, validateCoupon({ code, jwtToken }));
  if (getState().newOrder.isPaying || getState().coupon.appliedCoupon.code !== code) return;

  function remove(reason?: string) {
    dispatch(setAppliedCouponDetails({ code: '' }));
    tellCouponRemoved(code, reason);
  }
  if (outcome.status === 'failure' && isRefusal(outcome.error)) return remove(refusalMessage(outcome.error));
  if (outcome.status !== 'success' || !validateCouponSuccess.match(outcome.action)) return;
  const renewed = outcome.action.payload;
  if (!renewed.eligible) return remove(renewed.message);
  // Only a typed code carries its validation. Setting it releases the coins, so an unchanged one stays.
  if (validation && termsOf(validation) !== termsOf(renewed)) {
    dispatch(setAppliedCouponDetails({ code, validation: renewed }));
  }
}
