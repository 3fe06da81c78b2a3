import { useAppDispatch, useAppSelector } from '#/core/store';
import { selectCartTotals } from '#/features/cart/prices';
import { codeToShow } from '../couponRules';
import { setShowToast } from '../couponSlice';
import { useAppliedCode } from '../useCoupons';
import { SuccessToast } from './SuccessToast';

/** Confirms an applied coupon. Belongs at the root of the bag screen. */
export function CouponSuccessToast() {
  const dispatch = useAppDispatch();
  const showToast = useAppSelector((state) => state.coupon.showToast);
  const saving = useAppSelector((state) => selectCartTotals(state).couponTotal);
  const code = codeToShow(useAppliedCode());

  if (!showToast || !code) return null;
  return (
    <SuccessToast
      label="Coupon applied"
      subject={code}
      outcome="Applied"
      headline={`You saved ₹${saving}`}
      footnote="with this coupon"
      duration={3000}
      onHide={() => dispatch(setShowToast(false))}
    />
  );
}
