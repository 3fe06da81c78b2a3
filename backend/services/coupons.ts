import { z } from 'zod';
import type { CouponOffer, CouponValidation } from '#/features/coupons/types';
import type { App } from '../app';
import type { World } from '../world';
import type { CouponLine } from '../world/coupons';
import { sum, toPaise } from '../world/money';
import { Refusal } from '../world/refusal';
import { id, numeric, text } from './schemas';
import { signedIn } from './signedIn';

const validation = z.object({
  coupon: text,
  cart: z.object({ items: z.array(z.object({ product_id: id, quantity: id })).max(200) }),
  cart_value: numeric,
});

export function coupons(app: App, world: World) {
  app.get('/main/carts/coupons/v4', (request): { coupons: CouponOffer[] } => ({
    coupons: world.coupons.listFor(signedIn(world, request)),
  }));

  // Only advice for the bag screen: checkout judges the coupon again, from the order's own lines.
  app.post(
    '/main/carts/validate_coupon/v4',
    { schema: { body: validation } },
    (request): CouponValidation => {
      const customer = signedIn(world, request);
      const lines = world.bags
        .bag(customer.id)
        .map(({ product, quantity }) => ({ ...world.pricing.priceProduct(customer, product), quantity }));
      const verdict = world.coupons.judge(
        customer,
        request.body.coupon,
        withoutGift(lines, request.body.cart_value),
      );
      if (!verdict) throw new Refusal('We do not know this code', 404);

      const { coupon, saving, message } = verdict;
      const {
        product_specific,
        value,
        value_type,
        max_discount,
        minimum_purchase,
        collection,
        hyperlink_text,
      } = coupon;
      if (!saving) return { eligible: false, message, collection_id: collection, hyperlink_text };
      // The whole collection, so that the app can re-price the coupon when the bag changes.
      const products = product_specific ? world.coupons.productsOf(coupon) : [];
      const eligible_product_ids = products
        .filter((product) => world.pricing.priceProduct(customer, product).isFullPrice)
        .map((product) => product.shopify_product_id);
      return {
        eligible: true,
        product_specific,
        value,
        value_type,
        max_discount,
        minimum_purchase,
        eligible_product_ids,
      };
    },
  );
}

/** The request does not name the free gift, but its `cart_value` (full-price and sale lines) is short by its price. */
function withoutGift(lines: (CouponLine & { isSale: boolean })[], cartValue: number) {
  const counted = lines.filter(({ isFullPrice, isSale }) => isFullPrice || isSale);
  const shortfall = sum(counted.map(({ price, quantity }) => price * quantity)) - toPaise(cartValue);
  const gift = counted.find(({ price, quantity }) => quantity === 1 && price === shortfall);
  return lines.map((line) => (line === gift ? { ...line, price: 0 } : line));
}
