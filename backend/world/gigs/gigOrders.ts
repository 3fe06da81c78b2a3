import type { createAfterSales } from '../afterSales';
import type { Catalogue } from '../catalogue';
import type { Clock } from '../clock';
import type { Coins } from '../coins';
import type { Customer } from '../customers';
import type { createInventory } from '../inventory';
import { inRupees, sum, toPaise } from '../money';
import { describeLine, type Orders, reachedAt, statusOf } from '../orders';
import { Refusal } from '../refusal';
import type { Shipping } from '../shipping';
import type { Wallets } from '../wallets';
import { type Application, type Applications, offerOf, wrongStep } from './applications';
import type { Offer } from './offers';

export type OrderParts = {
  clock: Clock;
  catalogue: Catalogue;
  stock: ReturnType<typeof createInventory>;
  shipping: Shipping;
  orders: Orders;
  wallets: Wallets;
  coins: Coins;
  afterSales: ReturnType<typeof createAfterSales>;
};

export type PaymentMode = 'wallet' | 'coins';

/** The order as the creator saw it. Its amounts, in paise, are only compared with the shop's own. */
type Claim = { variantIds: number[]; addressId?: number } & Record<PaymentMode, number>;

export const mayOrder = (application: Application) =>
  !!offerOf(application).products && ['approved', 'order_pending'].includes(application.status);

/** The products that a creator orders for a gig, at their usual prices: no sale, coupon or delivery fee applies. */
export function createGigOrders(
  { clock, catalogue, stock, shipping, orders, wallets, coins, afterSales }: OrderParts,
  { all, moveTo }: Applications,
  settings: { paymentMode: PaymentMode },
) {
  const balances = { wallet: wallets, coins };

  const productsOf = ({ products }: Offer) =>
    products?.productIds
      ? products.productIds.flatMap((id) => catalogue.byId(id) ?? [])
      : catalogue.list({ collection_id: products?.collectionId ?? '' });

  function checkedPicks(offer: Offer, variantIds: number[]) {
    const limit = offer.products?.limit ?? 0;
    if (variantIds.length > limit) throw new Refusal(`You can only order up to ${limit} products`);
    const offered = productsOf(offer);
    const picks = variantIds.map((variantId) => {
      const found = catalogue.byVariant(variantId);
      if (!found || !offered.includes(found.product)) {
        throw new Refusal('One of these products is not part of this gig.');
      }
      const { product, variant } = found;
      if (!stock.available(variantId)) throw new Refusal(`${product.title} has just sold out.`, 409);
      return { ...describeLine(product, variantId, variant.size), price: toPaise(product.selling_price) };
    });
    if (new Set(picks.map(({ productId }) => productId)).size < picks.length) {
      throw new Refusal('Please pick each product once.');
    }
    return picks;
  }

  orders.onChange(({ order }) => {
    const application = all.find(({ orderNumber }) => orderNumber === order.number);
    if (application?.status !== 'order_completed') return;
    const kept = order.lines.filter((line) => statusOf(line) !== 'cancelled');
    if (!kept.length) {
      application.orderNumber = undefined;
      moveTo(application, 'order_pending');
    } else if (kept.every((line) => reachedAt(line, 'delivered'))) moveTo(application, 'content_pending');
  });

  return {
    productsOf,

    /** Returns the order's number; a repeat returns the first order's. A cancelled order can be placed again. */
    place(customer: Customer, application: Application, claim: Claim) {
      if (application.orderNumber) return application.orderNumber;
      if (!mayOrder(application)) throw wrongStep();
      const address = customer.addresses.find(({ id }) => id === claim.addressId);
      if (!address) throw new Refusal('Please choose one of your saved addresses.', 404);
      const { days, position } = shipping.destination(address.zip, address.lat, address.long);
      const picks = checkedPicks(offerOf(application), claim.variantIds);

      const { paymentMode } = settings;
      const total = sum(picks.map(({ price }) => price));
      if (claim.wallet + claim.coins !== total) {
        throw new Refusal('A price has changed. Please pick your products again.', 409);
      }
      if (claim[paymentMode] !== total) {
        throw new Refusal('The way gig orders are paid has changed. Please order again.', 409);
      }
      const missing = total - balances[paymentMode].balance(customer);
      if (missing > 0) {
        const advice = 'Pick other products, or ask us for a top-up in the gig’s comments.';
        throw new Refusal(`Your ${paymentMode} balance is ${inRupees(missing)} short. ${advice}`, 409);
      }

      // All checks are above this line, so a refusal never leaves a partial order.
      const at = clock.now();
      const giftCard = paymentMode === 'wallet' ? wallets.giftCardShare(customer, total) : undefined;
      const { number } = orders.add({
        customerId: customer.id,
        paymentOrderId: '',
        createdAt: at,
        isQuick: false,
        isGig: true,
        arrival: shipping.standardArrival(days),
        address: { ...address },
        lines: picks.map((pick) => ({
          ...pick,
          quantity: 1,
          discount: 0,
          sources: stock.take(pick.variantId, 1, { quick: false, position }),
        })),
        couponCode: null,
        shippingFee: 0,
        total,
        transactions: [{ gateway: paymentMode, kind: 'sale', amount: total, at, giftCard }],
      });
      if (paymentMode === 'coins') coins.debit(customer, total, 'Paid with coins', number);
      else wallets.debit(customer, total, `Order ${number}`);
      application.orderNumber = number;
      moveTo(application, 'order_completed');
      return number;
    },

    /** The samples are back with the shop, so the creator gets back what he paid for them. */
    takeBack({ orderNumber }: Application) {
      for (const { order, line } of orders.allLines())
        if (order.number === orderNumber) afterSales.takeBack(order, line);
    },

    /** Paise that the creator lacks for the gig's most expensive picks. */
    shortfall(customer: Customer, offer: Offer) {
      const prices = productsOf(offer).map(({ selling_price }) => toPaise(selling_price));
      const most = sum(prices.sort((a, b) => b - a).slice(0, offer.products?.limit));
      return Math.max(most - balances[settings.paymentMode].balance(customer), 0);
    },

    /** Wallet money is added as gift-card money, which cannot be paid out to a bank. */
    topUp(customer: Customer, paise: number) {
      const reason = 'Quelto Squad product credit';
      if (settings.paymentMode === 'coins') coins.credit(customer, paise, reason);
      else wallets.credit(customer, paise, reason, 'giftCard');
    },
  };
}

export type GigOrders = ReturnType<typeof createGigOrders>;
