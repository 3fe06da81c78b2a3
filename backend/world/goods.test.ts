import { existsSync } from 'node:fs';
import path from 'node:path';
import { getColor } from '#/core/vocabulary/colours';
import type { PromoTile } from '#/features/home/types';
import { pictureFile, pictureFolder } from '../media/pictures';
import { createWorld } from '.';
import { stockOf } from './catalogue';
import { distance } from './distance';
import { readGoods } from './goods';
import type { Product } from './products';

// The shop data is partly handwritten and errors in it show on screen, so all of it is validated here.

const { styles, stock, shop, reviews } = readGoods();
const { catalogue, looks } = createWorld();
const sold = catalogue.products.filter((product) => !product.hidden);
const shelf = catalogue.list();

function twice(values: unknown[]) {
  const seen = new Set();
  return values.filter((value) => seen.size === seen.add(value).size);
}
const failing = (products: Product[], isSound: (product: Product) => unknown) =>
  products.filter((product) => !isSound(product)).map((product) => product.title);

test.each([0, 1500])('names and ids are unique in a catalogue of %i', (catalogueSize) => {
  const { catalogue } = createWorld({ catalogueSize });
  expect(catalogue.list().length).toBeGreaterThanOrEqual(catalogueSize);
  const variants = catalogue.products.flatMap((product) => product.variants);
  expect([
    twice(catalogue.products.map((product) => product.shopify_product_id)),
    twice(catalogue.products.map((product) => product.id)),
    twice(catalogue.products.map((product) => product.handle)),
    twice(catalogue.products.map((product) => product.title)),
    twice(variants.map((variant) => variant.variant_id)),
    twice(shop.collections.map((collection) => collection.collection_id)),
    twice(shop.stores.map((store) => store.id)),
    twice(shop.pincodes.map((area) => area.pincode)),
  ]).toEqual(Array(8).fill([]));
});

test.each<[string, (product: Product) => unknown]>([
  [
    'an honest price',
    ({ mrp, selling_price: price }) => Number.isInteger(price) && price > mrp / 2.1 && price <= mrp,
  ],
  ['a colour that the app can draw', ({ color }) => color in getColor],
  [
    'two pictures that are there',
    ({ images }) =>
      images.length >= 2 &&
      images.every((image) => existsSync(path.join(pictureFolder, pictureFile(image) ?? '-'))),
  ],
  // A folded shirt looks sleeveless in a list.
  ['a first picture that shows all of it', ({ preview_image: image }) => !image.endsWith('/folded')],
  [
    'the sizes that its text names',
    ({ short_description: short = '', description, variants }) =>
      [...`${short} ${description}`.matchAll(/\b(?:40|3XL) to (\w+)/g)].every(
        ([, last]) => last === variants.at(-1)?.size,
      ),
  ],
  [
    'known colours beside it',
    ({ color_variants: colours, shopify_product_id: id }) =>
      colours.some((each) => each.shopify_product_id === id) &&
      colours.every((each) => catalogue.byId(each.shopify_product_id)),
  ],
  [
    'stock for each of its sizes',
    ({ shopify_product_id: id, variants }) =>
      Object.values(stock[id].units).every((units) => units.length === variants.length),
  ],
  [
    'a size chart for its fit',
    ({ shopify_product_type: type, fit, sleeves, variants }) =>
      variants.every(
        ({ size }) =>
          size === null ||
          shop.size_charts[type]?.some(
            (row) =>
              row.size === size && (!row.fit || row.fit === fit) && (!row.sleeves || row.sleeves === sleeves),
          ),
      ),
  ],
])('every product has %s', (_, isSound) => {
  expect(failing(sold, isSound)).toEqual([]);
});

/** The screens treat these cases differently, so the catalogue must contain each. */
test.each<[string, number, (product: Product) => unknown]>([
  ['sold out in one size', 50, ({ variants }) => variants.some((each) => !each.inventory_quantity)],
  [
    'down to a few in a size',
    50,
    ({ variants }) => variants.some(({ total_omni_inventory: left }) => left > 0 && left < 10),
  ],
  ['wholly sold out', 3, (product) => !stockOf(product)],
  [
    'sold out online, still in a store',
    5,
    ({ variants }) => variants.some((each) => !each.total_omni_inventory && each.inventory_quantity),
  ],
  [
    'within an hour of the first pincode',
    60,
    ({ variants }) => {
      const [{ latitude: lat, longitude: lon }] = shop.pincodes[0].area_info;
      return variants.some(({ location_info: points }) =>
        points.some((point) => point.quick_com_inventory && distance(point, { lat, lon }) <= 10),
      );
    },
  ],
  ['of one size', 10, ({ variants }) => variants[0].size === null],
  ['down to the last sizes', 15, ({ lucky }) => lucky],
  ['with a film', 10, ({ videos }) => videos.length],
  ['in three colours or more', 50, ({ colors }) => colors.length >= 3],
  ['at full price', 100, ({ mrp, selling_price: price }) => mrp === price],
  ['marked down', 100, ({ mrp, selling_price: price }) => mrp > price],
  ['without a rating', 10, ({ rating }) => !rating.count],
])('there are products %s', (_, least, isSuch) => {
  expect(shelf.filter(isSuch).length).toBeGreaterThanOrEqual(least);
});

