import { day, minute } from '#/core/utils/timeUnits';
import type { Instrument } from '#/platform/testPayment';
import { lineStatusOf } from '../services/orderStatus';
import { createWorld, type World } from '.';
import type { Customer } from './customers';
import { inIndia, longDate } from './dates';
import { inRupees, sum } from './money';
import { type Order, type OrderLine, paidFor, statusOf } from './orders';
import { addPastOrder, lineFor } from './pastOrders';

let world: World;
beforeEach(() => {
  world = createWorld();
});

const home = {
  id: 9,
  address1: '12th Main',
  address2: '',
  city: 'Bengaluru',
  province: 'Karnataka',
  zip: '560038',
};
const changedMind = { reasonId: 6 };
const wrongSize = { reasonId: 5 };

/** A member with ₹300 cash, ₹200 from a gift card and 150 coins. */
function shopper() {
  const phone = '9720000001';
  const { customer } = world.signIn(phone, { addresses: [{ ...home, name: 'Asha', phone, default: true }] });
  customer.club.isMember = true;
  world.wallets.credit(customer, 300_00, 'Test');
  world.wallets.credit(customer, 200_00, 'Test', 'giftCard');
  world.coins.credit(customer, 150_00, 'Test');
  return customer;
}

const ofType = (type: string) =>
  world.catalogue
    .list()
    .filter((each) => each.shopify_product_type === type && each.mrp === each.selling_price)
    .filter((each) => !world.sale.has(each.shopify_product_id))
    .filter((each) => each.variants.every((variant) => variant.total_omni_inventory > 3));

/** Buys two shirts through checkout with wallet, coins and `gateway` together. */
function buy(customer: Customer, gateway: 'razorpay' | 'cod' | Instrument = 'razorpay') {
  for (const { variants } of ofType('Shirts').slice(0, 2))
    world.bags.put(customer.id, Number(variants[0].variant_id), 1, 'set');
  const quote = world.pricing.quote(customer, { lines: world.bags.bag(customer.id), useCoins: true });
  const { payment } = world.checkouts.initiate(customer, home.id, { ...quote, quickIds: [] });
  if (typeof gateway === 'string') world.payments.settle(payment, gateway);
  else world.payments.approve(payment, payment.amount, gateway);
  return { order: world.orders.of(customer.id)[0], charged: quote.gateway };
}

const balances = (customer: Customer) => ({
  cash: world.wallets.cash(customer),
  giftCard: world.wallets.giftCard(customer),
  coins: world.coins.balance(customer),
  prepaid: world.refunds.of(customer).reduce((total, { prepaid }) => total + prepaid, 0),
});
const before = { cash: 300_00, giftCard: 200_00, coins: 150_00 };
const stockOf = ({ variantId }: Pick<OrderLine, 'variantId'>) => world.stock.available(variantId);

function returnLine(order: Order, line: OrderLine) {
  world.afterSales.requestReturn(order, line, changedMind);
  world.afterSales.advance(order, line, 'picked_up');
  world.afterSales.advance(order, line, 'refunded');
}

describe('cancelling', () => {
  test.each<[string, Instrument | undefined]>([
    ['Net Banking', { method: 'netbanking' }],
    ['Card ending 1111', { method: 'card', network: 'Visa', last4: '1111', save: false }],
    ['Card ending 4444', undefined],
  ])('refunds to "%s", which paid', (method, instrument) => {
    const customer = shopper();
    world.payments.saveCard(customer.id, { network: 'Visa', last4: '4444' });
    const [{ id: token }] = world.payments.instrumentsOf(customer.id).cards;
    world.afterSales.cancel(buy(customer, instrument ?? { method: 'saved_card', token }).order);
    expect(world.refunds.of(customer)).toMatchObject([{ method }]);
  });

  test.each(['razorpay', 'cod'] as const)(
    'restores every balance and the stock once, paid by %s',
    (gateway) => {
      const customer = shopper();
      const { order, charged } = buy(customer, gateway);
      const left = order.lines.map(stockOf);
      expect(balances(customer)).toEqual({ cash: 0, giftCard: 0, coins: 0, prepaid: 0 });

      world.afterSales.cancel(order);
      world.afterSales.cancel(order);

      expect(balances(customer)).toEqual({ ...before, prepaid: gateway === 'cod' ? 0 : charged });
      expect(order.lines.map(stockOf)).toEqual(left.map((units) => units + 1));
      expect(order.lines.map(statusOf)).toEqual(['cancelled', 'cancelled']);
    },
  );

  test.each<[string, (order: Order) => unknown]>([
    ['after the window', () => world.clock.pass(60 * minute)],
    ['with a packed line', (order) => world.afterSales.advance(order, order.lines[1], 'packed')],
    ['for a quick order', (order) => Object.assign(order, { isQuick: true })],
  ])('is refused %s', (_, prepare) => {
    const customer = shopper();
    const { order } = buy(customer);
    prepare(order);
    expect(() => world.afterSales.cancel(order)).toThrow();
    expect(world.refunds.of(customer)).toEqual([]);
  });

  test.each([
    ['standard', false, 3],
    ['quick', true, 1 / 24],
  ])('is possible again once an unpacked %s order is late', (_, isQuick, days) => {
    const order = addPastOrder(world, shopper(), { isQuick, lines: [lineFor(ofType('Shirts')[0])] });
    const objection = () => world.afterSales.objectionToCancel(order);
    world.clock.pass(days * day - minute);
    expect(objection()).toBeDefined();
    world.clock.pass(day);
    expect(objection()).toBeUndefined();
    world.afterSales.advance(order, order.lines[0], 'packed');
    expect(objection()).toMatch('already being packed');
  });
});

