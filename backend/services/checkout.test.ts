import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import axios from 'axios';
import { day, hour, indianOffset, minute } from '#/core/utils/timeUnits';
import type { GiftWrap } from '#/features/cart/types';
import { type Backend, startBackend } from '..';
import type { Customer } from '../world/customers';
import { longDate } from '../world/dates';
import { sum } from '../world/money';
import type { QuoteRequest } from '../world/pricing';

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());

const home = { address1: '12th Main', address2: '', city: 'Bengaluru', province: 'Karnataka', zip: '560038' };
const position = { lat: 12.9784, lon: 77.6408 };
type Details = Partial<Customer> & { coins?: number };

const member = (spent = 9000) => ({ coins: 300, club: { isMember: true, spent, since: 1 } });

const post = (path: string, data?: unknown, token?: string) =>
  axios.post(backend.url + path, data, {
    headers: token ? { authorization: `Bearer ${token}` } : {},
    validateStatus: () => true,
  });

const used = new Set<number>();

/** A full-price variant that no other test has touched, in stock for both ways of delivery. */
function freshVariant() {
  const { catalogue, stock, sale } = backend.world;
  const [id] = catalogue
    .list()
    .filter((each) => each.mrp === each.selling_price && each.mrp > 999 && each.mrp < 3000)
    .filter((each) => !sale.has(each.shopify_product_id))
    .flatMap((each) => each.variants.map((variant) => Number(variant.variant_id)))
    .filter(
      (each) =>
        !used.has(each) && stock.available(each) > 9 && stock.available(each, { quick: true, position }),
    );
  used.add(id);
  return id;
}

type Options = Partial<QuoteRequest> & { quickIds?: number[] };
let phones = 9_710_000_000;

/** A shopper with two lines in the bag. */
function shopper(details: Details = {}) {
  const { world } = backend;
  const phone = String(++phones);
  const addresses = [{ ...home, id: phones, name: 'Asha', phone, default: true }];
  const { customer, token } = world.signIn(phone, { addresses, ...details });
  const ids = [freshVariant(), freshVariant()];
  for (const id of ids) world.bags.put(customer.id, id, 1, 'set');

  /** The order as an honest app builds it. */
  function orderJson({ quickIds = [], ...request }: Options = {}) {
    const lines = world.bags.bag(customer.id);
    const quote = world.pricing.quote(customer, { lines, isQuick: quickIds.length > 0, ...request });
    return {
      amount: quote.total / 100,
      payment_gateway_amount: quote.gateway / 100,
      shipping_fee: quote.shippingFee / 100,
      wallet_balance_used: quote.wallet / 100,
      coins_used: quote.coins / 100,
      pg_payload: { simpl_payload: `approval-${phone}` },
      quick_com_items: quickIds.map((variant_id) => ({ variant_id, quantity: 1 })),
      order: {
        tags: customer.club.isMember ? ['QueltoX'] : [],
        shipping_address: addresses[0].id,
        line_items: quote.lines.map((line) => ({
          variant_id: line.variantId,
          quantity: line.quantity,
          price: line.price / 100,
        })),
        discount_codes: request.couponCode
          ? [{ code: request.couponCode, amount: String(quote.couponSaving / 100) }]
          : null,
      },
    };
  }
  const initiate = (order_json: unknown) => post('/main/checkout/initiate/v13', { order_json }, token);

  async function checkout(options?: Options) {
    const json = orderJson(options);
    const { data } = await initiate(json);
    const id: string = data.order.order.id;
    const amount = Math.round(json.payment_gateway_amount * 100);
    return {
      id,
      amount,
      json,
      methods: data.payment_methods,
      report: (decision: string, more = {}) =>
        post('/gateway/v1/payments', {
          order_id: id,
          amount,
          instrument: { method: 'upi' },
          decision,
          ...more,
        }),
      confirm: async (payment_gateway = 'razorpay', more = {}) =>
        (
          await post(
            '/main/checkout/confirmation/v6',
            { payload: { razorpay_order_id: id, payment_gateway, ...more } },
            token,
          )
        ).data,
    };
  }

  return {
    customer,
    token,
    ids,
    orderJson,
    initiate,
    checkout,
    orders: () => backend.world.orders.of(customer.id),
    charges: () => backend.world.payments.chargesOf(customer.id).map(({ charged }) => charged),
    get: async (path: string) =>
      (await axios.get(backend.url + path, { headers: { authorization: `Bearer ${token}` } })).data.data,
  };
}

