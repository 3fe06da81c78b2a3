import type { PaymentGateway } from '#/features/checkout/types';
import type { createBags } from './bags';
import type { Coins } from './coins';
import type { Address, Customer, Customers } from './customers';
import type { createInventory } from './inventory';
import { inRupees, sum } from './money';
import { describeLine, type Orders, paidFor } from './orders';
import type { PayLater } from './payLater';
import type { PaymentOrder, Payments, Settlement } from './payments';
import type { createPricing, Quote } from './pricing';
import { Refusal } from './refusal';
import type { Item, Shipping } from './shipping';
import type { Streaks } from './streaks';
import type { Wallets } from './wallets';

/** The order as the shopper saw it, in paise. Its amounts are only compared with the shop's own, never used. */
export type Claim = Pick<Quote, 'couponSaving' | 'shippingFee' | 'total' | 'wallet' | 'coins' | 'gateway'> & {
  lines: (Item & { price: number })[];
  couponCode?: string;
  /** The variants that are to go by quick delivery. */
  quickIds: number[];
  /** False if the bag was priced without a membership. */
  isMember?: boolean;
  /** The app has asked for the wallet and the membership again since an order was refused over them. */
  isBalanceConfirmed?: boolean;
};

type Checkout = Claim & { address: Address };

type Parts = {
  customers: Customers;
  bags: ReturnType<typeof createBags>;
  stock: ReturnType<typeof createInventory>;
  wallets: Wallets;
  coins: Coins;
  streaks: Streaks;
  pricing: ReturnType<typeof createPricing>;
  shipping: Shipping;
  payments: Payments;
  payLater: PayLater;
  orders: Orders;
};

export class SoldOut extends Refusal {
  constructor(
    readonly variantIds: number[],
    title = 'An item in your bag',
  ) {
    super(`${title} has just sold out.`, 409);
  }
}

const changed = (what: string, code = 'order_changed') =>
  new Refusal(`${what} Please check your bag.`, 409, { code });

/** In the order in which a difference is reported: causes before what follows from them. */
const amountChanges = [
  ['couponSaving', 'Your coupon’s saving has changed.'],
  ['shippingFee', 'The delivery fee has changed.'],
  ['wallet', 'Your wallet balance has changed.', 'wallet_changed'],
  ['coins', 'Your X coins have changed.', 'coins_changed'],
  ['gateway', 'The total has changed.'],
  ['total', 'The total has changed.'],
] as const;

/** The customer as the app knows them. Until it has loaded the wallet and the membership, it claims neither. */
const asClaimed = (customer: Customer, { wallet, isMember = true }: Claim): Customer => ({
  ...customer,
  wallet: wallet && customer.wallet,
  club: { ...customer.club, isMember: isMember && customer.club.isMember },
});

const cashLimit = 10_000_00;

/** Why the order cannot be paid on delivery; undefined if it can. */
export function objectionToCash({ amount, details }: PaymentOrder<Checkout>) {
  if (details.quickIds.length) return 'Cash on Delivery is not available on QUICK orders';
  if (!amount) return 'There is nothing to pay on delivery';
  if (amount > cashLimit) return `Cash on Delivery is available on orders up to ${inRupees(cashLimit)}`;
}

