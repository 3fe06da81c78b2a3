import { day, minute } from '#/core/utils/timeUnits';
import type { Catalogue } from './catalogue';
import type { Clock } from './clock';
import type { Coins } from './coins';
import type { Customers } from './customers';
import { endOfDay } from './dates';
import type { Shop } from './goods';
import type { createInventory } from './inventory';
import {
  deliverySteps,
  describeLine,
  type LineStatus,
  type Order,
  type OrderLine,
  type Orders,
  paidFor,
  reachedAt,
  statusOf,
} from './orders';
import type { Product } from './products';
import type { Refunds } from './refunds';
import { Refusal } from './refusal';
import { returnReasons } from './returnReasons';
import { promisedBy, type Shipping } from './shipping';

type Parts = {
  clock: Clock;
  shop: Shop;
  catalogue: Catalogue;
  customers: Customers;
  stock: ReturnType<typeof createInventory>;
  shipping: Shipping;
  orders: Orders;
  coins: Coins;
  refunds: Refunds;
};

/** `photos` are upload names that the caller has checked to be the shopper's own. */
export type ComplaintRequest = { reasonId: number; subReasonId?: number; photos?: string[] };

const returnDays = { member: 30, other: 15 };
const replacementDays = 4;
/** "It does not fit" and "I ordered the wrong size". */
const aboutSize = [1, 5];

/** Whether a product can come back at all. */
export const isReturnable = ({ hidden, shopify_product_type: type, title }: Product) =>
  !hidden && !/innerwear|boxer|sock|perfume/i.test(`${type} ${title}`);

function complaintOf(
  { reasonId, subReasonId, photos = [] }: ComplaintRequest,
  use: 'forReturn' | 'forExchange',
) {
  const reason = returnReasons.find((each) => each.id === reasonId && each[use]);
  if (!reason) throw new Refusal('Please choose a reason.');
  const subReason = reason.subReasons.find(({ id }) => id === subReasonId);
  if (reason.subReasons.length && !subReason) throw new Refusal('Please tell us more in detail.');
  if (reason.needsPhoto && !photos.length) throw new Refusal('Please add a photo of the item.');
  return { reason: reason.name, subReason: subReason?.name, photos };
}

/** The statuses that the staff can move a line to. Delivery steps may be skipped. */
export function nextSteps(line: OrderLine): LineStatus[] {
  const status = statusOf(line);
  if (status === 'return_requested') return ['picked_up'];
  if (status === 'picked_up') return ['refunded'];
  if (status === 'exchange_requested') return ['exchanged'];
  const position = (deliverySteps as readonly LineStatus[]).indexOf(status);
  return position < 0 ? [] : deliverySteps.slice(position + 1);
}

/** An order is one parcel, which is refused as a whole or not at all. */
export const isAtTheDoor = ({ lines }: Order) =>
  lines.some((line) => statusOf(line) === 'out_for_delivery') &&
  !lines.some((line) => reachedAt(line, 'delivered'));

/**
 * What happens to an order after it is placed. A shopper's route gets its `order` from `orders.ownedBy`. Every write
 * is safe to repeat. Pick-up is free, so there is no return fee.
 */
