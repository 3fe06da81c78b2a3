import { useAppSelector } from '#/core/store';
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