test('every tile, card, chip and search leads to products', () => {
  const tiles: PromoTile[] = [
    ...shop.hero,
    ...shop.hero_plus,
    ...shop.categories,
    ...shop.categories_plus,
    ...shop.banners.bottom,
    ...shop.sale.carousel,
    ...shop.sale.offers,
    ...shop.new_arrivals.carousel,
  ];
  const cards = [...shop.shop_tab.data, ...shop.shop_tab_plus.data];
  const targets = [
    ...tiles.map(({ cta, type, value, filters }) => ({ name: cta, type, value, filters })),
    ...cards.map(({ category, key, value, filters }) => ({ name: category, type: key, value, filters })),
    ...Object.entries(shop.chips).flatMap(([type, chips]) =>
      chips.map((chip) => ({
        name: `${type}: ${chip.attribute_label}`,
        type: chip.attribute_name,
        value: chip.attribute_value,
        filters: type === '*' ? {} : { product_type: type },
      })),
    ),
    ...shop.search.top_searches.map((words) => ({ name: words, type: 'keyword', value: words, filters: {} })),
    ...shop.collections.map(({ title, collection_id: value }) => ({
      name: title,
      type: 'collection',
      value,
      filters: {},
    })),
  ];
  const leadNowhere = targets.filter(({ type, value, filters }) => {
    if (type === 'feature') return false;
    return catalogue.list({ [type === 'collection' ? 'collection_id' : type]: value, ...filters }).length < 3;
  });
  expect(leadNowhere.map((target) => target.name)).toEqual([]);
});

test('a look adds to a product, and never offers what is worn in its place', () => {
  const forLegs = /trousers|chinos|jeans|pants|joggers|shorts|co-ords/i;
  const isInPlaceOf =
    ({ shopify_product_type: type }: Product) =>
    ({ shopify_product_type: other }: Product) =>
      type === other || (forLegs.test(type) && forLegs.test(other));
  const inLooks = sold.filter((product) => looks.lookOf(product).items.length);
  expect(inLooks.length).toBeGreaterThan(100);
  expect(
    failing(inLooks, (product) => {
      const { pairs } = looks.lookOf(product);
      return pairs.length && !pairs.some(isInPlaceOf(product));
    }),
  ).toEqual([]);
});

test('each half of a suit is offered in the colour of the other', () => {
  const trousers = sold.filter(({ style_key: style }) => style === 'corner-office-trousers');
  const blazers = trousers.flatMap((product) =>
    looks.lookOf(product).items.filter(({ shopify_product_type: type }) => type === 'Blazers'),
  );
  expect(trousers.length).toBeGreaterThan(1);
  expect(blazers.map(({ shade }) => shade)).toEqual(trousers.map(({ shade }) => shade));
});

test('every image that the shop data references exists', () => {
  const names = JSON.stringify({ ...shop, about: '' }).match(/(?<=")(scene|product)\/[^" ]+(?=")/g) ?? [];
  expect(names.length).toBeGreaterThan(100);
  expect(names.filter((name) => !existsSync(path.join(pictureFolder, pictureFile(name) ?? '-')))).toEqual([]);
});

test('sale and drop name products that can be sold in them', () => {
  const isCheaper = (id: number | string) => {
    const product = catalogue.byId(Number(id));
    const price = ((product?.mrp ?? 0) * shop.sale.info.percentage_off) / 100;
    return Number.isInteger(price) && price > 0 && price < (product?.selling_price ?? 0);
  };
  expect(shop.sale.info.sale_products.filter((id) => !isCheaper(id))).toEqual([]);
  const launching = styles.filter((style) => style.launch).flatMap((style) => style.products);
  expect(new Set(shop.drop.sku_list.map((sku) => sku.product_id))).toEqual(
    new Set(launching.map((colour) => colour.shopify_product_id)),
  );
});

test('reviews refer to products of their style and to existing photos', () => {
  const all = Object.entries(reviews).flatMap(([style, written]) =>
    written.map((review) => ({ style, ...review })),
  );
  expect(all.length).toBeGreaterThan(100);
  expect(twice(all.map((review) => review.id))).toEqual([]);
  const isSound = ({ style, shopify_product_id: id, review_images: images, rating }: (typeof all)[number]) =>
    catalogue.byId(id)?.style_key === style &&
    rating >= 1 &&
    rating <= 5 &&
    images.every((image) => existsSync(path.join(pictureFolder, pictureFile(image) ?? '-')));
  expect(all.filter((review) => !isSound(review)).map((review) => review.id)).toEqual([]);
});