type Shopper = ReturnType<typeof shopper>;

describe('an approved payment', () => {
  test('becomes one order without a confirmation, and takes everything once however often it is reported', async () => {
    const { world } = backend;
    const asha = shopper({ wallet: 200.5, ...member() });
    const gift = Number(world.catalogue.byId(world.shop.gifts.gift_ids[0])?.variants[0].variant_id);
    world.bags.put(asha.customer.id, gift, 1, 'set');
    const stockBefore = asha.ids.map((id) => world.stock.available(id));
    const { report, confirm, amount, json } = await asha.checkout({
      useCoins: true,
      couponCode: 'QUELTO10',
      giftVariantId: gift,
    });
    const later = freshVariant();
    world.bags.put(asha.customer.id, later, 1, 'set');
    world.clock.pass(3 * minute);

    const reports = await Promise.all([report('approve'), report('approve')]);
    expect(reports.map(({ data }) => data.status)).toEqual(['paid', 'paid']);
    expect(asha.orders()).toMatchObject([{ total: json.amount * 100 }]);

    const first = await confirm();
    expect(first).toMatchObject({ payment_status: 'paid', omni: { orders: [asha.orders()[0].number] } });
    world.clock.pass(2 * day);
    for (const gateway of ['razorpay', 'cod', 'wallet', 'simpl'])
      expect(await confirm(gateway)).toEqual(first);
    expect((await report('decline')).data.status).toBe('paid');

    expect(asha.charges()).toEqual([amount]);
    expect(asha.orders()).toHaveLength(1);
    expect(world.coins.balance(asha.customer)).toBe(0);
    expect(asha.customer).toMatchObject({
      wallet: 0,
      club: { spent: 9000 + json.amount, giftsTaken: [0] },
    });
    expect(asha.ids.map((id) => world.stock.available(id) + 1)).toEqual(stockBefore);
    expect(world.bags.bag(asha.customer.id)).toMatchObject([{ variantId: later }]);
  });

  test('makes a quick and a standard order whose transactions add up', async () => {
    const asha = shopper({ wallet: 1200, ...member() });
    const { report, confirm, amount, json } = await asha.checkout({
      quickIds: [asha.ids[0]],
      useCoins: true,
      couponCode: 'QUELTO10',
    });
    await report('approve');
    const [quick, standard] = asha.orders();
    expect(await confirm()).toMatchObject({
      quick_com: { orders: [quick.number] },
      omni: { orders: [standard.number] },
    });
    expect([quick.shippingFee, standard.shippingFee]).toEqual([29_00, 0]);
    expect(quick.total + standard.total).toBe(json.amount * 100);
    for (const order of [quick, standard])
      expect(sum(order.transactions.map((each) => each.amount))).toBe(order.total);
    const paidBy = (gateway: string) =>
      sum(
        [...quick.transactions, ...standard.transactions].map((each) =>
          each.gateway === gateway ? each.amount : 0,
        ),
      );
    expect(['razorpay', 'wallet', 'coins'].map(paidBy)).toEqual([amount, 1200_00, 300_00]);
  });

  test('may follow a decline, which never reads as "failed"', async () => {
    const asha = shopper();
    const { report, confirm, amount } = await asha.checkout();
    expect((await report('over_limit')).data.status).toBe('declined');
    expect((await report('approve', { amount: amount - 1 })).status).toBe(400);
    expect((await confirm()).payment_status).toBe('created');
    await report('approve');
    expect((await confirm()).payment_status).toBe('paid');
    expect(asha.charges()).toEqual([amount]);
  });

  test('outlives a restart of the services', async () => {
    const [shared, dataFolder] = [backend, mkdtempSync(join(tmpdir(), 'checkout-'))];
    const restart = async () => {
      await backend.close();
      backend = await startBackend({ dataFolder });
    };
    backend = await startBackend({ dataFolder });
    try {
      const asha = shopper();
      const { report, confirm, amount } = await asha.checkout();
      await restart();
      await report('approve');
      await restart();
      await report('approve');
      expect((await confirm()).payment_status).toBe('paid');
      expect([asha.charges(), asha.orders().length]).toEqual([[amount], 1]);
    } finally {
      await backend.close();
      backend = shared;
      rmSync(dataFolder, { recursive: true });
    }
  });

  test('saves a card and a UPI address for their owner alone', async () => {
    const [asha, other] = [shopper(), shopper()];
    const { report, confirm } = await asha.checkout();
    await report('approve', { instrument: { method: 'card', network: 'Visa', last4: '1111', save: true } });
    await confirm('razorpay', { vpa: 'asha@bank' });
    const info = await asha.get('/main/checkout/payment-info');
    expect(info).toMatchObject({ used_card: true, vpa_list: ['asha@bank'] });
    const { tokens } = await asha.get('/main/checkout/card-token');
    expect(tokens).toMatchObject([{ card: { network: 'Visa', last4: '1111' } }]);

    expect(await other.get(`/main/checkout/card-token?customer_id=${info.razorpay_user_id}`)).toEqual({
      tokens: [],
    });
    const theft = await (await other.checkout()).report('approve', {
      instrument: { method: 'saved_card', token: tokens[0].id },
    });
    expect([theft.status, other.charges()]).toEqual([400, []]);
  });
});

