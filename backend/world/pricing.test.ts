import { createWorld } from '.';
import type { Product } from './products';

function setUp(details = {}) {
  const world = createWorld();
  const { customer } = world.signIn('9700000001', details);
  const lineOf = (product?: Product, quantity = 1) => ({
    variantId: Number(product?.variants.find((each) => each.inventory_quantity)?.variant_id),
    quantity,
  });
  const isPlain = (product: Product) =>
    product.mrp === product.selling_price && !world.sale.has(product.shopify_product_id);
  const shirt = world.catalogue
    .list({ product_type: 'Shirts' })
    .find((each) => isPlain(each) && each.mrp === 1499);
  return { world, customer, lineOf, shirt };
}

const member = { isMember: true, spent: 9000, streak: 2 };

test.each([
  ['a listed percentage', 'QUELTO10', 1, 150_00],
  ['its cap', 'QUELTO10', 3, 300_00],
  ['a typed amount', '3R7K-NEW', 1, 200_00],
])('coupon: %s', (_, couponCode, quantity, saving) => {
  const { world, customer, lineOf, shirt } = setUp();
  const quote = world.pricing.quote(customer, { lines: [lineOf(shirt, quantity)], couponCode });
  expect([quote.couponSaving, quote.gateway]).toEqual([saving, 1499_00 * quantity - saving]);
});

test.each(['PAIRUP', 'FIRST15', 'EXPIRED20', 'BLUES250', 'MADEUP'])('coupon %s is refused', (couponCode) => {
  const { world, customer, lineOf, shirt } = setUp({ club: member });
  expect(() => world.pricing.quote(customer, { lines: [lineOf(shirt)], couponCode })).toThrow('coupon');
});

test('a coupon for some styles takes nothing off the others, as the bag shows it', () => {
  const { world, customer, lineOf, shirt } = setUp();
  const collection_id = world.shop.typed_coupons.find(({ code }) => code === 'LINEN12')?.collection;
  const linen = world.catalogue
    .list({ collection_id })
    .find(({ mrp, selling_price }) => mrp === 1899 && selling_price === 1899);
  const quote = world.pricing.quote(customer, {
    lines: [lineOf(shirt), lineOf(linen)],
    couponCode: 'LINEN12',
  });
  expect(quote.discounts).toEqual([0, 228_00]);
});

test.each([
  [0, { wallet: 0, coins: 500_00, gateway: 1028_00 }],
  [1200.5, { wallet: 1200_50, coins: 298_50, gateway: 29_00 }],
  [1510, { wallet: 1510_00, coins: 0, gateway: 18_00 }],
])('a wallet of %d pays before coins, and coins never pay the quick fee', (wallet, split) => {
  const { world, customer, lineOf, shirt } = setUp({ wallet, club: member, coins: 500 });
  const quote = world.pricing.quote(customer, { lines: [lineOf(shirt)], isQuick: true, useCoins: true });
  expect(quote).toMatchObject({ total: 1528_00, ...split });
});

test('a gift is free only when unlocked, for one unit, once', () => {
  const { world, customer, lineOf, shirt } = setUp({ club: { ...member } });
  const gift = world.catalogue.byId(world.shop.gifts.streak_gift_ids[0]);
  const quote = (shirts: number, gifts: number) => () =>
    world.pricing.quote(customer, {
      lines: [lineOf(shirt, shirts), lineOf(gift, gifts)],
      giftVariantId: lineOf(gift).variantId,
    });
  expect(quote(2, 1)().total).toBe(2998_00);
  expect(quote(1, 1)).toThrow('gift');
  expect(quote(2, 2)).toThrow('gift');
  world.streaks.takeGift(customer, { id: 1 });
  expect(quote(2, 1)).toThrow('gift');
});

test('taken stock shows in the catalogue, limits the bag and comes back', () => {
  const { world, customer, lineOf, shirt } = setUp();
  const { variantId } = lineOf(shirt);
  const variant = world.catalogue.byVariant(variantId)?.variant;
  const before = structuredClone(variant);
  const allocations = world.stock.take(variantId, world.stock.available(variantId) - 1);
  expect(variant?.inventory_quantity).toBe(1);
  expect(() => world.bags.put(customer.id, variantId, 2, 'add')).toThrow('Only 1 left');
  expect(() => world.stock.take(variantId, 2)).toThrow('Only 1 left');
  world.stock.restock(variantId, allocations);
  expect(variant).toEqual(before);
});

test('a style cannot go into the bag before its launch', () => {
  const { world, customer, lineOf } = setUp();
  const { variantId } = lineOf(world.catalogue.launching()[0]);
  expect(() => world.bags.put(customer.id, variantId, 1, 'add')).toThrow('not launched');
});