export function createAfterSales({
  clock,
  shop,
  catalogue,
  customers,
  stock,
  shipping,
  orders,
  coins,
  refunds,
}: Parts) {
  /** The line that holds the money: the line itself, or the one that it replaces. */
  const paidLineOf = (order: Order, line: OrderLine) =>
    (line.replaces && orders.allLines().find((each) => each.line.id === line.replaces)) || { order, line };

  /** When return and exchange end; undefined before delivery. */
  function returnableUntil(order: Order, line: OrderLine) {
    const deliveredAt = reachedAt(line, 'delivered');
    const isMember = customers.byId(order.customerId)?.club.isMember;
    return deliveredAt && endOfDay(deliveredAt + returnDays[isMember ? 'member' : 'other'] * day);
  }

  // Each objection is a sentence for the shopper, or undefined when the step is allowed.

  /** When an order that is not late is packed at the latest. */
  const cancellableUntil = ({ createdAt }: Order) =>
    createdAt + shop.profile.order_cancel_window_mins * minute;

  function objectionToCancel(order: Order) {
    const { isQuick, lines, cancelReason } = order;
    if (cancelReason) return 'This order is already cancelled.';
    const isPacked = lines.some((line) => statusOf(line) !== 'placed');
    if (!isPacked && clock.now() > promisedBy(order)) return undefined;
    if (isQuick && !isPacked) return 'A QUICK order can only be cancelled if it is late.';
    if (lines.some((line) => line.isFinal || line.replaces)) return 'This order cannot be cancelled.';
    if (isPacked || clock.now() >= cancellableUntil(order))
      return 'This order is already being packed or on its way. You can refuse the parcel when it comes.';
  }

  function objectionToSendingBack(order: Order, line: OrderLine) {
    const until = returnableUntil(order, line);
    if (!until) return 'This item has not been delivered.';
    if (statusOf(line) !== 'delivered')
      return 'A return or exchange of this item has already been requested.';
    const product = catalogue.byId(line.productId);
    if (!product || !isReturnable(product) || paidLineOf(order, line).line.isFinal)
      return 'This item cannot be returned or exchanged.';
    if (clock.now() > until) return 'The time for returning this item is over.';
  }

  const objectionToReturn = (order: Order, line: OrderLine) =>
    objectionToSendingBack(order, line) ??
    (paidLineOf(order, line).line.price ? undefined : 'A free gift cannot be returned on its own.');

  const objectionToExchange = (order: Order, line: OrderLine) =>
    objectionToSendingBack(order, line) ??
    (line.replaces || !line.size ? 'This item cannot be exchanged.' : undefined);

  function refuse(objection: string | undefined) {
    if (objection) throw new Refusal(objection, 409);
  }

  function orderReplacement(order: Order, line: OrderLine) {
    const wanted = line.exchange && catalogue.byVariant(line.exchange.variantId);
    if (!line.exchange || !wanted) return;
    const { variantId, sources } = line.exchange;
    const described = describeLine(wanted.product, variantId, wanted.variant.size);
    const { lines } = orders.add({
      customerId: order.customerId,
      paymentOrderId: '',
      createdAt: clock.now(),
      isQuick: false,
      arrival: shipping.standardArrival(replacementDays),
      address: { ...order.address },
      lines: [{ ...described, quantity: line.quantity, price: 0, discount: 0, sources, replaces: line.id }],
      couponCode: null,
      shippingFee: 0,
      total: 0,
      transactions: [],
    });
    line.exchange.lineId = lines[0].id;
  }

  /** What comes back for a line. Coins that were collected early stay with the shopper, as a part of it. */
  function refundFor(order: Order, line: OrderLine) {
    const paid = paidLineOf(order, line);
    return Math.max(paidFor(paid.line) - coins.arrivedFor(paid.line.id), 0);
  }

  function refundLine(order: Order, line: OrderLine) {
    const paid = paidLineOf(order, line);
    refunds.issue(paid.order, [paid.line], refundFor(order, line));
    if (paid.line !== line) orders.move(paid.order, [paid.line], 'refunded');
  }

  /** Ends an order that has not reached the shopper. A replacement's money is that of the line that it replaces. */
  function callOff(order: Order, reason: string, refund: number) {
    order.cancelReason = reason;
    for (const line of order.lines) {
      stock.restock(line.variantId, line.sources);
      if (line.replaces) refundLine(order, line);
    }
    refunds.issue(order, order.lines, refund);
    orders.move(order, order.lines, 'cancelled');
  }

  return {
    returnableUntil,
    cancellableUntil,
    objectionToCancel,
    objectionToReturn,
    objectionToExchange,
    refundFor,

    cancel(order: Order) {
      if (order.cancelReason) return;
      refuse(objectionToCancel(order));
      callOff(order, 'customer', order.total);
    },

    /** The shopper has refused the parcel at the door. The fee for quick delivery is not refunded. */
    receiveRefused(order: Order) {
      if (!isAtTheDoor(order)) throw new Refusal('This order has moved on meanwhile.', 409);
      callOff(order, 'refused', order.total - order.shippingFee);
    },

    requestReturn(order: Order, line: OrderLine, request: ComplaintRequest) {
      if (reachedAt(line, 'return_requested')) return;
      refuse(objectionToReturn(order, line));
      line.complaint = complaintOf(request, 'forReturn');
      orders.move(order, [line], 'return_requested');
    },

    /** `variantId` is a size of the same product. */
    requestExchange(order: Order, line: OrderLine, variantId: number, request: ComplaintRequest) {
      if (line.exchange?.variantId === variantId) return;
      refuse(objectionToExchange(order, line));
      if (catalogue.byVariant(variantId)?.product.shopify_product_id !== line.productId)
        throw new Refusal('An item can only be exchanged for another size of itself.');
      const complaint = complaintOf(request, 'forExchange');
      if (variantId === line.variantId && aboutSize.includes(request.reasonId))
        throw new Refusal(`You have size ${line.size}. Please choose another one.`);
      line.exchange = { variantId, sources: stock.take(variantId, line.quantity) };
      line.complaint = complaint;
      orders.move(order, [line], 'exchange_requested');
    },

    /** The staff's move, to one of `nextSteps`. Skipped delivery steps are recorded too. */
    advance(order: Order, line: OrderLine, status: LineStatus) {
      const steps = nextSteps(line);
      if (!steps.includes(status)) throw new Refusal('This item has moved on meanwhile.', 409);
      if (status === 'refunded' || status === 'exchanged') stock.restock(line.variantId, line.sources);
      if (status === 'refunded') refundLine(order, line);
      if (status === 'exchanged') orderReplacement(order, line);
      for (const step of steps.slice(0, steps.indexOf(status) + 1)) orders.move(order, [line], step);
    },

    /**
     * Refunds a line that the staff have back without a return, such as a creator's sample. Safe to repeat. Ends a return
     * that is under way, and an exchange: a replacement that has not arrived is called off.
     */
    takeBack(order: Order, line: OrderLine) {
      const { exchange } = line;
      const replacement = orders.allLines().find((each) => each.line.id === exchange?.lineId);
      const last = replacement ?? { order, line };
      const status = reachedAt(last.line, 'delivered') ? 'refunded' : 'cancelled';
      if (statusOf(last.line) === status) return;
      if (exchange && !replacement) stock.restock(exchange.variantId, exchange.sources);
      stock.restock(last.line.variantId, last.line.sources);
      refundLine(last.order, last.line);
      orders.move(last.order, [last.line], status);
    },
  };
}