describe('an approval is declined without a charge', () => {
  test.each<[string, (asha: Shopper) => unknown, string]>([
    ['the last unit was sold', ({ ids }) => backend.world.stock.sellOut(ids[1]), 'sold out'],
    ['the wallet was spent', ({ customer }) => backend.world.wallets.debit(customer, 100, 'Store'), 'wallet'],
    ['the coins were spent', ({ customer }) => backend.world.coins.debit(customer, 100, 'Store'), 'coins'],
    [
      'a line left the bag',
      ({ customer, ids }) => backend.world.bags.takeOut(customer.id, ids[0]),
      'bag has changed',
    ],
    [
      'the first-order coupon was used',
      ({ customer }) => Object.assign(customer.club, { spent: 1 }),
      'coupon',
    ],
    ['the account was deleted', ({ customer }) => backend.world.customers.remove(customer.id), 'account'],
    ['it comes hours later', () => backend.world.clock.pass(2 * hour), 'expired'],
  ])('when %s', async (_, meanwhile, reason) => {
    const asha = shopper({ wallet: 100, ...member(0) });
    const { report } = await asha.checkout({ useCoins: true, couponCode: 'FIRST15' });
    meanwhile(asha);
    const snapshot = () =>
      JSON.stringify([asha.customer, asha.ids.map((id) => backend.world.stock.available(id))]);
    const before = snapshot();
    expect(await report('approve')).toMatchObject({
      status: 409,
      data: { message: expect.stringContaining(reason) },
    });
    expect([asha.charges(), asha.orders(), snapshot()]).toEqual([[], [], before]);
  });

  test('for the second of two checkouts of one bag, even when its lines are put back', async () => {
    const asha = shopper();
    const [first, second] = [await asha.checkout(), await asha.checkout()];
    await first.report('approve');
    for (const id of asha.ids) backend.world.bags.put(asha.customer.id, id, 1, 'set');
    expect((await second.report('approve')).status).toBe(409);
    expect(await second.confirm('cod')).toEqual({
      payment_status: 'failed',
      final: true,
      message: expect.stringContaining('already placed an order'),
    });
    expect([asha.charges(), asha.orders().length]).toEqual([[first.amount], 1]);
  });
});

