import axios from 'axios';
import { day, hour, minute } from '#/core/utils/timeUnits';
import { giftCardOrder } from '#/features/giftCards/giftCardOrder';
import { giftCardStyles } from '#/features/giftCards/giftCardTables';
import type { GiftCardOrder } from '#/features/giftCards/types';
import { type Backend, startBackend } from '..';
import { inIndia } from '../world/dates';
import { createMessages } from '../world/messages';

let backend: Backend;
const log: string[] = [];
beforeAll(async () => {
  backend = await startBackend({ onMessage: ({ text }) => log.push(text) });
});
afterAll(() => backend.close());

const call = (path: string, token: string, data?: unknown) =>
  axios(backend.url + path, {
    method: data ? 'POST' : 'GET',
    data,
    headers: { authorization: `Bearer ${token}` },
    validateStatus: () => true,
  });

let shoppers = 0;
const newShopper = () => backend.world.signIn(String(9_830_000_000 + shoppers++));
const form = { recipientName: 'Asha', phoneNumber: '9876543210', email: 'asha@mail.example', message: '' };
const orderOf = (amount: string, style = giftCardStyles[0]) => giftCardOrder({ ...form, amount }, style);

const initiate = (token: string, order: GiftCardOrder) =>
  call('/main/checkout/initiate/gift-card', token, order);
const confirm = (token: string, razorpay_order_id: string) =>
  call('/main/checkout/confirmation/gift-card', token, { payload: { razorpay_order_id, vpa: null } });
const approve = (order_id: string, amount = 2000_00) =>
  call('/gateway/v1/payments', '', { order_id, amount, instrument: { method: 'upi' }, decision: 'approve' });
const redeem = (token: string, gift_card_number: string, gift_card_pin: string) =>
  call('/main/gift-card/redeem', token, { gift_card_number, gift_card_pin });

async function buyCard() {
  const buyer = newShopper();
  const orderId: string = (await initiate(buyer.token, orderOf('2000'))).data.order.order.id;
  await approve(orderId);
  const mail = backend.world.messages().findLast(({ to }) => to === form.email)?.text ?? '';
  const [, number, pin] = /(\d{16}), PIN: (\d{4})/.exec(mail) ?? [];
  return { ...buyer, orderId, number, pin, wrongPin: pin === '0000' ? '0001' : '0000' };
}

test.each([
  ['499', 200],
  ['499.5', 200],
  ['25000', 200],
  ['498.99', 400],
  ['25000.01', 400],
])('an order of ₹%s gets status %i', async (amount, status) => {
  expect((await initiate(newShopper().token, orderOf(amount))).status).toBe(status);
});

test.each<[string, (order: GiftCardOrder) => unknown]>([
  ['card amount', (order) => Object.assign(order.gift_card_json, { amount: 25_000 })],
  ['order amount', (order) => Object.assign(order.order_json, { amount: 500 })],
  ['gateway amount', (order) => Object.assign(order.order_json, { payment_gateway_amount: 500 })],
  ['line price', (order) => Object.assign(order.order_json.order.line_items[0], { price: 500 })],
  ['transaction', (order) => Object.assign(order.order_json.order.transactions[0], { amount: 500 })],
  ['style', (order) => Object.assign(order.gift_card_json, { type: 'Gift Card 9' })],
  ['e-mail', (order) => Object.assign(order.gift_card_json.recipient_details, { email: 'a,b@c.de' })],
])('an order with a wrong %s is refused', async (_, spoil) => {
  const order = orderOf('2000');
  spoil(order);
  expect((await initiate(newShopper().token, order)).status).toBe(400);
});

test('every built-in style can be bought', async () => {
  const { token } = newShopper();
  for (const style of giftCardStyles) expect((await initiate(token, orderOf('500', style))).status).toBe(200);
});

