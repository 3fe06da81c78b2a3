import type { PaymentGateway } from '#/features/checkout/types';
import type { Clock } from './clock';
import type { Address, Customer } from './customers';
import type { Allocation } from './inventory';
import type { Product } from './products';
import { Refusal } from './refusal';
import type { Saved } from './storage';

// All amounts are paise.

export const deliverySteps = ['placed', 'packed', 'shipped', 'out_for_delivery', 'delivered'] as const;

/**
 * After delivery, a return goes "return_requested", "picked_up", "refunded". An exchange goes "exchange_requested",
 * "exchanged" (picked up, and the replacement ordered), and on to "refunded" if the replacement is returned.
 */
export type LineStatus =
  | (typeof deliverySteps)[number]
  | 'cancelled'
  | 'return_requested'
  | 'picked_up'
  | 'refunded'
  | 'exchange_requested'
  | 'exchanged';

/** Why a line comes back. `photos` are upload names. */
export type Complaint = { reason: string; subReason?: string; photos: string[] };

export type OrderLine = {
  id: number;
  productId: number;
  variantId: number;
  sku: string;
  title: string;
  size: string | null;
  color: string;
  quantity: number;
  /** Of one unit, before the coupon. */
  price: number;
  /** The whole line's share of the coupon, which a refund keeps back. */
  discount: number;
  /** Where the units were taken, for putting them back. */
  sources: Allocation[];
  /** Oldest first; begins with "placed". */
  history: { status: LineStatus; at: number }[];
  /** Cannot be cancelled, returned or exchanged, for example because its coins were collected early. */
  isFinal?: boolean;
  complaint?: Complaint;
  /** The size asked for. Its units are held from the request; `lineId` is the replacement, once it is ordered. */
  exchange?: { variantId: number; sources: Allocation[]; lineId?: number };
  /** The id of the line that this one replaces. A replacement costs nothing; its money stays with that line. */
  replaces?: number;
};

/** A "cod" sale is paid on delivery; every other transaction has happened. */
export type Transaction = {
  gateway: PaymentGateway;
  /** On a sale, the `method` of its settlement. */
  method?: string;
  kind: 'sale' | 'refund';
  amount: number;
  at: number;
  /** The part of a "wallet" amount that is gift-card money. */
  giftCard?: number;
};

/** Quick delivery: minutes from the order, or the next opening. Standard delivery: the last day. */
export type Arrival = { at: number; minutes?: number };

export type Order = {
  id: number;
  /** What the shopper is shown. */
  number: number;
  customerId: number;
  /** Shared by the quick and the standard order of one payment. Empty if nothing went through checkout. */
  paymentOrderId: string;
  createdAt: number;
  isQuick: boolean;
  /** A creator's products for a gig. They earn no coins, and count neither for the streak nor for joining. */
  isGig?: boolean;
  arrival: Arrival;
  /** A copy: the address book may change. */
  address: Address;
  lines: OrderLine[];
  couponCode: string | null;
  shippingFee: number;
  /** Lines less coupon plus fee. The "sale" transactions add up to it. */
  total: number;
  transactions: Transaction[];
  cancelReason: string | null;
};

export type NewOrder = Omit<Order, 'id' | 'number' | 'lines' | 'cancelReason'> & {
  lines: Omit<OrderLine, 'id' | 'history'>[];
};

/** `lines` have just reached `status`. */
export type OrderChange = { order: Order; lines: OrderLine[]; status: LineStatus };

export const statusOf = ({ history }: OrderLine) => history[history.length - 1].status;

/** When the line reached a status; undefined if it has not. */
export const reachedAt = ({ history }: OrderLine, status: LineStatus) =>
  history.find((step) => step.status === status)?.at;

/** What the shopper paid for the line. */
export const paidFor = ({ price, quantity, discount }: Pick<OrderLine, 'price' | 'quantity' | 'discount'>) =>
  price * quantity - discount;

/** The fields of an order line that come from the catalogue. */
export const describeLine = (product: Product, variantId: number, size: string | null) => ({
  productId: product.shopify_product_id,
  variantId,
  sku: size ? `${product.sku}-${size}` : product.sku,
  title: product.title,
  size,
  color: product.color,
});

export function createOrders(clock: Clock, saved: Saved) {
  const book = saved('orders', { lastOrder: 0, lastLine: 0, all: [] as Order[] });
  // Orders saved before lines had a history.
  for (const { lines, createdAt } of book.all) {
    for (const line of lines) line.history ??= [{ status: 'placed', at: createdAt }];
  }

  const listeners: ((change: OrderChange) => void)[] = [];
  function notify(change: OrderChange) {
    for (const listener of listeners) listener(change);
  }

  const of = (customerId: number) => book.all.filter((order) => order.customerId === customerId);

  /** Another shopper's order is refused like one that does not exist. */
  function findOwn(customer: Customer, matches: (order: Order) => boolean) {
    const order = of(customer.id).find(matches);
    if (!order) throw new Refusal('We do not know this order', 404);
    return order;
  }

  return {
    add(order: NewOrder) {
      book.lastOrder += 1;
      const added: Order = {
        ...order,
        id: 5_200_000_000 + book.lastOrder,
        number: 410_000 + book.lastOrder,
        lines: order.lines.map((line) => ({
          ...line,
          id: 13_000_000_000 + ++book.lastLine,
          history: [{ status: 'placed', at: order.createdAt }],
        })),
        cancelReason: null,
      };
      book.all.push(added);
      notify({ order: added, lines: added.lines, status: 'placed' });
      return added;
    },

    /** Records a step without checking it: the rules are in `afterSales`. */
    move(order: Order, lines: OrderLine[], status: LineStatus) {
      for (const { history } of lines) history.push({ status, at: clock.now() });
      notify({ order, lines, status });
    },

    /** Calls `listener` after every new order and every step. It must not throw. */
    onChange(listener: (change: OrderChange) => void) {
      listeners.push(listener);
    },

    /** Oldest first. */
    of,
    ownedBy: (customer: Customer, id: number) => findOwn(customer, (order) => order.id === id),
    byNumber: (customer: Customer, number: number) => findOwn(customer, (order) => order.number === number),

    /** Every shopper's lines, oldest first. For the staff and the shop's own rules, never for a shopper's request. */
    allLines: () => book.all.flatMap((order) => order.lines.map((line) => ({ order, line }))),
  };
}

export type Orders = ReturnType<typeof createOrders>;

/** The line of an order that `orders.ownedBy` returned. */
export function lineOf({ lines }: Order, lineId: number) {
  const line = lines.find(({ id }) => id === lineId);
  if (!line) throw new Refusal('This item is not part of the order', 404);
  return line;
}