describe('initiation', () => {
  type Json = ReturnType<Shopper['orderJson']>;
  test.each<[string, (json: Json, asha: Shopper) => unknown, string | undefined]>([
    ['a lower price', (json) => Object.assign(json.order.line_items[0], { price: 1 }), 'order_changed'],
    ['a gift that is none', (json) => Object.assign(json.order.line_items[0], { price: 0 }), undefined],
    ['a lower gateway amount', (json) => Object.assign(json, { payment_gateway_amount: 1 }), 'order_changed'],
    [
      'wallet money that is not there',
      (json) => Object.assign(json, { wallet_balance_used: 5 }),
      'wallet_changed',
    ],
    ['coins of a non-member', (json) => Object.assign(json, { coins_used: 5 }), 'coins_changed'],
    [
      'a larger coupon',
      (json) => Object.assign(json.order, { discount_codes: [{ code: 'CHAI50', amount: '500' }] }),
      'order_changed',
    ],
    [
      'quick delivery without its fee',
      (json, { ids }) => json.quick_com_items.push({ variant_id: ids[0], quantity: 1 }),
      'order_changed',
    ],
    ['a line twice', (json) => json.order.line_items.push(json.order.line_items[0]), undefined],
    [
      'another shopper’s address',
      (json) => Object.assign(json.order, { shipping_address: 1 }),
      'unknown_address',
    ],
    [
      'an unserved pincode',
      (_, { customer }) => Object.assign(customer.addresses[0], { zip: '744301' }),
      'unserviceable_pincode',
    ],
  ])('refuses %s', async (_, tamper, code) => {
    const asha = shopper();
    const json = asha.orderJson();
    tamper(json, asha);
    const { status, data } = await asha.initiate(json);
    expect([Math.floor(status / 100), data.code, typeof data.message]).toEqual([4, code, 'string']);
  });

  test.each<[string, Details, Details]>([
    ['wallet money', {}, { wallet: 500 }],
    ['a membership', {}, member()],
    ['a membership, though the wallet covers the order', { wallet: 9000 }, member()],
  ])('leaves out %s only if the app has asked for it again', async (_, known, details) => {
    const asha = shopper(known);
    const json = asha.orderJson();
    backend.world.signIn(asha.customer.phone, details);
    expect((await asha.initiate(json)).data.code).toBe('benefits_missing');
    expect((await asha.initiate({ ...json, balance_confirmed: true })).status).toBe(200);
  });

  test('may leave out a membership that has nothing to give', async () => {
    const asha = shopper();
    const json = asha.orderJson();
    asha.customer.club = { isMember: true, spent: 9000, since: 1, giftsTaken: [0] };
    expect((await asha.initiate(json)).status).toBe(200);
  });

  test('charges what the bag shows to a member whose app could not load the wallet and the club', async () => {
    const asha = shopper();
    const json = { ...asha.orderJson({ quickIds: asha.ids }), balance_confirmed: true };
    Object.assign(asha.customer, { wallet: 500, ...member() });
    const { data } = await asha.initiate(json);
    const amount = Math.round(json.payment_gateway_amount * 100);
    const payment = {
      order_id: data.order.order.id,
      amount,
      instrument: { method: 'upi' },
      decision: 'approve',
    };
    await post('/gateway/v1/payments', payment);
    expect([asha.charges(), asha.orders()[0].shippingFee, asha.customer.wallet]).toEqual([
      [amount],
      49_00,
      500,
    ]);
  });

  test('refuses quick delivery to an address that no store reaches', async () => {
    const asha = shopper();
    asha.customer.addresses[0].zip = '194101';
    expect((await asha.initiate(asha.orderJson({ quickIds: asha.ids }))).data.code).toBe('quick_unavailable');
  });

  test('names sold-out lines, as the inventory check does', async () => {
    const asha = shopper();
    backend.world.stock.sellOut(asha.ids[1]);
    expect((await asha.initiate(asha.orderJson())).data.out_of_stock_items).toEqual([asha.ids[1]]);
    const items = asha.ids.map((variant_id) => ({ variant_id, quantity: 1 }));
    const { data } = await post('/main/checkout/check_inventory/v2', { items }, asha.token);
    expect(data.data.out_of_stock).toEqual([asha.ids[1]]);
  });
});

