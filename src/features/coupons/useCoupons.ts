import { useAppSelector } from '#/core/store';
import { roundOff } from '#/core/utils/prices';
import { selectCartTotals } from '#/features/cart/prices';
import { getAvailableCoupons, getCouponAmount } from './couponRules';
import type { CouponOffer } from './types';

const useEligibleAmount = () => useAppSelector((state) => selectCartTotals(state).couponEligibleAmount);

/** The shopper's coupons, split by whether the bag qualifies; the available ones largest percentage first. */
export function useCoupons() {
  const list = useAppSelector((state) => state.coupon.couponItemList);
  const quantity = useAppSelector((state) => state.cart.quantity);
  const availableCoupons = getAvailableCoupons(list, quantity, useEligibleAmount()).sort(
    (a, b) => b.discount_percentage - a.discount_percentage,
  );
  return { availableCoupons, unavailableCoupons: list.filter((each) => !availableCoupons.includes(each)) };
}

export function useCouponPrice({ coupon, isAvailable }: { coupon?: CouponOffer; isAvailable: boolean }) {
  const couponEligibleAmount = useEligibleAmount();
  const price = coupon ? getCouponAmount({ ...coupon, isAvailable, couponEligibleAmount }) : 0;
  return { couponEligibleAmount, price };
}

/** The units and rupees that the bag lacks for a coupon; 0 for a minimum that is reached. */
export function useCouponShortfall({ minimum_quantity, minimum_purchase }: CouponOffer) {
  const quantity = useAppSelector((state) => state.cart.quantity);
  return {
    units: Math.max((minimum_quantity ?? 0) - quantity, 0),
    amount: Math.max(roundOff((minimum_purchase ?? 0) - useEligibleAmount()), 0),
  };
}

/** The code of the coupon in force, as sent; empty when there is none. */
export const useAppliedCode = () =>
  useAppSelector((state) => selectCartTotals(state).appliedCouponDetails.code);
