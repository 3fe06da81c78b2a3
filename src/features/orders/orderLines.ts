import { roundOff } from '#/core/utils/prices';
import { minute } from '#/core/utils/timeUnits';
import type { OrderLineRow, OrderLineStatus, OrderSummary, StatusQuery, Transaction } from './orderTypes';

export const isQuickOrder = ({ tags }: Pick<OrderSummary, 'tags'>) => tags.includes('Quick Com');

export const statusQueryOf = (row: OrderLineRow): StatusQuery => ({
  order_id: row.id,
  order_number: row.order_number,
  sku: row.line_items.sku,
  isQuickCom: isQuickOrder(row),
});

/** The short status for display: some arrive as codes, such as "IN_TRANSIT". */
export const statusLabelOf = (status: OrderLineStatus | null | undefined) =>
  status?.order_short_status.replace(/_/g, ' ') || undefined;

/** The rider of a quick delivery, while they are on the way. */
export function riderOf(status: OrderLineStatus | null | undefined, isQuickProduct: boolean) {
  const isOnTheWay = ['IN_TRANSIT', 'OUT_FOR_DELIVERY'].includes(status?.order_short_status ?? '');
  return isQuickProduct && isOnTheWay ? status?.rider_details : undefined;
}

export const isWithinCancelWindow = (order: OrderSummary, windowMinutes: number, now = Date.now()) =>
  (now - Date.parse(order.created_at)) / minute < (windowMinutes || 60);

export const isLate = ({ promised_by = '' }: OrderSummary, now = Date.now()) => now > Date.parse(promised_by);

const amountOf = (value: unknown) => Number(value) || 0;

const paidWith = (transactions: Transaction[], source: string) =>
  amountOf(transactions.find(({ gateway, kind }) => gateway === source && kind === 'sale')?.amount);

export function orderPriceOf(order: OrderSummary, transactions: Transaction[]) {
  const walletDiscount = paidWith(transactions, 'wallet');
  const loyaltyDiscount = paidWith(transactions, 'coins');
  return {
    bagTotal: amountOf(order.total_line_items_price),
    productDiscount: 0,
    couponDiscount: amountOf(order.total_discounts),
    walletDiscount,
    loyaltyDiscount,
    grandTotal: amountOf(roundOff(Number(order.total_price) - walletDiscount - loyaltyDiscount)),
  };
}

export function feesOf({ shipping_lines: [first] }: OrderSummary) {
  const fee = amountOf(first?.price);
  return first?.title === 'Cash on Delivery' ? { CODCharges: fee } : { deliveryFee: fee };
}
