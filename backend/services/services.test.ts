import axios from 'axios';
import { day } from '#/core/utils/timeUnits';
import type { GiftWrap } from '#/features/cart/types';
import type { ListingChip, ListingResponse } from '#/features/listing/types';
import type { StoreAnswer } from '#/features/product/types';
import { setTopSearches } from '#/features/search/searchTerms';
import { type Backend, startBackend } from '..';

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());

const ask = async (
  method: string,
  path: string,
  { token, data }: { token?: string; data?: unknown } = {},
) => {
  const headers = token ? { authorization: `Bearer ${token}` } : {};
  return axios.request({ method, url: backend.url + path, headers, data, validateStatus: () => true });
};
const list = async (path: string) => (await ask('GET', path)).data.data as ListingResponse;

test('a store has the sizes that are left there', async () => {
  const { catalogue, stock } = backend.world;
  const { size, variant_id } = catalogue.byId(7183631)?.variants.at(-1) ?? {};
  const storesWithSize = async () => {
    const { data } = await ask('POST', '/main/products/find-in-store', { data: { product_id: 7183631 } });
    const { stores = [] } = data.data as StoreAnswer;
    return stores.filter((store) => store.all_sizes?.some((each) => each.name === size && each.in_stock))
      .length;
  };
  expect(await storesWithSize()).toBeGreaterThan(0);
  stock.sellOut(Number(variant_id));
  expect(await storesWithSize()).toBe(0);
});

