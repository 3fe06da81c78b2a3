import { day, minute } from '#/core/utils/timeUnits';
import type { Catalogue } from './catalogue';
import type { Clock } from './clock';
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
import type { Shipping } from './shipping';

type Parts = {
  clock: Clock;
  shop: Shop;
  catalogue: Catalogue;
  customers: Customers;
  stock: ReturnType<typeof createInventory>;
  shipping: Shipping;
  orders: Orders;
  refunds: Refunds;
};

/** `photos` are upload names that the caller has checked to be the shopper's own. */
export type ComplaintRequest = { reasonId: number; subReasonId?: number; photos?: string[] };

const returnDays = { member: 30, other: 15 };
const replacementDays = 4;
/** Reasons for which the same size again would be a slip of the finger. */
const aboutSize = [1, 5];
/** Goods that cannot come back. */
export const staysWithShopper = ({ shopify_product_type: type, title }: Product) =>
  /innerwear|boxer|sock|perfume/i.test(`${type} ${title}`);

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

  const cancellableUntil = ({ createdAt }: Order) =>
    createdAt + shop.profile.order_cancel_window_mins * minute;

  function objectionToCancel(order: Order) {
    const { isQuick, lines, arrival, cancelReason } = order;
    if (cancelReason) return 'This order is already cancelled.';
    // One that lies unpacked beyond its promised time can always be cancelled.
    const isLate = clock.now() > arrival.at;
    if (isQuick && !isLate) return 'A QUICK order cannot be cancelled.';
    if (lines.some((line) => line.isFinal || line.replaces)) return 'This order cannot be cancelled.';
    const isBeingPacked = clock.now() >= cancellableUntil(order) && !isLate;
    if (isBeingPacked || lines.some((line) => statusOf(line) !== 'placed'))
      return 'This order is already being packed. You can refuse the parcel when it comes.';
  }

  function objectionToSendingBack(order: Order, line: OrderLine) {
    const until = returnableUntil(order, line);
    if (!until) return 'This item has not been delivered.';
    if (statusOf(line) !== 'delivered')
      return 'A return or exchange of this item has already been requested.';
    const product = catalogue.byId(line.productId);
    const stays = !product || product.hidden || staysWithShopper(product);
    if (stays || paidLineOf(order, line).line.isFinal) return 'This item cannot be returned or exchanged.';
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

  function refundLine(order: Order, line: OrderLine) {
    const paid = paidLineOf(order, line);
    refunds.issue(paid.order, [paid.line], paidFor(paid.line));
    if (paid.line !== line) orders.move(paid.order, [paid.line], 'refunded');
  }

  return {
    returnableUntil,
    cancellableUntil,
    objectionToCancel,
    objectionToReturn,
    objectionToExchange,
    /** What a return of the line would give back. */
    refundFor: (order: Order, line: OrderLine) => paidFor(paidLineOf(order, line).line),

    cancel(order: Order) {
      if (order.cancelReason) return;
      refuse(objectionToCancel(order));
      order.cancelReason = 'customer';
      for (const { variantId, sources } of order.lines) stock.restock(variantId, sources);
      refunds.issue(order, order.lines, order.total);
      orders.move(order, order.lines, 'cancelled');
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
      if (last.order.lines.every((each) => statusOf(each) === 'cancelled')) last.order.cancelReason = 'staff';
    },
  };
}
