import axios from 'axios';
import { day } from '#/core/utils/timeUnits';
import { testBackend } from '../testing';
import { type Order, statusOf } from '../world/orders';
import { addPastOrder, lineFor } from '../world/pastOrders';

const backend = testBackend();
const photo = { content: Buffer.from('photo'), kind: 'image', type: 'image/jpeg', extension: 'jpg' } as const;

const call = (token: string, path: string, data?: object) =>
  axios(backend.url + path, {
    method: data ? 'POST' : 'GET',
    data,
    headers: { authorization: token && `Bearer ${token}` },
    validateStatus: () => true,
  });

let phone = 9_811_800_000;
function shopperWith(status: 'placed' | 'delivered') {
  const { world } = backend;
  const shopper = world.signIn(String(phone++));
  const shirt = world.catalogue.list().filter((each) => each.shopify_product_type === 'Shirts')[0];
  return { ...shopper, order: addPastOrder(world, shopper.customer, { lines: [lineFor(shirt)], status }) };
}

const returnOf = ({ id, lines }: Order, item: object = { reason_id: 6 }) => ({
  order_id: String(id),
  items: { [lines[0].id]: item },
  type: 'RETURN',
});
const requests = '/admin/v2/post_orders_requests';

test.each<[string, 'placed' | 'delivered', (order: Order) => [string, object?]]>([
  ['status', 'placed', ({ id, lines }) => [`/newer/v5/order_status?order_id=${id}&sku=${lines[0].sku}`]],
  ['transactions', 'placed', ({ id }) => [`/main/orders/transactions?order_id=${id}`]],
  [
    'eligibility',
    'delivered',
    ({ id, lines }) => ['/newer/v2/order/line-item/eligibility', { id, items: lines }],
  ],
  ['cancellation', 'placed', ({ id }) => ['/main/checkout/cancel-order/v4', { order_id: id }]],
  ['return', 'delivered', (order) => [requests, returnOf(order)]],
])('the %s of an order is for its owner alone', async (_, status, requestFor) => {
  const { order, token } = shopperWith(status);
  const request = requestFor(order);
  expect((await call('', ...request)).status).toBe(401);
  expect((await call(shopperWith(status).token, ...request)).status).toBe(404);
  expect(statusOf(order.lines[0])).toBe(status);
  expect((await call(token, ...request)).status).toBe(200);
});

test("a return cannot name another shopper's line or photo", async () => {
  const [own, other] = [shopperWith('delivered'), shopperWith('delivered')];
  const withLine = { ...returnOf(other.order), order_id: own.order.id };
  expect((await call(own.token, requests, withLine)).status).toBe(404);

  const withPhotoOf = ({ customer }: typeof own) =>
    returnOf(own.order, {
      reason_id: 3,
      user_uploaded_images: [backend.world.uploads.save(customer, photo)],
    });
  expect((await call(own.token, requests, withPhotoOf(other))).status).toBe(400);
  expect((await call(own.token, requests, withPhotoOf(own))).status).toBe(200);
  expect(statusOf(other.order.lines[0])).toBe('delivered');
});

test("the lists hold only the token's orders and bills", async () => {
  const { order, token } = shopperWith('placed');
  const regular = backend.world.signIn('9000000001');
  const query = `user_id=${regular.customer.id}`;
  const { data } = await call(token, `/main/orders/customer/orders-list/v2?${query}`);
  expect(data.orders).toMatchObject([{ id: order.id }]);

  const bills = async (as: string) =>
    (await call(as, `/main/orders/customer/store-orders-list?page=1&${query}`)).data.data.orders;
  expect(await bills(token)).toEqual([]);
  expect(await bills(regular.token)).toHaveLength(10);
});

test("a chat reminder goes once, to the account's own number, when the chat opens", async () => {
  const { customer, token } = shopperWith('placed');
  const reminder = { notificationType: 'live_chat_reminder', channels: { sms: { recipient: '9999999999' } } };
  const exists = async () =>
    (await call(token, '/notifications/notifications/live-chat-reminder/check')).data.data.exists;
  const recipients = () =>
    backend.world.messages().flatMap(({ to, text }) => (text.includes('live chat') ? [to] : []));

  for (const _ of [1, 2]) await call(token, '/notifications/user/notifications/send', reminder);
  expect([await exists(), recipients()]).toEqual([true, []]);
  backend.world.clock.pass(day);
  expect([await exists(), recipients()]).toEqual([false, [customer.phone]]);
});