test('only an approval issues a card, and a repeated one issues no second', async () => {
  const { token, customer } = newShopper();
  const { id } = (await initiate(token, orderOf('2000'))).data.order.order;
  await approve(id, 1_00);
  expect((await confirm(token, id)).data).toEqual({ payment_status: 'pending' });

  await Promise.all([approve(id), approve(id)]);
  expect((await confirm(token, id)).data).toMatchObject({
    payment_status: 'paid',
    gift_card_details: { amount: 2000, gift_card_number: expect.stringMatching(/^\d{16}$/) },
  });
  expect(backend.world.giftCards.boughtBy(customer)).toHaveLength(1);
  expect(backend.world.payments.chargesOf(customer.id)).toHaveLength(1);
});

test('only the buyer sees a card, and never its PIN', async () => {
  const { token, orderId } = await buyCard();
  const card = (await confirm(token, orderId)).data.gift_card_details;
  expect(JSON.stringify(card)).not.toMatch(/pin"|pinHash/i);
  const stranger = newShopper().token;
  for (const id of [card.id, card.gift_card_reference_id]) {
    expect((await call(`/main/gift-card/details?id=${id}`, token)).data.data).toEqual([card]);
    expect((await call(`/main/gift-card/details?id=${id}`, stranger)).status).toBe(404);
  }
  expect((await confirm(stranger, orderId)).status).toBe(404);
  expect((await call('/main/gift-card/past-purchases', stranger)).data.data).toEqual([]);
});

test('the log of sent messages has neither number nor PIN', async () => {
  const { number, pin } = await buyCard();
  const lines = log.slice(-2);
  expect(lines).toEqual(Array(2).fill(expect.stringContaining('Card number: ****')));
  expect(lines.join()).not.toMatch(new RegExp(`${number}|PIN: ${pin}`));
});

test('a message still has its secret after a restart', () => {
  const records: unknown[] = [];
  const start = () => createMessages(backend.world.clock, () => records as never);
  start().send(form.phoneNumber, 'PIN: 1234.', '1234');
  expect(start().list()).toMatchObject([{ text: 'PIN: 1234.' }]);
});

test('a card is redeemed once, also by two shoppers at the same moment', async () => {
  const { number, pin } = await buyCard();
  const rivals = [newShopper(), newShopper()];
  const responses = await Promise.all([...rivals, ...rivals].map(({ token }) => redeem(token, number, pin)));
  expect(responses.map(({ status }) => status).sort()).toEqual([200, 409, 409, 409]);
  expect(rivals.map(({ customer }) => backend.world.wallets.balance(customer)).sort()).toEqual([0, 2000_00]);
});

test('five wrong PINs lock a card for a day, whoever tried', async () => {
  const { number, pin, wrongPin } = await buyCard();
  for (let count = 0; count < 5; count++) await redeem(newShopper().token, number, wrongPin);
  expect((await redeem(newShopper().token, number, pin)).status).toBe(429);
  backend.world.clock.pass(day);
  expect((await redeem(newShopper().token, number, pin)).status).toBe(200);
});

test('ten wrong tries lock a shopper for an hour, and an unknown number reads like a wrong PIN', async () => {
  const { number, pin, wrongPin } = await buyCard();
  const { token } = newShopper();
  const { data } = await redeem(token, number, wrongPin);
  for (let last = 1; last < 10; last++) {
    expect((await redeem(token, `111122223333444${last}`, pin)).data).toEqual(data);
  }
  expect((await redeem(token, number, pin)).status).toBe(429);
  backend.world.clock.pass(hour);
  expect((await redeem(token, number, pin)).status).toBe(200);
});

test('a card lasts until the end of its last day in India', async () => {
  const { world } = backend;
  const [used, forgotten] = [await buyCard(), await buyCard()];
  const [{ expiresAt }] = world.giftCards.boughtBy(used.customer);
  const midnight = Date.parse(`${inIndia(expiresAt, 'YYYY-MM-DD')}T24:00+05:30`);
  world.clock.pass(midnight - minute - world.clock.now());
  expect((await redeem(newShopper().token, used.number, used.pin)).status).toBe(200);
  world.clock.pass(minute);
  const late = await redeem(newShopper().token, forgotten.number, forgotten.pin);
  expect(late.data.message).toMatch(/expired/);
});
