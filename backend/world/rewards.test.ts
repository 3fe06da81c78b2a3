import { calculateXCoins } from '#/core/utils/prices';
import { day, indianOffset, minute } from '#/core/utils/timeUnits';
import { createWorld, type World } from '.';
import type { Customer } from './customers';
import { longDate } from './dates';
import { sum } from './money';
import type { Order, OrderLine } from './orders';
import { addPastOrder, lineFor } from './pastOrders';
import { collectCoins } from './rewards';

let world: World;
let member: Customer;
beforeEach(() => {
  world = createWorld();
  const addresses = world.customers.byPhone('9000000002')?.addresses;
  member = world.signIn('9730000001', { addresses, club: { isMember: true, spent: 5000 } }).customer;
});

const shirts = () =>
  world.catalogue
    .list({ product_type: 'Shirts' })
    .filter(({ variants }) => variants.every((each) => each.total_omni_inventory > 3));
const pass = (days: number) => world.clock.pass(days * day);
const balance = () => world.coins.balance(member) / 100;
const onTheWay = () => sum(world.coins.onTheWay(member).map(({ paise }) => paise)) / 100;
const streak = () => world.streaks.current(member).streak;
const offeredStep = () => world.streaks.giftOffer(member)?.step;
const history = () => world.coins.history(member).map(({ type, paise }) => `${type} ${paise / 100}`);

const place = (...prices: number[]) =>
  addPastOrder(world, member, {
    lines: prices.map((price, index) => ({ ...lineFor(shirts()[index]), price: price * 100 })),
  });

function deliver(order: Order) {
  for (const line of order.lines) world.afterSales.advance(order, line, 'delivered');
  return order;
}

const sendBack = (order: Order, line: OrderLine) =>
  world.afterSales.requestReturn(order, line, { reasonId: 6 });
const collect = ({ number, lines }: Order) =>
  collectCoins(
    world,
    member,
    number,
    lines.map(({ id }) => id),
  );

/** Buys three shirts through checkout with all coins, and with the gift if one is on offer. */
function buy(choose = (gifts: number[]) => gifts[0]) {
  const gift = world.catalogue.byId(choose(world.streaks.giftOffer(member)?.productIds ?? []) ?? 0);
  const giftVariantId = gift && lineFor(gift).variantId;
  world.bags.put(member.id, lineFor(shirts()[0]).variantId, 3, 'set');
  if (giftVariantId) world.bags.put(member.id, giftVariantId, 1, 'set');
  const quote = world.pricing.quote(member, {
    lines: world.bags.bag(member.id),
    useCoins: true,
    giftVariantId,
  });
  const { payment } = world.checkouts.initiate(member, member.addresses[0].id, { ...quote, quickIds: [] });
  world.payments.settle(payment, 'razorpay');
  return world.orders.of(member.id).slice(-1)[0];
}

describe('the ledger', () => {
  beforeEach(() => {
    world.coins.credit(member, 250_00, 'Welcome bonus');
    pass(70);
    world.coins.credit(member, 100_00, 'Birthday bonus');
  });

  test('spends the oldest coins first, and expires what is left of them after 90 days', () => {
    world.coins.debit(member, 200_00, 'Paid in store');
    expect(world.coins.expiringSoon(member)).toMatchObject([{ paise: 50_00 }]);
    pass(21);
    expect(balance()).toBe(100);
    expect(history()).toEqual(['expiry 50', 'debit 200', 'credit 100', 'credit 250']);
    expect(() => world.coins.debit(member, 101_00, 'Paid in store')).toThrow('balance');
  });

  test('a cancellation gives coins back with the expiry that they had', () => {
    const order = buy();
    expect(balance()).toBe(0);
    world.afterSales.cancel(order);
    expect([balance(), member.club.spent]).toEqual([350, 5000]);
    expect(history().slice(0, 3)).toEqual(['credit 250', 'credit 100', 'debit 350']);
    pass(21);
    expect(balance()).toBe(100);
  });

  test('coins that come back after their expiry can still be spent', () => {
    const order = deliver(buy());
    pass(25);
    sendBack(order, order.lines[0]);
    for (const step of ['picked_up', 'refunded'] as const)
      world.afterSales.advance(order, order.lines[0], step);
    expect(balance()).toBe(350);
  });
});

