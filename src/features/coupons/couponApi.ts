import { apiEndPoints, send } from '#/net';
import { orDefault, recordsOf, required, stringsOf, withDefaults } from '#/net/shape';
import type { CouponOffer, CouponValidation, CouponValidationRequest } from './types';

export async function fetchCoupons(jwtToken: string): Promise<CouponOffer[]> {
  const body = await send<{ coupons?: CouponOffer[] }>({ method: 'GET', url: apiEndPoints.coupon, jwtToken });
  return recordsOf(body.coupons)
    .map((coupon) => ({
      ...withDefaults(coupon, { code: '', description: '', discount_percentage: 0, position: 0 }),
      Terms: stringsOf(coupon.Terms),
    }))
    .filter((coupon) => coupon.code);
}

export async function sendCouponCode(params: CouponValidationRequest, jwtToken: string) {
  const url = apiEndPoints.validateCoupon;
  const { data } = await send<CouponValidation>({ method: 'POST', url, params, jwtToken });
  return {
    ...required(data, 'eligible'),
    eligible_product_ids: orDefault(data.eligible_product_ids, []),
    message: orDefault(data.message, ''),
  };
}
