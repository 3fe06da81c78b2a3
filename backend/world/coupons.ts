import { formatRupees } from '#/core/utils/prices';
import type { Catalogue } from './catalogue';
import type { Customer } from './customers';
import type { Shop, TypedCoupon } from './goods';
import { apportion, percentInRupees, sum, toPaise } from './money';
import type { Product } from './products';

/** A line as coupons see it. `price` is the paise charged for one unit. */
export type CouponLine = { product: Product; quantity: number; price: number; isFullPrice: boolean };

type Coupon = TypedCoupon & { minimum_quantity?: number };

const firstOrderCode = 'FIRST15';

/** The listed coupons and the codes that only work when typed. All apply to full-price styles only. */
export function createCoupons({ coupons, typed_coupons }: Shop, catalogue: Catalogue) {
  const isOpenTo = (customer: Customer, code: string) => code !== firstOrderCode || !customer.club.spent;

  const listedAsTyped = coupons.map(
    ({ discount_percentage, ...coupon }): Coupon => ({
      ...coupon,
      product_specific: false,
      value: discount_percentage,
      value_type: 'percentage',
      message: `${coupon.code} needs ${formatRupees(coupon.minimum_purchase)} of full-price styles${
        coupon.minimum_quantity > 1 ? ` and ${coupon.minimum_quantity} items` : ''
      } in your bag`,
    }),
  );

  const productsOf = ({ collection }: Coupon) => catalogue.list({ collection_id: collection });

  /** The paise that a coupon takes off each line; all 0 when the bag does not qualify. */
  function savings(coupon: Coupon, lines: CouponLine[]) {
    const value = Math.abs(coupon.value ?? 0);
    const off = (paise: number) =>
      Math.min(coupon.value_type === 'fixed_amount' ? toPaise(value) : percentInRupees(paise, value), paise);
    const fullPrices = lines.map(({ price, quantity, isFullPrice }) => (isFullPrice ? price * quantity : 0));

    if (coupon.product_specific) {
      const products = productsOf(coupon);
      return lines.map(({ product }, index) => (products.includes(product) ? off(fullPrices[index]) : 0));
    }
    const amount = sum(fullPrices);
    const units = sum(lines.map(({ quantity }) => quantity));
    const isMet = amount >= toPaise(coupon.minimum_purchase ?? 0) && units >= (coupon.minimum_quantity ?? 0);
    const most = coupon.max_discount ? toPaise(coupon.max_discount) : amount;
    return apportion(isMet ? Math.min(off(amount), most) : 0, fullPrices);
  }

  return {
    listFor: (customer: Customer) => coupons.filter(({ code }) => isOpenTo(customer, code)),
    productsOf,

    /**
     * Undefined for an unknown code. `saving` is 0, and `message` says why, when the code does not apply. `discounts` are
     * each line's share of it.
     */
    judge(customer: Customer, code: string, lines: CouponLine[]) {
      const coupon: Coupon | undefined = [...listedAsTyped, ...typed_coupons].find(
        (each) => each.code === code,
      );
      if (!coupon) return undefined;
      if (!isOpenTo(customer, code))
        return { coupon, saving: 0, discounts: [], message: `${code} is for your first order only` };
      const discounts = coupon.expired ? [] : savings(coupon, lines);
      return { coupon, saving: sum(discounts), discounts, message: coupon.message };
    },
  };
}

export type Coupons = ReturnType<typeof createCoupons>;
