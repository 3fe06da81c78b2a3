import type { Catalogue } from './catalogue';
import type { Coins } from './coins';
import type { CouponLine, Coupons } from './coupons';
import type { Customer } from './customers';
import type { Shop } from './goods';
import { sum, toPaise } from './money';
import type { Product } from './products';
import { Refusal } from './refusal';
import type { Drop, Sale } from './seasons';
import type { Streaks } from './streaks';

export type QuoteRequest = {
  lines: { variantId: number; quantity: number }[];
  couponCode?: string;
  /** The line that the shopper claims as the free gift. */
  giftVariantId?: number;
  /** Quick delivery is chosen. */
  isQuick?: boolean;
  useCoins?: boolean;
};

export type QuotedLine = CouponLine & {
  variantId: number;
  size: string | null;
  isSale: boolean;
  isFree: boolean;
};

type Parts = {
  shop: Shop;
  sale: Sale;
  drop: Drop;
  catalogue: Catalogue;
  coupons: Coupons;
  coins: Coins;
  streaks: Streaks;
  priceOf: (product: Product, isMember: boolean) => number;
};

/** What a bag costs. Every amount is in paise. */
export function createPricing({
  shop,
  sale,
  drop,
  catalogue,
  coupons,
  coins: ledger,
  streaks,
  priceOf,
}: Parts) {
  function priceProduct({ club }: Customer, product: Product) {
    const id = product.shopify_product_id;
    const isSale = sale.has(id) && sale.isOpenFor(club.isMember);
    const isMarkedDown = !!product.mrp && product.mrp !== product.selling_price;
    const isFullPrice = !isSale && !isMarkedDown && !drop.hasLaunchPrice(id);
    return { product, price: toPaise(priceOf(product, club.isMember)), isSale, isFullPrice };
  }

  const totalOf = (lines: QuotedLine[]) => sum(lines.map(({ price, quantity }) => price * quantity));

  function priceLines(customer: Customer, { lines, giftVariantId }: QuoteRequest): QuotedLine[] {
    const priced = lines.map(({ variantId, quantity }): QuotedLine => {
      const found = catalogue.byVariant(variantId);
      if (!found || !catalogue.isReleased(found.product))
        throw new Refusal('An item in your bag is not on sale.');
      return {
        ...priceProduct(customer, found.product),
        variantId,
        quantity,
        size: found.variant.size,
        isFree: false,
      };
    });
    const gift = priced.find(({ variantId }) => variantId === giftVariantId);
    if (!gift) return priced;
    const isOffered = streaks.giftOffer(customer)?.productIds.includes(gift.product.shopify_product_id);
    const isUnlocked = totalOf(priced) - gift.price >= toPaise(shop.gifts.min_mov_for_free_gift);
    if (!isOffered || !isUnlocked || gift.quantity !== 1)
      throw new Refusal('Your free gift does not apply to this bag.');
    return priced.map((line) => (line === gift ? { ...line, price: 0, isFree: true } : line));
  }

  return {
    priceProduct,

    /**
     * Throws a `Refusal` for a gift or coupon that does not apply. The wallet always pays first; coins pay for lines
     * only, and for sale lines only if the sale allows it.
     */
    quote(customer: Customer, request: QuoteRequest) {
      const { couponCode, isQuick, useCoins } = request;
      const { isMember } = customer.club;
      const lines = priceLines(customer, request);
      const linesTotal = totalOf(lines);

      const coupon = couponCode ? coupons.judge(customer, couponCode, lines) : undefined;
      if (couponCode && !coupon?.saving) throw new Refusal('Your coupon does not apply to this bag.');
      const couponSaving = coupon?.saving ?? 0;
      const subtotal = linesTotal - couponSaving;

      const fees = shop.quick_com_info.shipping_fee;
      const shippingFee = isQuick ? toPaise((isMember ? fees?.x : fees?.non_x) ?? 0) : 0;
      const total = subtotal + shippingFee;
      const wallet = Math.min(toPaise(customer.wallet), total);
      const coinLimit = totalOf(lines.filter(({ isSale }) => !isSale || shop.sale.info.are_coins_enabled));
      const coins =
        useCoins && isMember
          ? Math.min(ledger.balance(customer), coinLimit, Math.max(subtotal - wallet, 0))
          : 0;

      return {
        lines,
        linesTotal,
        couponSaving,
        /** Each line's share of the coupon, as the bag shows it. */
        discounts: coupon?.discounts ?? lines.map(() => 0),
        shippingFee,
        /** The order's price: `wallet + coins + gateway`. */
        total,
        wallet,
        coins,
        gateway: total - wallet - coins,
      };
    },
  };
}

export type Quote = ReturnType<ReturnType<typeof createPricing>['quote']>;
