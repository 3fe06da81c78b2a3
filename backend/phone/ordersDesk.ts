import type { World } from '../world';
import { isAtTheDoor, nextSteps } from '../world/afterSales';
import { type LineStatus, statusOf } from '../world/orders';
import type { Desk, Row } from './desks';

const labels: Record<LineStatus, string> = {
  placed: 'Placed',
  packed: 'Packed',
  shipped: 'Shipped',
  out_for_delivery: 'Out for delivery',
  delivered: 'Delivered',
  cancelled: 'Cancelled',
  return_requested: 'Return requested',
  picked_up: 'Picked up',
  refunded: 'Refunded',
  exchange_requested: 'Exchange requested',
  exchanged: 'Picked up',
};

function noticeRow({ delayNotice }: World): Row {
  const set = (message: string) => Object.assign(delayNotice, { message });
  return {
    id: 'notice',
    heading: 'Delay notice',
    detail: delayNotice.message || 'None. The app asks for it once after each start.',
    moves: [
      delayNotice.message
        ? { label: 'Remove', run: () => set('') }
        : { label: 'Show', asks: 'Notice', run: set },
    ],
  };
}

export const ordersDesk: Desk = {
  title: 'Orders',
  rows: (world) => [
    ...world.orders
      .allLines()
      .filter(({ line }) => nextSteps(line).length)
      .reverse()
      .map(({ order, line }) => ({
        id: String(line.id),
        heading: `${order.number}: ${[line.title, line.size].filter(Boolean).join(', ')}`,
        detail: [order.address.name, labels[statusOf(line)], line.complaint?.reason]
          .filter(Boolean)
          .join(' · '),
        moves: [
          ...nextSteps(line).map((status) => ({
            label: labels[status],
            run: () => world.afterSales.advance(order, line, status),
          })),
          ...(isAtTheDoor(order)
            ? [{ label: 'Refused', run: () => world.afterSales.receiveRefused(order) }]
            : []),
        ],
      })),
    noticeRow(world),
  ],
};
