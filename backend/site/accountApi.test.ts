import axios from 'axios';
import { testBackend } from '../testing';
import { longDate, longTime } from '../world/dates';
import { inRupees } from '../world/money';
import { addPastOrder, lineFor } from '../world/pastOrders';

const backend = testBackend();

const call = (path: string, token = '', data?: object) =>
  axios({
    method: data ? 'POST' : 'GET',
    url: `${backend.url}${path}`,
    data,
    headers: token ? { authorization: `Bearer ${token}` } : {},
    validateStatus: null,
  });

test('amounts and dates look like the app, on the Indian calendar', () => {
  expect([129_900, 1250, -20_000].map(inRupees)).toEqual(['₹1299', '₹12.50', '− ₹200']);
  const lateEvening = Date.parse('2026-12-28T19:31:00Z');
  expect([longDate, longTime].map((format) => format(lateEvening))).toEqual([
    'December 29, 2026',
    'December 29, 2026, 1:01 AM',
  ]);
});

test("another shopper's order, bill and refund cannot be read by changing an id", async () => {
  const { world } = backend;
  const owner = world.signIn('9000000001');
  const stranger = world.signIn('9811700001');
  const [order] = world.orders.of(owner.customer.id);
  const own = addPastOrder(world, stranger.customer, { lines: [lineFor(world.catalogue.list()[0])] });
  const line = order.lines[0].id;

  for (const path of [
    `/site/api/orders/${order.id}/${line}`,
    `/site/api/invoice?bill_no=${order.number}`,
    `/site/api/invoice?bill_no=${world.storeBills.of(owner.customer)[0].number}`,
  ]) {
    const responses = await Promise.all([owner.token, stranger.token, ''].map((token) => call(path, token)));
    expect([path, ...responses.map(({ status }) => status)]).toEqual([path, 200, 404, 401]);
  }
  expect((await call(`/site/api/orders/${own.id}/${line}`, stranger.token)).status).toBe(404);

  const asOwner = `?user_id=${owner.customer.id}&customer_id=${owner.customer.id}`;
  const listed = async (path: string) => (await call(path + asOwner, stranger.token)).data;
  expect((await listed('/site/api/orders')).orders).toMatchObject([{ id: own.id }]);
  expect((await listed('/site/api/bills')).bills).toEqual([]);
  expect((await listed('/site/api/refunds')).refunds).toEqual([]);
  expect((await listed('/admin/v2/refunds')).refunds).toEqual([]);
});

test('a payout link pays the cash once, keeps gift-card money and shows no account number', async () => {
  const { customer, token } = backend.world.signIn('9811700002');
  backend.world.wallets.credit(customer, 49_950, 'Refund');
  backend.world.wallets.credit(customer, 100_000, 'Gift card', 'giftCard');
  const createLink = () => call('/admin/v1/wallet/customer/create-payout-link', token, {});
  const path = `/site/api/payouts/${(await createLink()).data.data.short_url.split('/').pop()}`;
  const claim = (to: object, url = path) => call(url, '', { amount: 499.5, to });
  const bank = { method: 'bank', holder: 'Arjun', account: '123456789012', ifsc: 'ABCD0123456' };

  expect((await claim({ ...bank, ifsc: 'none' })).status).toBe(400);
  expect((await claim(bank, `${path}0`)).status).toBe(404);
  const paid = { amount: '₹499.50', destination: 'the account ending in 9012' };
  expect((await claim(bank)).data).toEqual(paid);

  expect((await createLink()).data).toEqual({ message: 'There is no wallet money to transfer.' });
  backend.world.wallets.credit(customer, 1000, 'Refund');
  expect((await claim({ method: 'upi', vpa: 'thief@bank' })).data).toEqual(paid);
  expect((await call('/admin/v2/refunds', token)).data.wallet).toEqual({
    cashBalance: '10.00',
    giftCardBalance: '1000.00',
  });
});