describe('a confirmation', () => {
  test.each<[string, string, () => Details, boolean, string]>([
    ['cod', 'a standard order', () => ({}), false, 'pending'],
    ['cod', 'a quick order', () => ({}), true, 'failed'],
    ['wallet', 'a covered order', () => ({ wallet: 9000 }), true, 'paid'],
    ['wallet', 'a partly covered order', () => ({ wallet: 100 }), false, 'failed'],
    ['coins', 'a covered order', () => ({ ...member(), coins: 9000 }), false, 'paid'],
    ['coins', 'an order with a delivery fee', () => ({ ...member(), coins: 9000 }), true, 'failed'],
    ['simpl', 'an order without a token', () => ({}), false, 'failed'],
    ['snapmint', 'an order that nobody approved', () => ({}), false, 'created'],
  ])('by %s of %s', async (gateway, _, details, isQuick, status) => {
    const asha = shopper(details());
    const { confirm } = await asha.checkout({ useCoins: true, quickIds: isQuick ? asha.ids : [] });
    const answers = await Promise.all([confirm(gateway), confirm(gateway)]);
    expect(answers.map((each) => each.payment_status)).toEqual([status, status]);
    expect(asha.orders()).toHaveLength(['paid', 'pending'].includes(status) ? 1 : 0);
    expect(asha.charges()).toEqual([]);
  });

  test('is for the order’s owner alone', async () => {
    const asha = shopper();
    const payload = { razorpay_order_id: (await asha.checkout()).id, payment_gateway: 'cod' };
    const confirm = async (token?: string) =>
      (await post('/main/checkout/confirmation/v6', { payload }, token)).status;
    expect([await confirm(), await confirm(shopper().token), asha.orders()]).toEqual([401, 404, []]);
  });
});

describe('the pay-later provider', () => {
  /** Presses a button of the provider's page; resolves to the path where the shopper ends up. */
  async function press(url: string, label: string) {
    const [, action] = new RegExp(`formaction="([^"]+)">${label}<`).exec((await axios.get(url)).data) ?? [];
    const response = await axios.post(backend.url + action, new URLSearchParams(), {
      maxRedirects: 0,
      validateStatus: () => true,
    });
    return response.headers.location;
  }

  test('gives a token once the account is linked, and at once for the next order', async () => {
    const asha = shopper();
    const { methods, confirm, amount, json } = await asha.checkout();
    const offer = methods.pay_later.simpl_paylater_response.data;
    const request = { amount: amount / 100, phone: asha.customer.phone, ...json.pg_payload };
    const fetchToken = async () => (await post('/main/checkout/simpl-token', request)).data.data.token;

    await press(offer.redirection_url, 'Decline');
    expect([offer.error_code, await fetchToken()]).toEqual(['linking_required', null]);
    expect(await press(offer.redirection_url, 'Link and pay')).toBe('/checkout/return');
    expect(asha.charges()).toEqual([]);
    const simpl_token = await fetchToken();
    expect((await confirm('simpl', { simpl_token })).payment_status).toBe('paid');
    expect(asha.charges()).toEqual([amount]);

    backend.world.bags.put(asha.customer.id, asha.ids[0], 1, 'set');
    const next = await asha.checkout();
    expect(next.methods.pay_later.simpl_paylater_response.data).toEqual({
      available_credit_in_paise: offer.available_credit_in_paise - amount,
      error_code: null,
      redirection_url: null,
      token: expect.any(String),
    });
    expect((await next.confirm('simpl', { simpl_token })).payment_status).toBe('failed');
  });

  test('gives no token to a shopper who opens the linking page again and closes it', async () => {
    const { customer, checkout } = shopper();
    const { methods, json } = await checkout();
    const page = methods.pay_later.simpl_paylater_response.data.redirection_url;
    await post(`${new URL(page).pathname}/approve`, {});
    const request = { amount: json.payment_gateway_amount, phone: customer.phone, ...json.pg_payload };
    const token = async () => (await post('/main/checkout/simpl-token', request)).data.data.token;
    expect(await token()).toEqual(expect.any(String));
    await axios.get(page);
    expect(await token()).toBeNull();
  });

  test('places the order when pay in 3 is approved; a decline is final for pay in 3 only', async () => {
    const asha = shopper();
    const [declined, approved] = [await asha.checkout(), await asha.checkout()];
    const pageOf = ({ methods }: typeof declined) => methods.emi.simpl_pi3_response.data.redirection_url;
    await press(pageOf(declined), 'Decline');
    await post(`${new URL(pageOf(declined)).pathname}/approve`);
    expect((await declined.confirm('simpl-pay-in-3')).payment_status).toBe('failed');
    expect((await declined.confirm('razorpay')).payment_status).toBe('created');

    await press(pageOf(approved), 'Approve');
    expect([asha.charges(), asha.orders().length]).toEqual([[approved.amount], 1]);
  });
});