test.each(['razorpay', 'cod'] as const)(
  'a parcel refused at the door comes back whole, without the fee for its delivery, paid by %s',
  (gateway) => {
    const customer = shopper();
    const { order, charged } = buy(customer, gateway);
    const fee = 49_00;
    Object.assign(order, { shippingFee: fee, total: order.total + fee });
    const left = order.lines.map(stockOf);
    const refuse = () => world.afterSales.receiveRefused(order);
    expect(refuse).toThrow();
    for (const line of order.lines) world.afterSales.advance(order, line, 'out_for_delivery');
    refuse();
    expect(refuse).toThrow();

    expect(balances(customer)).toEqual({ ...before, prepaid: gateway === 'cod' ? 0 : charged });
    expect(world.refunds.of(customer)).toHaveLength(1);
    expect(order.lines.map(stockOf)).toEqual(left.map((units) => units + 1));
    expect(order.lines.map(statusOf)).toEqual(['cancelled', 'cancelled']);
  },
);

describe('returning', () => {
  test.each(['razorpay', 'cod'] as const)(
    'every line gives back exactly what %s and the balances paid',
    (gateway) => {
      const customer = shopper();
      const { order, charged } = buy(customer, gateway);
      for (const line of order.lines) {
        world.afterSales.advance(order, line, 'delivered');
        returnLine(order, line);
        expect(world.refunds.of(customer)[0].amount).toBe(paidFor(line));
        expect(() => world.afterSales.advance(order, line, 'refunded')).toThrow();
      }
      expect(balances(customer)).toEqual(
        gateway === 'cod'
          ? { ...before, cash: before.cash + charged, prepaid: 0 }
          : { ...before, prepaid: charged },
      );
    },
  );

  test.each(['razorpay', 'cod'] as const)(
    'after the account was deleted, only what went through a gateway comes back, paid by %s',
    (gateway) => {
      const customer = shopper();
      const { order, charged } = buy(customer, gateway);
      for (const line of order.lines) {
        world.afterSales.advance(order, line, 'delivered');
        world.afterSales.requestReturn(order, line, changedMind);
        world.afterSales.advance(order, line, 'picked_up');
      }
      world.customers.remove(customer.id);
      const anew = world.signIn(customer.phone).customer;
      for (const line of order.lines) world.afterSales.advance(order, line, 'refunded');

      const refunded = gateway === 'cod' ? 0 : charged;
      expect(balances(customer)).toEqual({ cash: 0, giftCard: 0, coins: 0, prepaid: refunded });
      const booked = order.transactions.map(({ kind, amount }) => (kind === 'refund' ? amount : 0));
      expect(sum(booked)).toBe(refunded);
      expect(balances(anew)).toEqual({ cash: 0, giftCard: 0, coins: 0, prepaid: 0 });
      expect(world.orders.of(anew.id)).toEqual([]);
    },
  );

  test.each<[string, boolean, { type?: string; age: number; isMember?: boolean; isFinal?: boolean }]>([
    ['on day 14', true, { age: 17 }],
    ['on day 16', false, { age: 19 }],
    ['on day 29 for a member', true, { age: 32, isMember: true }],
    ['for boxers', false, { age: 4, type: 'Boxers' }],
    ['for socks', false, { age: 4, type: 'Socks' }],
    ['for a final line', false, { age: 4, isFinal: true }],
  ])('%s is allowed: %s', (_, isAllowed, { type = 'Shirts', age, isMember = false, isFinal }) => {
    const customer = shopper();
    customer.club.isMember = isMember;
    const [product] = world.catalogue.list({ keyword: type });
    const order = addPastOrder(world, customer, { age, status: 'delivered', lines: [lineFor(product)] });
    order.lines[0].isFinal = isFinal;
    expect(!world.afterSales.objectionToReturn(order, order.lines[0])).toBe(isAllowed);
    expect(!world.afterSales.objectionToExchange(order, order.lines[0])).toBe(isAllowed);
  });

  test('is possible until the end of the last day in India', () => {
    const order = addPastOrder(world, shopper(), { age: 1, lines: [lineFor(ofType('Shirts')[0])] });
    const [line] = order.lines;
    world.afterSales.advance(order, line, 'delivered');
    const until = world.afterSales.returnableUntil(order, line) ?? 0;
    expect(inIndia(until, 'HH:mm:ss')).toBe('23:59:59');
    expect(longDate(until)).toBe(longDate(world.clock.now() + 30 * day));
    world.clock.pass(until - world.clock.now() - minute);
    expect(world.afterSales.objectionToReturn(order, line)).toBeUndefined();
    world.clock.pass(minute + 1000);
    expect(world.afterSales.objectionToReturn(order, line)).toMatch('over');
  });

  test('needs a delivered line, and the photo that its reason asks for', () => {
    const { order } = buy(shopper());
    const [line] = order.lines;
    expect(() => world.afterSales.requestReturn(order, line, changedMind)).toThrow('not been delivered');
    world.afterSales.advance(order, line, 'delivered');
    expect(() => world.afterSales.requestReturn(order, line, { reasonId: 3 })).toThrow('photo');
    expect(statusOf(line)).toBe('delivered');
  });
});