describe('an order’s coins', () => {
  test('are those that the app names for the whole purchase, also when it is split', () => {
    const orders = [place(1009, 1009), place(1009)];
    for (const order of orders) order.paymentOrderId = 'one payment';
    expect(onTheWay()).toBe(0);
    orders.forEach(deliver);
    expect([onTheWay(), streak()]).toEqual([calculateXCoins(3027), 1]);
  });

  test('are collected once, without those of a returned item, and end return and exchange', () => {
    const order = deliver(place(2000, 1000));
    sendBack(order, order.lines[1]);
    collect(order);
    collect(order);
    expect([balance(), onTheWay(), member.club.spent]).toEqual([100, 0, 7000]);
    expect(() => sendBack(order, order.lines[0])).toThrow('cannot be returned');
    pass(31);
    expect(history()).toEqual(['credit 100']);
  });

  test('cannot be collected before delivery, or by another shopper', () => {
    const order = place(2000);
    expect(() => collect(order)).toThrow('no coins');
    deliver(order);
    member = world.signIn('9000000002').customer;
    expect(() => collect(order)).toThrow('do not know');
  });

  test('arrive when the return window closes', () => {
    deliver(place(2000));
    pass(31);
    expect([balance(), onTheWay()]).toEqual([100, 0]);
  });

  test.each([
    ['kept', () => {}, [100, 1, 7000]],
    ['returned', (order: Order) => sendBack(order, order.lines[0]), [0, 0, 5000]],
  ])('wait for the return window of a replacement that is %s', (_, decide, outcome) => {
    const order = deliver(place(2000));
    const [line] = order.lines;
    pass(25);
    world.afterSales.requestExchange(order, line, Number(shirts()[0].variants[1].variant_id), {
      reasonId: 5,
    });
    pass(10);
    expect([balance(), onTheWay()]).toEqual([0, 100]);
    world.afterSales.advance(order, line, 'exchanged');
    const replacement = deliver(world.orders.of(member.id)[1]);
    pass(20);
    expect([balance(), onTheWay()]).toEqual([0, 100]);
    decide(replacement);
    const count = streak();
    pass(11);
    expect([balance(), count, member.club.spent]).toEqual(outcome);
  });

  test.each([
    ['never arrive', () => {}, [0, 0, 2000]],
    ['are a part of the refund if they were collected early', collect, [100, 0, 1900]],
  ])('%s when a replacement is refused at the door', (_, prepare, outcome) => {
    const order = deliver(place(2000));
    const [line] = order.lines;
    const variantId = Number(shirts()[0].variants[1].variant_id);
    world.afterSales.requestExchange(order, line, variantId, { reasonId: 5 });
    prepare(order);
    world.afterSales.advance(order, line, 'exchanged');
    const replacement = world.orders.of(member.id)[1];
    world.afterSales.advance(replacement, replacement.lines[0], 'out_for_delivery');
    world.afterSales.receiveRefused(replacement);
    const [{ amount }] = world.refunds.of(member);
    expect([balance(), onTheWay(), amount / 100]).toEqual(outcome);
    expect([streak(), member.club.spent]).toEqual([0, 5000]);
  });

  test('are not earned by an order from before the membership', () => {
    const order = place(2000);
    member.club.since = world.clock.now() + 1;
    deliver(order);
    expect([onTheWay(), streak()]).toEqual([0, 0]);
  });
});

describe('the streak', () => {
  test('counts delivered orders of ₹999 that are kept, and keeps a gift on offer until the next one', () => {
    deliver(place(998));
    const returned = deliver(place(999));
    sendBack(returned, returned.lines[0]);
    const steps = [1, 2, 3, 4, 5].map(() => deliver(place(999)) && offeredStep());
    expect(steps).toEqual([undefined, 3, 3, 3, 6]);
  });

  test('gives a gift once, offers it again after a cancellation, and starts again after 60 days', () => {
    member.club.streak = 2;
    const cancelled = buy();
    expect(offeredStep()).toBeUndefined();
    world.afterSales.cancel(cancelled);
    expect([offeredStep(), world.streaks.giftOrdersOf(member)]).toEqual([3, []]);
    deliver(buy());
    expect([streak(), offeredStep()]).toEqual([3, undefined]);
    pass(61);
    deliver(place(999));
    deliver(place(999));
    expect([streak(), offeredStep()]).toEqual([2, 3]);
  });

  test('offers a gift again whose replacement is refused at the door', () => {
    member.club.streak = 2;
    const isTee = (id: number) => world.catalogue.byId(id)?.shopify_product_type === 'T-Shirts';
    const order = deliver(buy((gifts) => gifts.filter(isTee)[0]));
    const gift = order.lines.find(({ price }) => !price) as OrderLine;
    const [, otherSize] = world.catalogue.byId(gift.productId)?.variants ?? [];
    world.afterSales.requestExchange(order, gift, Number(otherSize.variant_id), { reasonId: 5 });
    world.afterSales.advance(order, gift, 'exchanged');
    expect(offeredStep()).toBeUndefined();
    const replacement = world.orders.of(member.id)[1];
    world.afterSales.advance(replacement, replacement.lines[0], 'out_for_delivery');
    world.afterSales.receiveRefused(replacement);
    expect([offeredStep(), streak(), world.refunds.of(member)]).toEqual([3, 3, []]);
  });

  test('keeps a gift on offer until the end of its last day', () => {
    member.club.streak = 2;
    world.streaks.extend(member);
    const lastDay = () => longDate(member.club.streakUntil ?? 0);
    pass(60);
    expect([offeredStep(), lastDay()]).toEqual([3, longDate(world.clock.now())]);
    const untilMidnight = day - ((world.clock.now() + indianOffset) % day);
    world.clock.pass(untilMidnight - minute);
    expect([offeredStep(), lastDay()]).toEqual([3, longDate(world.clock.now())]);
    world.clock.pass(minute);
    expect(offeredStep()).toBeUndefined();
  });
});

test.each([
  ['9000000002', 2],
  ['9000000005', 4],
])('the demo member %s has a streak of %d and the third order’s gift on offer', (phone, count) => {
  member = world.signIn(phone).customer;
  expect([streak(), offeredStep()]).toEqual([count, 3]);
});
