import { apiEndPoints, send } from '#/net';
import { isRecord, orDefault, recordsOf, required, withDefaults } from '#/net/shape';
import type { OrderSummary, StoreOrdersPage } from './orderTypes';

const noAddress = { first_name: '', address1: '', address2: '', city: '', province: '', phone: '' };

const readOrder = (order: OrderSummary): OrderSummary => ({
  ...order,
  tags: Array.isArray(order.tags) ? order.tags : orDefault(order.tags, ''),
  shipping_address: isRecord(order.shipping_address)
    ? withDefaults(order.shipping_address, noAddress)
    : undefined,
  shipping_lines: recordsOf(order.shipping_lines),
  line_items: recordsOf(order.line_items).map((line) =>
    withDefaults(line, { name: '', variant_title: '', sku: '', quantity: 1 }),
  ),
});

export async function getOrders(jwtToken: string) {
  const body = await send<{ orders: OrderSummary[] }>({
    method: 'GET',
    url: apiEndPoints.customerOrder,
    jwtToken,
  });
  return recordsOf(required(body, 'orders').orders).map(readOrder);
}

export async function getStoreOrders(page: number, jwtToken: string): Promise<StoreOrdersPage> {
  const url = `${apiEndPoints.customerStoreOrder}?page=${page}`;
  const { data } = required(await send<{ data: StoreOrdersPage }>({ method: 'GET', url, jwtToken }), 'data');
  const defaults = {
    store_name: '',
    transaction_date: '',
    shopify_product_ids: [],
    product_price_mapping: {},
  };
  return {
    orders: recordsOf(data.orders).map((bill) => withDefaults(bill, defaults)),
    pagination: withDefaults(data.pagination, { has_next: false }),
  };
}
