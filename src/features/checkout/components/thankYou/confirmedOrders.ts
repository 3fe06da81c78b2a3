import { isRecord } from '#/net/shape';
import type { OrderConfirmation, OrderGroup } from '../../types';

export type ConfirmedOrder = {
  type: 'quick_com' | 'omni';
  orderId: number | string;
  /** The products that ship. */
  productIds: number[];
  outOfStockIds: number[];
  /** Minutes, a date-time string or a display string. */
  estimate: number | string;
  /** False when the response named no products for it, as opposed to none that ship. */
  hasProductMap: boolean;
};

function productMapOf({ product_details: details }: OrderGroup, orderId: number | string) {
  if (!isRecord(details)) return undefined;
  const own = details[orderId];
  if (isRecord(own)) return own;
  return Object.keys(details).length ? details : undefined;
}

function idsOf(productMap: object | undefined, outOfStock: boolean) {
  return Object.entries(productMap ?? {})
    .filter(([key]) => key.startsWith('out_of_stock_') === outOfStock)
    .map(([, id]) => Number.parseInt(String(id), 10))
    .filter(Number.isInteger);
}

function ordersOf(type: ConfirmedOrder['type'], group?: OrderGroup): ConfirmedOrder[] {
  if (!Array.isArray(group?.orders)) return [];
  return group.orders.map((orderId) => {
    const productMap = productMapOf(group, orderId);
    const edd: unknown = group.edd;
    const estimate = isRecord(edd) ? edd[orderId] : edd;
    return {
      type,
      orderId,
      productIds: idsOf(productMap, false),
      outOfStockIds: idsOf(productMap, true),
      estimate: typeof estimate === 'number' || typeof estimate === 'string' ? estimate : '',
      hasProductMap: !!productMap,
    };
  });
}

/** Sorts a confirmation's orders, quick ones first, into those that ship and those with a refund. */
export function confirmedOrders(confirmation: OrderConfirmation | null) {
  const orders = [...ordersOf('quick_com', confirmation?.quick_com), ...ordersOf('omni', confirmation?.omni)];
  return {
    shipping: orders.filter((order) => order.productIds.length),
    refunded: orders.filter((order) => order.outOfStockIds.length),
    isAllOutOfStock:
      orders.length > 0 && orders.every((order) => order.hasProductMap && !order.productIds.length),
  };
}
