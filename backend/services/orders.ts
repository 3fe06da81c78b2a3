import { z } from 'zod';
import type {
  OrderLineStatus,
  OrderSummary,
  StoreBill,
  StoreOrdersPage,
  Transaction,
} from '#/features/orders/orderTypes';
import type { App } from '../app';
import { originOf } from '../origin';
import type { World } from '../world';
import type { Customer } from '../world/customers';
import { isoTime, longDate } from '../world/dates';
import { distance } from '../world/distance';
import { sum, toRupees } from '../world/money';
import type { Order } from '../world/orders';
import { Refusal } from '../world/refusal';
import { promisedBy } from '../world/shipping';
import type { Bill } from '../world/storeBills';
import { lineStatusOf } from './orderStatus';
import { id, paged, paging, text } from './schemas';
import { signedIn } from './signedIn';

const billsPerPage = 10;

const rupeeText = (paise: number) => toRupees(paise).toFixed(2);
const totalOf = (lines: Bill['lines']) => sum(lines.map(({ price, quantity }) => price * quantity));

function summaryOf(customer: Customer, order: Order): OrderSummary {
  const { name, address1, address2, city, province, phone } = order.address;
  return {
    id: order.id,
    order_number: order.number,
    created_at: isoTime(order.createdAt),
    promised_by: isoTime(promisedBy(order)),
    tags: order.isQuick ? 'Quick Com' : order.isGig ? 'Gig' : '',
    cancel_reason: order.cancelReason,
    billing_address: { first_name: customer.name.split(' ')[0], phone: customer.phone },
    shipping_address: { first_name: name, address1, address2, city, province, phone },
    line_items: order.lines.map((line) => ({
      id: line.id,
      product_id: line.productId,
      variant_id: line.variantId,
      quantity: line.quantity,
      sku: line.sku,
      name: line.title,
      variant_title: `${line.size ?? 'One size'} / ${line.color}`,
      price: rupeeText(line.price),
    })),
    total_line_items_price: rupeeText(totalOf(order.lines)),
    total_discounts: rupeeText(sum(order.lines.map(({ discount }) => discount))),
    total_price: rupeeText(order.total),
    shipping_lines: [
      { title: order.isQuick ? 'Quick Delivery' : 'Standard Delivery', price: rupeeText(order.shippingFee) },
    ],
  };
}

/** The shopper's orders, store bills, line statuses and payments. */
export function orders(app: App, world: World) {
  const { stores } = world.shop;

  const billOf = ({ number, storeId, lines, at }: Bill): StoreBill => ({
    bill_no: number,
    store_name: stores.find((store) => store.id === storeId)?.name ?? 'Quelto store',
    shopify_product_ids: lines.map(({ productId }) => productId),
    product_price_mapping: Object.fromEntries(lines.map((line) => [line.productId, toRupees(line.price)])),
    total_amount_paid: toRupees(totalOf(lines)),
    transaction_date: longDate(at),
  });

  /** Riders have no real position: the map shows one halfway between the nearest store and the door. */
  function riderMapPath({ address: { lat, long: lon } }: Order) {
    if (!lat || !lon) return undefined;
    const [store] = [...stores].sort((a, b) => distance(a, { lat, lon }) - distance(b, { lat, lon }));
    return `/map?lat=${((lat + store.lat) / 2).toFixed(4)}&lon=${((lon + store.lon) / 2).toFixed(4)}&dot=true`;
  }

  app.get('/main/orders/customer/orders-list/v2', (request): { orders: OrderSummary[] } => {
    const customer = signedIn(world, request);
    const newestFirst = world.orders.of(customer.id).sort((a, b) => b.createdAt - a.createdAt || b.id - a.id);
    return { orders: newestFirst.map((order) => summaryOf(customer, order)) };
  });

  app.get(
    '/main/orders/customer/store-orders-list',
    { schema: { querystring: z.object({ page: paging.page }) } },
    (request): { data: StoreOrdersPage } => {
      const bills = world.storeBills.of(signedIn(world, request));
      const has_next = bills.length > (request.query.page || 1) * billsPerPage;
      return {
        data: { orders: paged(bills, request.query, billsPerPage).map(billOf), pagination: { has_next } },
      };
    },
  );

  app.get(
    '/newer/v5/order_status',
    { schema: { querystring: z.object({ order_id: id, sku: text }) } },
    (request): OrderLineStatus => {
      const order = world.orders.ownedBy(signedIn(world, request), request.query.order_id);
      const line = order.lines.find(({ sku }) => sku === request.query.sku);
      if (!line) throw new Refusal('This item is not part of the order', 404);
      const status = lineStatusOf(world, order, line);
      const path = status.rider_details && riderMapPath(order);
      return { ...status, live_tracking_link: path && `${originOf(request)}${path}` };
    },
  );

  app.get(
    '/main/orders/transactions',
    { schema: { querystring: z.object({ order_id: id }) } },
    (request): { transactions: Transaction[] } => {
      const { transactions } = world.orders.ownedBy(signedIn(world, request), request.query.order_id);
      return {
        transactions: transactions.map(({ gateway, kind, amount, at }) => ({
          gateway,
          kind,
          amount: rupeeText(amount),
          created_at: isoTime(at),
        })),
      };
    },
  );
}