test('shipments: quick where a store has the line, by 11 AM at night, and sold-out lines apart', async () => {
  const { clock, stock } = backend.world;
  const { ids, token } = shopper();
  const [quick, soldOut, standard] = [...ids, freshVariant()].map((variant_id) => ({
    variant_id,
    quantity: 1,
  }));
  stock.sellOut(soldOut.variant_id);
  const body = { quick_com_items: [quick, soldOut], omni_items: [standard], pincode: home.zip, ...position };
  async function shipmentsAt(hours: number) {
    clock.pass(day - ((clock.now() + indianOffset) % day) + hours * hour);
    return (await post('/main/checkout/facility-with-edd', body, token)).data.data;
  }

  expect(await shipmentsAt(12)).toMatchObject({
    quick_com: {
      facilities: [{ items: [quick], edd: { delivery_minutes: 60 } }],
      unavailable_items: [soldOut],
    },
    omni: { facilities: [{ items: [standard], edd: { delivery_days: 1 } }], unavailable_items: [] },
    omni_visible_variant_ids: [quick.variant_id, standard.variant_id],
  });
  const [night] = (await shipmentsAt(23)).quick_com.facilities;
  const tomorrow = new Date(clock.now() + indianOffset + day).toISOString().slice(0, 10);
  expect(night.edd.delivery_minutes).toBe(`${tomorrow}T11:00:00`);
});

test('an order that is paid after midnight arrives on the day that the payment page has promised', async () => {
  const { clock } = backend.world;
  clock.pass(day - ((clock.now() + indianOffset) % day) + day - minute);
  const asha = shopper();
  const { confirm } = await asha.checkout();
  const promised = clock.now() + day;
  clock.pass(2 * minute);
  await confirm('cod');
  expect(asha.orders().map(({ arrival }) => longDate(arrival.at))).toEqual([longDate(promised)]);
});

test.each([
  [2, 1],
  [1, 2],
])('a gift box is no parcel of its own: with %i of two lines sent quickly, there are %i', async (...row) => {
  const [quickCount, parcelCount] = row;
  const { bags, shop } = backend.world;
  const asha = shopper();
  const giftBox = (shop.remote_config.GiftWrapData as GiftWrap).data?.productVariantId ?? 0;
  bags.put(asha.customer.id, giftBox, 1, 'set');
  const quickIds = asha.ids.slice(0, quickCount);
  const itemsOf = (ids: number[]) => ids.map((variant_id) => ({ variant_id, quantity: 1 }));
  const omni_items = itemsOf([...asha.ids.slice(quickCount), giftBox]);
  const body = { quick_com_items: itemsOf(quickIds), omni_items, pincode: home.zip, ...position };
  const { data } = await post('/main/checkout/facility-with-edd', body, asha.token);
  const { quick_com, omni } = data.data;
  expect([...quick_com.facilities, ...omni.facilities]).toHaveLength(parcelCount);

  await (await asha.checkout({ quickIds })).report('approve');
  const parcels = asha.orders().map(({ lines }) => lines.map(({ variantId }) => variantId));
  expect(parcels).toHaveLength(parcelCount);
  expect(parcels.at(-1)).toContain(giftBox);
});