test('an exchange holds the new size, and returning the replacement refunds the first payment once', () => {
  const customer = shopper();
  const { order } = buy(customer);
  const [line, other] = order.lines;
  world.afterSales.advance(order, line, 'delivered');
  const wanted = { variantId: Number(world.catalogue.byId(line.productId)?.variants[1].variant_id) };
  const units = stockOf(wanted);
  const exchange = (variantId: number) => world.afterSales.requestExchange(order, line, variantId, wrongSize);

  expect(() => exchange(other.variantId)).toThrow('another size of itself');
  expect(() => exchange(line.variantId)).toThrow(`You have size ${line.size}`);
  exchange(wanted.variantId);
  exchange(wanted.variantId);
  expect(stockOf(wanted)).toBe(units - 1);
  expect(() => world.afterSales.requestReturn(order, line, changedMind)).toThrow('already');

  world.afterSales.advance(order, line, 'exchanged');
  const [, replacement] = world.orders.of(customer.id);
  expect(replacement).toMatchObject({ total: 0, lines: [wanted] });
  expect(() => world.afterSales.cancel(replacement)).toThrow();

  world.afterSales.advance(replacement, replacement.lines[0], 'delivered');
  returnLine(replacement, replacement.lines[0]);
  expect(world.refunds.of(customer)).toMatchObject([{ orderId: order.id, amount: paidFor(line) }]);
  expect(stockOf(wanted)).toBe(units);
  const { order_short_status, order_long_status, order_tracking } = lineStatusOf(world, order, line);
  expect([order_short_status, order_tracking.at(-1)?.state]).toEqual(['REFUNDED', 'Refunded']);
  expect(order_long_status).toContain(`${inRupees(paidFor(line))} refunded`);
  expect(lineStatusOf(world, replacement, replacement.lines[0]).order_long_status).toMatch(
    new RegExp(`^Returned on .* The refund is under order ${order.number}`),
  );
});

test('payout links pay the cash once and never gift-card money', () => {
  const customer = shopper();
  const { refunds } = world;
  const expired = refunds.payoutLink(customer);
  world.clock.pass(day);
  const links = [refunds.payoutLink(customer), refunds.payoutLink(customer)];

  expect(() => refunds.claimPayout(expired.id, 300_00, 'a@bank')).toThrow('expired');
  expect(() => refunds.claimPayout(links[0].id, 250_00, 'a@bank')).toThrow('balance has changed');
  for (const { id } of links) expect(refunds.claimPayout(id, 300_00, 'a@bank').amount).toBe(300_00);
  expect(balances(customer)).toMatchObject({ cash: 0, giftCard: 200_00 });
  expect(() => refunds.payoutLink(customer)).toThrow('no wallet money');
});

test('the demo regular has a line in every state that an order rests in', () => {
  const { id } = world.customers.byPhone('9000000001') as Customer;
  const statuses = world.orders.of(id).flatMap(({ lines }) => lines.map(statusOf));
  expect([...new Set(statuses)].sort().join(' ')).toBe(
    'cancelled delivered exchanged out_for_delivery packed picked_up placed refunded return_requested shipped',
  );
});