/** From a bag to its orders. Nothing is reserved: everything is checked again at the moment of payment. */
export function createCheckouts(parts: Parts) {
  const { customers, bags, stock, wallets, coins, streaks, pricing, shipping, payments, payLater, orders } =
    parts;

  /** Throws a `Refusal` unless the checkout can become an order now, exactly as the shopper saw it. Changes nothing. */
  function check(customer: Customer, checkout: Checkout) {
    const { lines, couponCode, quickIds, address } = checkout;
    const { days, position } = shipping.destination(address.zip, address.lat, address.long);

    const bag = bags.bag(customer.id);
    const inBag = ({ variantId }: Item) => bag.find((line) => line.variantId === variantId);
    if (lines.some((line) => inBag(line)?.quantity !== line.quantity)) throw changed('Your bag has changed.');
    if (lines.every(shipping.isGiftBox)) throw changed('There is nothing to wrap.');

    const { quick, standard, unavailable } = shipping.split(lines, quickIds, position);
    if (unavailable.length) {
      const ids = unavailable.map(({ variantId }) => variantId);
      throw new SoldOut(ids, inBag(unavailable[0])?.product.title);
    }
    if (quickIds.length && !quick.length) {
      const message = 'Quick delivery cannot bring this order to your address. Please choose free delivery.';
      throw new Refusal(message, 409, { code: 'quick_unavailable' });
    }

    const quote = pricing.quote(asClaimed(customer, checkout), {
      lines,
      couponCode,
      giftVariantId: lines.find(({ price }) => price === 0)?.variantId,
      isQuick: quick.length > 0,
      useCoins: checkout.coins > 0,
    });
    const repriced = quote.lines.find(({ price }, index) => price !== lines[index].price);
    if (repriced) throw changed(`The price of ${repriced.product.title} has changed.`);
    for (const [name, what, code] of amountChanges) {
      if (quote[name] !== checkout[name]) throw changed(what, code);
    }

    return {
      quote,
      days,
      position,
      quickIds: quick.map(({ variantId }) => variantId),
      isAllQuick: !standard.length,
    };
  }

  /**
   * Whether the app has priced the order without wallet money, or without a membership that has something to give. Mostly a
   * response was late, and the shopper's next try has it.
   */
  function leavesOutBenefits(customer: Customer, claim: Claim, { total, shippingFee, lines }: Quote) {
    if (!total) return false;
    if (customer.wallet > 0 && !claim.wallet) return true;
    if (!customer.club.isMember || claim.isMember !== false) return false;
    const gifts = streaks.giftOffer(customer)?.productIds ?? [];
    const isCheaper = ({ product, price }: Quote['lines'][number]) =>
      pricing.priceProduct(customer, product).price < price || gifts.includes(product.shopify_product_id);
    return shippingFee > 0 || coins.balance(customer) > 0 || lines.some(isCheaper);
  }

  /** Closes the shopper's other checkouts of these lines: a late approval must not buy them again once they are back in the bag. */
  function closeRivals(customerId: number, paidId: string, ordered: Item[]) {
    const isOrdered = (line: Item) => ordered.some(({ variantId }) => variantId === line.variantId);
    for (const rival of bagPayments.openOf(customerId)) {
      if (rival.id === paidId || !rival.details.lines.some(isOrdered)) continue;
      rival.closedBecause = 'You have already placed an order from this bag. Please check your orders.';
    }
  }

  function placeOrders(
    { id, customerId, details, createdAt }: PaymentOrder<Checkout>,
    { gateway, method, at }: Settlement,
  ) {
    const customer = customers.byId(customerId);
    if (!customer) throw new Refusal('This account no longer exists.');
    const { quote, days, position, quickIds, isAllQuick } = check(customer, details);
    if (quickIds.length !== details.quickIds.length)
      throw changed('An item can no longer go by quick delivery.');

    // Nothing below can be refused.
    const lines = quote.lines.map(({ product, variantId, size, quantity, price }, index) => ({
      ...describeLine(product, variantId, size),
      quantity,
      price,
      discount: quote.discounts[index],
      sources: stock.take(variantId, quantity, { quick: quickIds.includes(variantId), position }),
    }));

    const giftId = quote.lines.find(({ isFree }) => isFree)?.variantId;
    const left = { coins: quote.coins, wallet: quote.wallet };
    for (const isQuick of [true, false]) {
      const own = lines.filter(({ variantId }) => (isAllQuick || quickIds.includes(variantId)) === isQuick);
      if (!own.length) continue;
      const goods = sum(own.map(paidFor));
      const shippingFee = isQuick ? quote.shippingFee : 0;
      const total = goods + shippingFee;
      const byCoins = Math.min(left.coins, goods);
      const byWallet = Math.min(left.wallet, total - byCoins);
      left.coins -= byCoins;
      left.wallet -= byWallet;
      const shares = [
        { gateway, method, amount: total - byCoins - byWallet },
        { gateway: 'wallet', amount: byWallet, giftCard: wallets.giftCardShare(customer, byWallet) },
        { gateway: 'coins', amount: byCoins },
      ] as const;
      const order = orders.add({
        customerId,
        paymentOrderId: id,
        createdAt: at,
        isQuick,
        // The day that the payment page has promised, even if midnight has passed since.
        arrival: isQuick ? shipping.quickArrival() : shipping.standardArrival(days, createdAt),
        address: { ...details.address },
        lines: own,
        couponCode: details.couponCode ?? null,
        shippingFee,
        total,
        transactions: shares.flatMap((share) => (share.amount ? { ...share, kind: 'sale', at } : [])),
      });
      wallets.debit(customer, byWallet, `Order ${order.number}`);
      coins.debit(customer, byCoins, 'Paid with coins', order.number);
      if (own.some(({ variantId }) => variantId === giftId)) streaks.takeGift(customer, order);
    }

    closeRivals(customerId, id, lines);
    for (const { variantId } of lines) bags.takeOut(customerId, variantId);
  }

  const bagPayments = payments.purpose<Checkout>('bag', placeOrders);

  /** Why this confirmation cannot place the order. Only asked for the ways of paying that a confirmation charges. */
  const objections: Partial<
    Record<PaymentGateway, (order: PaymentOrder<Checkout>, simplToken?: string) => string | undefined>
  > = {
    cod: objectionToCash,
    simpl: payLater.objectionTo,
    wallet: ({ amount }) => (amount ? 'Your wallet does not cover this order.' : undefined),
    coins: ({ amount }) => (amount ? 'Your X coins do not cover this order.' : undefined),
  };

  return {
    initiate(customer: Customer, addressId: number, claim: Claim) {
      const address = customer.addresses.find(({ id }) => id === addressId);
      if (!address) throw new Refusal('This address is no longer saved', 404, { code: 'unknown_address' });
      const checkout = { ...claim, address: { ...address } };
      const { quote, days, quickIds } = check(customer, checkout);
      if (!claim.isBalanceConfirmed && leavesOutBenefits(customer, claim, quote)) {
        throw changed('Your wallet or your club benefits were missing.', 'benefits_missing');
      }
      const payment = bagPayments.open(customer, quote.gateway, { ...checkout, quickIds });
      return { payment, arrival: shipping.standardArrival(days, payment.createdAt) };
    },

    /** Safe to repeat. Without orders and without `failure`, the payment is not decided yet. */
    confirm(customer: Customer, paymentOrderId: string, gateway: PaymentGateway, simplToken?: string) {
      const payment = bagPayments.ownedBy(customer, paymentOrderId);
      const objectTo = objections[gateway];
      let objection = objectTo?.(payment, simplToken);
      if (objectTo && !objection) payments.settle(payment, gateway);
      if (gateway === 'simpl-pay-in-3' && payLater.sessionOf(payment)?.isPayIn3Declined) {
        objection = 'Simpl has declined this payment.';
      }
      return {
        settlement: payment.settlement,
        orders: orders.of(customer.id).filter((order) => order.paymentOrderId === payment.id),
        failure: payment.settlement ? undefined : (payment.closedBecause ?? objection),
        /** No way of paying can succeed any more. */
        isClosed: !payment.settlement && !!payment.closedBecause,
      };
    },
  };
}
