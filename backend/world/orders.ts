import type { PaymentGateway } from '#/features/checkout/types';
import type { Address } from './customers';
import type { Allocation } from './inventory';
import type { Saved } from './storage';

// All amounts are paise.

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
};

/** "cod" is still to be paid; every other transaction has happened. */
export type Transaction = { gateway: PaymentGateway; kind: 'sale' | 'refund'; amount: number; at: number };

/** Quick delivery: minutes from the order, or the next opening. Standard delivery: the last day. */
export type Arrival = { at: number; minutes?: number };

export type Order = {
  id: number;
  /** What the shopper is shown. */
  number: number;
  customerId: number;
  /** Shared by the quick and the standard order of one payment. */
  paymentOrderId: string;
  createdAt: number;
  isQuick: boolean;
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
  lines: Omit<OrderLine, 'id'>[];
};

export function createOrders(saved: Saved) {
  const book = saved('orders', { lastOrder: 0, lastLine: 0, all: [] as Order[] });

  return {
    add(order: NewOrder) {
      book.lastOrder += 1;
      const added: Order = {
        ...order,
        id: 5_200_000_000 + book.lastOrder,
        number: 410_000 + book.lastOrder,
        lines: order.lines.map((line) => ({ ...line, id: 13_000_000_000 + ++book.lastLine })),
        cancelReason: null,
      };
      book.all.push(added);
      return added;
    },
    /** Oldest first. There is no lookup without the owner. */
    of: (customerId: number) => book.all.filter((order) => order.customerId === customerId),
  };
}

export type Orders = ReturnType<typeof createOrders>;
