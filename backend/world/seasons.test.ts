import { hour } from '#/core/utils/timeUnits';
import { createWorld } from '.';
import { stockOf } from './catalogue';
import type { Phase } from './seasons';

/** One of the sale's products. */
const shirt = 7933321;

test.each<{ phase: Phase; later?: number; isMember?: boolean; isOnSale: boolean; becomes: Phase }>([
  { phase: 'coming', isOnSale: false, becomes: 'coming' },
  { phase: 'coming', later: 7, isOnSale: false, becomes: 'coming' },
  { phase: 'coming', later: 5, isMember: true, isOnSale: false, becomes: 'coming' },
  { phase: 'coming', later: 7, isMember: true, isOnSale: true, becomes: 'coming' },
  { phase: 'coming', later: 31, isOnSale: true, becomes: 'running' },
  { phase: 'running', isOnSale: true, becomes: 'running' },
  { phase: 'running', later: 53, isMember: true, isOnSale: false, becomes: 'over' },
  { phase: 'over', isMember: true, isOnSale: false, becomes: 'over' },
])(
  'a sale that is $phase, $later hours later (member: $isMember)',
  ({ phase, later = 0, isMember, isOnSale, becomes }) => {
    const { sale, clock, catalogue, priceOf, shop } = createWorld();
    sale.set(phase);
    clock.pass(later * hour);
    expect(sale.phase()).toBe(becomes);
    const product = catalogue.byId(shirt);
    if (!product) throw new Error('no such product');
    const salePrice = (product.mrp * shop.sale.info.percentage_off) / 100;
    expect(priceOf(product, isMember)).toBe(isOnSale ? salePrice : product.selling_price);
  },
);

test('a drop waits, is sold at its launch price, then at the ordinary one', () => {
  const { drop, clock, catalogue, priceOf } = createWorld();
  const [first] = drop.skus().filter((sku) => sku.status === 'active');
  const product = catalogue.byId(first.product_id);
  if (!product) throw new Error('no such product');
  const isListed = () => catalogue.list().includes(product);
  const isAnnounced = () => catalogue.launching().includes(product);

  expect([drop.phase(), isListed(), isAnnounced()]).toEqual(['coming', false, true]);
  clock.pass(first.live_at - clock.now());
  expect([drop.phase(), isListed(), isAnnounced()]).toEqual(['running', true, true]);
  expect(priceOf(product)).toBe(Math.round(product.selling_price * 0.9));
  clock.pass(drop.end() - clock.now());
  expect([drop.phase(), isListed(), isAnnounced()]).toEqual(['over', true, false]);
  expect(priceOf(product)).toBe(product.selling_price);
});

test('a reminder of the sale is sent once, when the sale opens for that shopper', () => {
  const { sale, clock, remindOfSale, messages } = createWorld();
  const member = '9000000002';
  const others = '9876543210';
  const reminded = () => messages().map(({ to }) => to);
  for (const phone of [member, others]) remindOfSale(phone);
  expect(reminded()).toEqual([]);
  clock.pass(sale.start() - clock.now() - hour);
  expect(reminded()).toEqual([member]);
  clock.pass(hour);
  reminded();
  expect(reminded().sort()).toEqual([member, others]);
});

test('a shopper who waits for a size or a launch is notified once', () => {
  const { drop, clock, catalogue, stock, productRequests, messages } = createWorld();
  const wait = (shopify_product_id: number, variant_id = shopify_product_id) =>
    productRequests.push({
      product_name: '',
      shopify_product_id,
      variant_id,
      size: 'M',
      phone_number: '9876543210',
      request_type: variant_id === shopify_product_id ? 'launching_soon' : 'notify_me',
    });
  const sizes = catalogue.list().flatMap(({ shopify_product_id: productId, title, variants }) =>
    variants.map(({ variant_id, ...variant }) => ({
      productId,
      title,
      variantId: Number(variant_id),
      ...variant,
    })),
  );
  const [soldOut] = sizes.filter((each) => each.total_omni_inventory);
  // Stores hold it for quick delivery alone, perhaps far from the shopper.
  const [quickOnly] = sizes.filter((each) => each.inventory_quantity && !each.total_omni_inventory);
  const [launch] = drop.skus();
  const sources = stock.allocate(soldOut.variantId, 1);
  stock.sellOut(soldOut.variantId);
  for (const { productId, variantId } of [soldOut, quickOnly]) wait(productId, variantId);
  wait(launch.product_id);
  expect(messages()).toEqual([]);

  stock.restock(soldOut.variantId, sources);
  clock.pass(launch.live_at - clock.now());
  messages();
  expect(messages().map(({ to, text }) => `${to}: ${text}`)).toEqual([
    `9876543210: ${soldOut.title} is back in stock in size ${soldOut.size}. Find it in the Quelto app.`,
    `9876543210: ${catalogue.byId(launch.product_id)?.title} has launched. Find it in the Quelto app.`,
  ]);
  expect(productRequests).toEqual([expect.objectContaining({ variant_id: quickOnly.variantId })]);
});

test('lists use the current price', () => {
  const { sale, catalogue, priceOf } = createWorld();
  sale.set('running');
  const inStock = (query: Record<string, string>) =>
    catalogue
      .list(query)
      .filter(stockOf)
      .map((each) => priceOf(each));
  const prices = inStock({ sort_by: 'selling_price', sort_order: 'asc' });
  expect(prices).toEqual([...prices].sort((a, b) => a - b));
  expect(Math.max(...inStock({ price_max: '999' }))).toBeLessThanOrEqual(999);
});
