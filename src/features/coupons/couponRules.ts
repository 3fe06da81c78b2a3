import { calculateDiscountPercentage, roundOff } from '#/core/utils/prices';
import type { PricedBag } from '#/features/cart/prices';
import type { CartLine } from '#/features/cart/types';
import type { AppliedCoupon, CouponOffer, ValidatedCoupon } from './types';

/** Codes that the services know under another name than the one shoppers type. */
const renamedCodes = ['APP10', '3R7K'];

export function codeToSend(typed: string) {
  const code = typed.trim().toUpperCase();
  return renamedCodes.includes(code) ? `${code}-NEW` : code;
}

export const codeToShow = (code: string) => renamedCodes.find((name) => code === `${name}-NEW`) ?? code;

/** A `minimum_quantity` of 0 or null switches a coupon off; an absent one sets no minimum. */
export const getAvailableCoupons = (coupons: CouponOffer[], quantity: number, eligibleAmount: number) =>
  coupons.filter(
    ({ minimum_quantity, minimum_purchase }) =>
      (minimum_quantity === undefined || (!!minimum_quantity && quantity >= minimum_quantity)) &&
      eligibleAmount >= (minimum_purchase ?? 0),
  );

type CouponAmount = Pick<CouponOffer, 'discount_percentage' | 'max_discount'> & {
  isAvailable?: boolean;
  couponEligibleAmount: number;
};

export function getCouponAmount({ isAvailable = true, couponEligibleAmount, ...coupon }: CouponAmount) {
  if (!isAvailable) return 0;
  const amount = calculateDiscountPercentage(couponEligibleAmount, coupon.discount_percentage);
  return coupon.max_discount ? Math.min(amount, coupon.max_discount) : amount;
}

const amountOf = ({ value }: ValidatedCoupon) => Math.abs(Number(value)) || 0;
const isFixed = ({ value_type }: ValidatedCoupon) => value_type === 'fixed_amount';

function saving(code: string, price: number, shares: { line: CartLine; share: number }[] = []) {
  const couponDiscountByProduct: Record<string, number> = {};
  const couponDiscountByVariant: Record<string, number> = {};
  for (const { line, share } of shares) {
    couponDiscountByProduct[line.product_id] = roundOff(
      (couponDiscountByProduct[line.product_id] ?? 0) + share,
    );
    couponDiscountByVariant[line.product_variant_id] = share;
  }
  const couponDiscount = roundOff(shares.reduce((sum, { share }) => sum + share, 0));
  return {
    /** `price` is the saving of a whole-bag coupon; 0 for a product-specific one. */
    appliedCouponDetails: { code, price },
    /** The saving of a product-specific coupon. */
    couponDiscount,
    couponDiscountByProduct,
    couponDiscountByVariant,
    /** The saving of either kind. */
    couponTotal: roundOff(price + couponDiscount),
  };
}

const noSaving = saving('', 0);

function productSaving(validation: ValidatedCoupon, { pricedLines }: PricedBag) {
  const ids = (validation.eligible_product_ids ?? []).map(Number);
  const shares = pricedLines
    .filter(({ line, isFree }) => !isFree && ids.includes(line.product_id))
    .map(({ line, price }) => {
      const share = isFixed(validation)
        ? amountOf(validation)
        : calculateDiscountPercentage((line.selling_price ?? 0) * line.quantity, amountOf(validation));
      return { line, share: Math.min(share, roundOff(price * line.quantity)) };
    });
  return shares.length ? saving(validation.code, 0, shares) : noSaving;
}

/** Without a minimum in the response, the code is known to hold only from the amount that the services judged. */
function typedSaving(validation: ValidatedCoupon, { couponEligibleAmount, payable }: PricedBag) {
  const { code, minimum_purchase, judgedAmount, max_discount } = validation;
  if (couponEligibleAmount < Math.min(minimum_purchase ?? judgedAmount, judgedAmount)) return noSaving;
  const price = isFixed(validation)
    ? amountOf(validation)
    : getCouponAmount({ couponEligibleAmount, discount_percentage: amountOf(validation), max_discount });
  return saving(code, Math.min(price, payable));
}

/** What the chosen coupon saves on this bag. The code is empty when the bag does not qualify. */
export function couponSaving(chosen: AppliedCoupon, list: CouponOffer[], bag: PricedBag, quantity: number) {
  const { code, validation } = chosen;
  const { couponEligibleAmount } = bag;
  if (!code || !bag.pricedLines.length || validation?.eligible === false) return noSaving;
  const listed = list.find((coupon) => coupon.code === code);
  if (listed && !getAvailableCoupons([listed], quantity, couponEligibleAmount).length) return noSaving;
  if (validation && validation.product_specific !== false) return productSaving(validation, bag);
  if (listed) return saving(code, getCouponAmount({ ...listed, couponEligibleAmount }));
  return validation ? typedSaving(validation, bag) : noSaving;
}
