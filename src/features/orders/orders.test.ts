import { minute } from '#/core/utils/timeUnits';
import { feesOf, isWithinCancelWindow, orderPriceOf } from './orderLines';
import { filterOrdersByDate } from './ordersSlice';
import type { OrderSummary, Reason } from './orderTypes';
import { buildReturnRequest, reasonsFor } from './returnRequest';
import { isWithinBusinessHours } from './useContactSupport';

const order = (fields: Partial<OrderSummary>) => fields as OrderSummary;
const reason = (fields: Partial<Reason>) =>
  ({ reason_id: 7, status: 'active', position: 0, allow_in_return: true, ...fields }) as Reason;

test.each([
  ['2024-01-01T00:00:00Z', 1],
  ['2023-12-31T23:59:59Z', 0],
  ['2024-01-01T04:00:00+05:30', 0],
  ['soon', 0],
])('an order of %s is listed %i times', (created_at, count) => {
  expect(filterOrdersByDate([order({ created_at })])).toHaveLength(count);
});

test.each([
  [29.9, 30, true],
  [30, 30, false],
  [59, 0, true],
  [60, 0, false],
])('after %d minutes of a window of %d, cancelling is offered: %s', (age, window, isOffered) => {
  const created_at = '2025-03-05T10:00:00Z';
  expect(isWithinCancelWindow(order({ created_at }), window, Date.parse(created_at) + age * minute)).toBe(
    isOffered,
  );
});

test.each([
  [8, 59, false],
  [9, 0, true],
  [20, 59, true],
  [21, 0, false],
])('support at %i:%i is open: %s', (hours, minutes, isOpen) => {
  expect(isWithinBusinessHours(new Date(2025, 2, 5, hours, minutes))).toBe(isOpen);
});

test('the grand total leaves out wallet and coin payments, but not their refunds', () => {
  const paid = order({
    total_line_items_price: '2000.00',
    total_discounts: '199.90',
    total_price: '1849.10',
  });
  const transactions = [
    ['wallet', 'refund', '50'],
    ['wallet', 'sale', '300.20'],
    ['coins', 'sale', '100'],
  ].map(([gateway, kind, amount]) => ({ gateway, kind, amount, created_at: '' }));
  expect(orderPriceOf(paid, transactions)).toMatchObject({ walletDiscount: 300.2, grandTotal: 1448.9 });
  expect(orderPriceOf(order({}), []).grandTotal).toBe(0);
});

test.each([
  ['Cash on Delivery', { CODCharges: 49 }],
  ['Quick Delivery', { deliveryFee: 49 }],
])('the shipping line "%s" gets its own row', (title, fees) => {
  expect(feesOf(order({ shipping_lines: [{ title, price: '49.00' }] }))).toEqual(fees);
});

test('a sheet lists its active reasons by position', () => {
  const reasons = [
    reason({ name: 'second', position: 2 }),
    reason({ name: 'retired', status: 'inactive' }),
    reason({ name: 'exchange only', allow_in_return: false, allow_in_exchange: true }),
    reason({ name: 'first' }),
  ];
  expect(reasonsFor('return', reasons).map(({ name }) => name)).toEqual(['first', 'second']);
});

test("requests have the API's shape", () => {
  const line = { orderId: '1', lineItemId: 2, productId: 3, quantity: 2 };
  const torn = reason({ name: 'Torn' });
  const item = { reason: 'Torn', sub_reason: 'Torn', reason_id: 7, quantity: 2 };
  expect(buildReturnRequest(line, { reason: torn })).toStrictEqual({
    order_id: '1',
    items: { 2: item },
    type: 'RETURN',
  });

  const choice = { reason: torn, subReason: { sub_reason_id: 8, name: 'Seam' }, variantId: 44 };
  expect(buildReturnRequest(line, choice, 'http://photo')).toStrictEqual({
    order_id: '1',
    items: { 2: { ...item, sub_reason: 'Seam', sub_reason_id: 8, user_uploaded_images: ['http://photo'] } },
    exchange_item_details: [{ product_id: 3, variant_id: 44, quantity: 2, sku: '44' }],
    type: 'EXCHANGE',
  });
});
