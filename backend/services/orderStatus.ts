import type { OrderLineStatus, TrackingRow } from '#/features/orders/orderTypes';
import type { World } from '../world';
import { longDate, longTime } from '../world/dates';
import { inRupees } from '../world/money';
import {
  deliverySteps,
  type LineStatus,
  type Order,
  type OrderLine,
  reachedAt,
  statusOf,
} from '../world/orders';
import { promisedBy } from '../world/shipping';

const wording: Record<LineStatus, { short: string; step: string }> = {
  placed: { short: 'ORDER PLACED', step: 'Order Placed' },
  packed: { short: 'PACKED', step: 'Packed' },
  shipped: { short: 'SHIPPED', step: 'Shipped' },
  out_for_delivery: { short: 'OUT FOR DELIVERY', step: 'Out for Delivery' },
  delivered: { short: 'DELIVERED', step: 'Delivered' },
  cancelled: { short: 'ORDER CANCELLED', step: 'Order Cancelled' },
  return_requested: { short: 'RETURN REQUESTED', step: 'Return Requested' },
  picked_up: { short: 'RETURN PICKED UP', step: 'Pickup Complete' },
  refunded: { short: 'REFUNDED', step: 'Refunded' },
  exchange_requested: { short: 'EXCHANGE REQUESTED', step: 'Exchange Requested' },
  exchanged: { short: 'EXCHANGED', step: 'Pickup Complete' },
};

/** The app offers the rider's number only with these short statuses. */
const withRider: Partial<Record<LineStatus, string>> = {
  shipped: 'IN_TRANSIT',
  out_for_delivery: 'OUT_FOR_DELIVERY',
};

/** What can lie between a delivery and its refund, in order. */
const backToShop: LineStatus[] = [
  'delivered',
  'return_requested',
  'exchange_requested',
  'picked_up',
  'exchanged',
  'refunded',
];

const riders = ['Manoj', 'Imran', 'Suresh', 'Deepak'];

/** The steps that a line has taken and those still ahead of it. */
function stepsOf(line: OrderLine): readonly LineStatus[] {
  if (reachedAt(line, 'cancelled')) return ['placed', 'cancelled'];
  if (reachedAt(line, 'refunded')) return backToShop.filter((status) => reachedAt(line, status));
  if (reachedAt(line, 'exchange_requested')) return ['delivered', 'exchange_requested', 'exchanged'];
  if (reachedAt(line, 'return_requested')) return ['delivered', 'return_requested', 'picked_up', 'refunded'];
  return deliverySteps;
}

const arrivalOf = ({ isQuick, arrival }: Order) => (isQuick ? longTime : longDate)(arrival.at);

function trackingOf(order: Order, line: OrderLine): TrackingRow[] {
  return stepsOf(line).map((status) => {
    const at = reachedAt(line, status);
    const state = wording[status].step;
    if (at) return { state, status: 'Completed', timestamp: longTime(at) };
    if (status === 'delivered') return { state, status: 'Expected', timestamp: arrivalOf(order) };
    return { state, status: 'Pending' };
  });
}

function longStatusOf(
  { afterSales, catalogue, clock, refunds, customers }: World,
  order: Order,
  line: OrderLine,
) {
  const status = statusOf(line);
  const date = longDate(reachedAt(line, status) ?? order.createdAt);
  const arrival =
    promisedBy(order) < clock.now()
      ? 'It is taking longer than planned.'
      : `Arriving by ${arrivalOf(order)}.`;
  const wantedSize = line.exchange && catalogue.byVariant(line.exchange.variantId)?.variant.size;
  const customer = customers.byId(order.customerId);
  const refund =
    customer && refunds.of(customer).find(({ lineIds }) => lineIds.includes(line.replaces ?? line.id));
  // A replacement's money comes back under the order that was paid.
  const place = refund && line.replaces ? ` The refund is under order ${refund.orderNumber}.` : '';
  const refundLink = refund ? `${place} [View refund](refunds)` : '';

  switch (status) {
    case 'placed':
      return `${line.replaces ? 'Your replacement is ordered.' : 'We have your order.'} ${arrival}`;
    case 'packed':
      return `Packed and ready to leave. ${arrival}`;
    case 'shipped':
      return `On its way. ${arrival}`;
    case 'out_for_delivery':
      if (order.isQuick) return `The rider is nearly there. ${arrival}`;
      return `With the courier. ${date === longDate(clock.now()) ? 'Arriving today.' : arrival}`;
    case 'delivered':
      return `Delivered on ${date}.`;
    case 'cancelled':
      return `Cancelled on ${date}.${refundLink}`;
    case 'return_requested':
      return 'We will pick it up. Please keep the tags on.';
    case 'picked_up':
      return `Picked up on ${date}. We refund ${inRupees(afterSales.refundFor(order, line))} once it is checked.`;
    case 'refunded':
      return `${refund && !place ? `${inRupees(refund.amount)} refunded` : 'Returned'} on ${date}.${refundLink}`;
    case 'exchange_requested':
      return `We will pick it up, then send size ${wantedSize}.`;
    case 'exchanged':
      return `Picked up on ${date}. Size ${wantedSize} comes as a new order.`;
  }
}

/** A line's history in the shopper's words, for the app and the web site. */
export function lineStatusOf(world: World, order: Order, line: OrderLine): OrderLineStatus {
  const status = statusOf(line);
  const riderStatus = order.isQuick ? withRider[status] : undefined;
  const rider = order.number % riders.length;
  return {
    order_short_status: riderStatus ?? wording[status].short,
    order_long_status: longStatusOf(world, order, line),
    order_tracking: trackingOf(order, line),
    exchange_order_details: { exchange_item_id: line.exchange?.lineId },
    rider_details: riderStatus ? { name: riders[rider], phoneNumber: `555000020${rider}` } : undefined,
    is_rvp: !!line.complaint,
  };
}