describe('lists', () => {
  test.each<[string, (product: ListingResponse['products'][number]) => unknown]>([
    [
      'plp/v2?product_type=Jeans,Chinos',
      (product) => ['Jeans', 'Chinos'].includes(product.shopify_product_type),
    ],
    ['plp/v2?price_min=1000&price_max=1500', ({ selling_price: price }) => price >= 1000 && price <= 1500],
    [
      'plp/v2?size=5XL',
      ({ variants }) => variants.some((each) => each.size === '5XL' && each.inventory_quantity),
    ],
    ['search?keyword=t-shirts', (product) => product.shopify_product_type === 'T-Shirts'],
    [
      'search?keyword=shirts&shopify_product_type=Half+Shirts',
      (product) => product.shopify_product_type === 'Half Shirts',
    ],
  ])('%s returns the requested products', async (path, isRight) => {
    const { products } = await list(`/main/products/${path}&page=1&limit=100`);
    expect(products.length).toBeGreaterThan(5);
    expect(products.filter((product) => !isRight(product)).map((product) => product.title)).toEqual([]);
  });

  test('pages follow the requested sort order, and end', async () => {
    const path = '/main/products/plp/v2?product_type=Shirts&sort_by=selling_price&sort_order=desc&limit=50';
    const [first, second, third] = await Promise.all([1, 2, 3].map((page) => list(`${path}&page=${page}`)));
    const products = [...first.products, ...second.products];
    expect(products).toHaveLength(first.total_count);
    expect(third.products).toEqual([]);
    const prices = products.filter((each) => each.total_inventory).map((each) => each.selling_price);
    expect(prices).toEqual([...prices].sort((a, b) => b - a));
  });

  test.each([
    ['linnen shrit', 'linen shirt'],
    ['blak jeens for men', 'black jeans for men'],
    ['gents t shirt', 't shirt'],
    ['purple hoodie under 1000', 'hoodie'],
    ['white formal gents shirt for office', 'white formal shirt'],
    // Not shirts with short sleeves.
    ['denim shorts', 'shorts'],
    ['shrit under 1500', 'shirt under 1500'],
    ['jackets under 100', 'jackets'],
    ['flat 50% off', 'men'],
    ['sale 50% off', 'men'],
    ['gift for husband', 'gift'],
    ['gift box', 'gift'],
    ['gift boxes', 'gift'],
    ['hoodie yellow', 'hoodie'],
    ['pajamas', 'lounge pants'],
    ['briefs', 'underwear'],
    ['sniker', 'sneakers'],
    ['shirts 50% off', 'shirts'],
    // Not in the catalogue: must not be corrected to a similar word.
    ['sherwani', 'sherwani'],
    ['watch', 'watch'],
    // "Salt Wash Tee" is no answer.
    ['face wash', 'face wash'],
    // Nothing to search for: must not match every product.
    ['%', '%'],
    ['👕', '👕'],
    ['andy', 'andy'],
  ])('a search for "%s" is corrected to "%s"', async (keyword, meant) => {
    const { is_partial_search, query, products } = await list(
      `/main/products/search?keyword=${encodeURIComponent(keyword)}`,
    );
    expect({ is_partial_search, query }).toEqual({
      is_partial_search: keyword !== meant,
      query: { keyword, modified_keyword: meant },
    });
    expect(products.length > 3).toBe(keyword !== meant);
  });

  test('a long search text does not keep the other shoppers waiting', async () => {
    // Trying all ways to read it would take half a minute.
    await list(`/main/products/search?keyword=${'a+'.repeat(3000)}`);
  });

  test('no search text is corrected to one that finds nothing in the plus store', async () => {
    for (const keyword of ['snikers', 'blak polo', 'wite snikers']) {
      const { total_count, is_partial_search } = await list(
        `/main/products/search?keyword=${keyword}&style=Quelto+Plus`,
      );
      expect([keyword, total_count > 0]).toEqual([keyword, is_partial_search]);
    }
  });

  test.each(['', '&style=Quelto+Plus'])(
    'every top search finds something in each store (%s)',
    async (store) => {
      const config = (await ask('GET', '/remote-config')).data;
      const map = JSON.parse(config.SearchProductTypes);
      for (const { name, type, value } of setTopSearches(JSON.parse(config.TopSearches), map, {})) {
        const path = type === 'product_type' ? 'plp/v2?product_type' : 'search?keyword';
        const { products, is_partial_search } = await list(`/main/products/${path}=${value}${store}`);
        expect([name, products.length > 0, !!is_partial_search]).toEqual([name, true, false]);
      }
    },
  );

  test.each(['men', 'mens', 'Men’s', 'for the man'])(
    'a search for "%s" lists everything',
    async (keyword) => {
      const { total_count, is_partial_search } = await list(`/main/products/search?keyword=${keyword}`);
      const { total_count: all } = await list('/main/products/plp/v2');
      expect({ total_count, is_partial_search }).toEqual({ total_count: all, is_partial_search: false });
    },
  );

  test.each([
    ['navy blue shirt', 'search?keyword=navy+shirt'],
    ['half sleeve t-shirt', 'plp/v2?product_type=T-Shirts&sleeves=Half+Sleeve'],
    ['half t shirt', 'plp/v2?product_type=T-Shirts&sleeves=Half+Sleeve'],
    ['long sleeve t-shirt', 'plp/v2?product_type=T-Shirts&sleeves=Full+Sleeve'],
    ['cuban collar', 'plp/v2?collar=Cuban+Collar'],
    ['party wear shirt', 'plp/v2?product_type=Shirts,Half+Shirts&occassion=Party+Wear'],
    ['slim fit jeans 32', 'search?keyword=slim+fit+jeans'],
    ['36 waist jeans', 'search?keyword=jeans+36'],
    ['show me shirts', 'search?keyword=shirts'],
    ['I would like to buy a shirt', 'search?keyword=shirts'],
    ['boxer shorts', 'search?keyword=boxers'],
    // Not half shirts, nor trousers.
    ['half pant', 'plp/v2?product_type=Shorts'],
    // "Off" does not begin "office".
    ['off white', 'plp/v2?color=Off-White'],
    ['blue trousers', 'plp/v2?product_type=Trousers,Chinos&color=Blue,Light+Blue,Navy'],
    ['office shirt', 'search?keyword=shirt&occassion=Office+Wear,Formal+Wear'],
    ['plain polo shirts', 'plp/v2?product_type=T-Shirts&collar=Polo+Collar&pattern=Solid'],
    // Not titles with a word in M.
    ['m size shirt', 'search?keyword=xl+shirt'],
    ['shirts under 1,000 rupees', 'search?keyword=shirts&price_max=1000'],
    ['below rs1k', 'plp/v2?price_max=1000'],
    ['jeans less then 1.5 k', 'plp/v2?product_type=Jeans&price_max=1500'],
    ['under1000rs shirts', 'search?keyword=shirts&price_max=1000'],
    // The chosen price replaces the typed one.
    ['shirts under 1000&price_max=1500', 'search?keyword=shirts&price_max=1500'],
    // A regular collar makes no regular fit.
    ['regular fit shirt', 'search?keyword=shirt&fit=Regular+Fit'],
  ])('a search for "%s" finds the same as %s', async (keyword, path) => {
    const { products, is_partial_search } = await list(`/main/products/search?keyword=${keyword}&limit=200`);
    const { products: same } = await list(`/main/products/${path}&limit=200`);
    expect(products.length).toBeGreaterThan(3);
    expect(products.map(({ title }) => title)).toEqual(same.map(({ title }) => title));
    expect(is_partial_search).toBe(false);
  });

  test('filters narrow a search with a price, and never bring dearer products', async () => {
    const { total_count } = await list('/main/products/search?keyword=shirts+under+1000&color=Wine,Lavender');
    expect(total_count).toBe(0);
  });

  test('a chip filters its listing', async () => {
    for (const query of [
      'product_type=Shirts',
      'collection_id=314582008044',
      'collection_id=314582008099',
      'product_type=Trousers,Chinos',
    ]) {
      const { total_count: all } = await list(`/main/products/plp/v2?${query}`);
      const { data: chips } = (await ask('GET', `/main/products/chips/v3?${query}`)).data;
      expect(chips.length).toBeGreaterThanOrEqual(3);
      expect(new Set(chips.map((chip: ListingChip) => chip.attribute_label)).size).toBe(chips.length);
      for (const { attribute_name: name, attribute_value: value } of chips) {
        if (name === 'sort_by') continue;
        const chip = new URLSearchParams({ [name]: value });
        const { total_count: some } = await list(`/main/products/plp/v2?${query}&${chip}`);
        expect(some).toBeGreaterThanOrEqual(3);
        expect(some).toBeLessThan(all);
      }
    }
  });
});

test('notices and empty size charts are stored once, and only for products that exist', async () => {
  const notice = {
    product_name: 'Shirt',
    shopify_product_id: 7183631,
    variant_id: 718363101,
    size: 'S',
    phone_number: '9700000009',
    request_type: 'notify_me',
  };
  const launch = { ...notice, variant_id: notice.shopify_product_id, request_type: 'launching_soon' };
  const post = async (path: string, data: object) =>
    (await ask('POST', `/admin/v1/${path}`, { data })).status;
  const unknown = [{ shopify_product_id: 1 }, { variant_id: 1 }].map((wrong) => ({ ...notice, ...wrong }));
  const statuses = [];
  for (const data of [notice, notice, launch, ...unknown]) statuses.push(await post('product_request', data));
  for (const product_id of [7183631, '7183631', 1])
    statuses.push(await post('empty_size_chart', { product_id }));
  expect(statuses).toEqual([200, 200, 200, 404, 404, 200, 200, 404]);
  expect(backend.world.productRequests).toEqual([notice, launch]);
  expect(backend.world.emptySizeCharts).toHaveLength(1);
});

describe('a customer', () => {
  const path = '/main/carts/cart-items/v2';
  const shirt = { type: 'cart', product_id: 7183631, product_variant_id: 718363101, size: 'S' };

  test('adds to the bag, changes the quantity and removes the line', async () => {
    const { token } = backend.world.signIn('9700000001');
    const bag = async () => (await ask('GET', `${path}?product_details=true`, { token })).data.data.items;
    await ask('POST', path, { token, data: { ...shirt, quantity: 1 } });
    await ask('POST', path, { token, data: { ...shirt, quantity: 1 } });
    expect(await bag()).toEqual([expect.objectContaining({ quantity: 2, size: 'S', selling_price: 1699 })]);
    const { data } = await ask('PUT', path, { token, data: { ...shirt, quantity: 5 } });
    expect(data.item.quantity).toBe(5);
    await ask('DELETE', path, { token, data: [shirt] });
    // A bag that is still open on another device must not bring it back.
    expect((await ask('PUT', path, { token, data: { ...shirt, quantity: 2 } })).status).toBe(409);
    expect(await bag()).toEqual([]);
  });

  test('who adds the gift box on two devices gets one', async () => {
    const { token } = backend.world.signIn('9700000006');
    const giftBox = (backend.world.shop.remote_config.GiftWrapData as GiftWrap).data;
    const data = { type: 'cart', product_variant_id: giftBox?.productVariantId, quantity: 1 };
    const add = async () => (await ask('POST', path, { token, data })).data.item.quantity;
    expect([await add(), await add()]).toEqual([1, 1]);
  });

  test.each([
    ['a size that does not exist', { product_variant_id: 1 }, 404],
    ['none of it', { quantity: 0 }, 400],
    ['half of it', { quantity: 0.5 }, 400],
    ['a billion of it', { quantity: 1e9 }, 400],
  ])('cannot add %s', async (_, wrong, status) => {
    const { token } = backend.world.signIn('9700000002');
    const answer = await ask('POST', path, { token, data: { ...shirt, quantity: 1, ...wrong } });
    expect(answer.status).toBe(status);
  });

  test('has a date of birth that can be right, or the one on record', async () => {
    const { customer, token } = backend.world.signIn('9700000007', { birthDate: '2026-01-01' });
    const save = async (data: object) => (await ask('PUT', '/main/users/user/v2', { token, data })).status;
    const recent = new Date(backend.world.clock.now() - 14 * day).toISOString().slice(0, 10);
    expect(await save({ birth_date: recent, gender: 'Male' })).toBe(400);
    expect(await save({ birth_date: '2026-01-01', anniv_date: recent, gender: 'Other' })).toBe(200);
    expect(customer).toMatchObject({ birthDate: '2026-01-01', anniversary: recent, gender: 'Other' });
  });

  test('is identified by the token, not by request parameters', async () => {
    const { customer } = backend.world.signIn('9700000003', { name: 'Asha' });
    const { token } = backend.world.signIn('9700000004', { name: 'Bela' });
    const { data } = await ask('GET', `/main/users/user/v3?user_id=${customer.id}`, { token });
    expect(data.data.first_name).toBe('Bela');
  });

  test('is rejected with a missing, forged or expired token', async () => {
    const { token } = backend.world.signIn('9000000005');
    const [head, , signature] = token.split('.');
    const other = Buffer.from(JSON.stringify({ sub: '6100000001', exp: 9_999_999_999 })).toString(
      'base64url',
    );
    const unsigned = `${Buffer.from('{"alg":"none","typ":"JWT"}').toString('base64url')}.${other}.`;
    const status = async (each?: string) => (await ask('GET', '/main/users/user/v3', { token: each })).status;
    expect(await status(token)).toBe(200);
    expect(await Promise.all([undefined, `${head}.${other}.${signature}`, unsigned].map(status))).toEqual([
      401, 401, 401,
    ]);
    backend.world.clock.pass(91 * day);
    expect(await status(token)).toBe(401);
  });
});
