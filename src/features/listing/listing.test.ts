/*
 * Checks listings from single helpers up to whole request cycles. The first tests call the helpers
 * or one reducer directly; the others dispatch requests to a store, wait until its loading flags
 * clear and then inspect the state. The test backend can hold, fail or replace an answer, which
 * lets a test decide the order in which responses arrive.
 */
import { createStore } from '#/app/store';
import { until } from '#/app/testing';
import { setLocation } from '#/core/globalSlice';
import { testBackend } from '../../../backend/testing';
import { filterGroups, sortSizes } from './filterGroups';
import { fetchListing, toQuery } from './listingApi';
import { fetchPLPFiltersData, plpSlice, resetProductList } from './plpSlice';
import type { FacetValue, ListingFilters, ProductSummary } from './types';

const { restoreList, fetchProductList, fetchProductListSuccess, fetchPLPChipsData } = plpSlice.actions;

/**
 * `values(5, 2)` gives `value 1` with count 5 and `value 2` with count 2.
 */
const values = (...counts: number[]): FacetValue[] =>
  counts.map((count, index) => ({ attribute_value: `value ${index + 1}`, count }));

/**
 * All sizes get the same count, so only their names can affect the order.
 */
const sizes = (...names: string[]): FacetValue[] =>
  names.map((attribute_value) => ({ attribute_value, count: 9 }));

/**
 * The id may be a number or a string, as the list reducers compare ids as text. The cast hides the
 * other product fields, which are absent here.
 */
const product = (id: number | string) =>
  ({ id, shopify_product_id: id, variants: [] }) as unknown as ProductSummary;

// Letter sizes come first, from small to large, then numbers in ascending order. A name that is
// neither, such as `ONE`, goes last.
test.each([
  [['L', '32', 'XS', '28', 'M'], 'XS M L 28 32'],
  [['3XL', '2XL', 'ONE', 'S'], 'S 2XL 3XL ONE'],
  [[], ''],
])('sizes %j are sorted', (names, expected) => {
  expect(
    sortSizes(sizes(...names))
      .map((size) => size.attribute_value)
      .join(' '),
  ).toBe(expected);
});

test('filter groups are ordered, and omitted when they offer too little choice', () => {
  // `color` keeps only its value with count 5, while `rating` keeps even counts 1 and 2. `fit`,
  // with a single value, is left out altogether.
  const answer = {
    collar: values(4, 4),
    style: values(9, 9),
    occassion: values(9, 9),
    rating: values(1, 2),
    fit: values(9),
    color: values(5, 2, 1),
    size: sizes('M', 'S'),
    product_type: values(7, 3),
    shopify_product_type: values(8, 8, 8),
  };
  // A 0 in the expected list is a group whose title is present with no values of its own.
  const groups = filterGroups(answer, true);
  expect(Object.entries(groups).map(([title, shown]) => `${title} ${shown.length}`)).toEqual([
    'sort by 0',
    'delivery time 0',
    'Category 2',
    'size 2',
    'color 1',
    'Customer Review 2',
    'collar 2',
    'price 0',
  ]);
  expect(Object.keys(filterGroups({}, false))).toEqual(['sort by', 'price']);
});

test('for a duplicate parameter the later value is sent, at the first one’s position', () => {
  // `Category` is renamed to `product_type` as well, so its value replaces `Shirts` but stays
  // ahead of `size`.
  const filters = { product_type: 'Shirts', size: 'M,32', Category: 'Jeans,Chinos', quick_com: true };
  expect(toQuery(filters, { Category: 'product_type' })).toBe(
    'product_type=Jeans%2CChinos&size=M%2C32&quick_com=true',
  );
});

test('pinned products come first, without duplicates', () => {
  const store = createStore();
  store.dispatch(resetProductList([product(12), product(7)]));
  // The answer's `'12'` matches pinned 12 once both are text, so only product 3 is appended. The
  // reset has to come first, because it sets the pinned products.
  store.dispatch(
    fetchProductListSuccess({ products: [product('12'), product(3)], total_count: 2, productListCount: 2 }),
  );
  expect(store.getState().plp.productList).toEqual([product(12), product(7), product(3)]);
});

describe('with the services', () => {
  const backend = testBackend();

  const indiranagar = { lat: 12.9784, lon: 77.6408 };

  // Each call gets a store of its own unless one is passed, so lists don't leak between tests.
  const open = (filters: ListingFilters, store = createStore()) => {
    const plp = () => store.getState().plp;
    // The page is read before the reducer raises `pageCount`: after the first request it is 2, so
    // the next call asks for page 2 and leaves 3.
    const ask = (refetch: boolean, others = filters) =>
      store.dispatch(
        fetchProductList({
          refetch,
          params: { page: refetch ? 1 : plp().pageCount, limit: 25 },
          filters: others,
        }),
      );
    // Call this after `ask`, whose reducer raises a flag at once; an idle store would satisfy the
    // condition immediately. Failures clear the flags too, so a failed request also settles.
    const settled = async () => {
      await until(
        store,
        ({ plp }) => !(plp.loading || plp.isPLPLoading || plp.isFilterLoading || plp.isChipsLoading),
      );
      return plp();
    };
    return { store, plp, ask, settled };
  };

  test('pages append, and a failed page is requested again', async () => {
    const { plp, ask, settled } = open({});
    ask(true);
    await settled();
    backend.fail('/main/products/plp/v2', 404);
    ask(false);
    // The first request sets `pageCount` to 2, the second raises it to 3 and the failure puts it
    // back to 2. The count still holds the 100 products of the first page.
    expect(await settled()).toMatchObject({ hasFailed: true, pageCount: 2, productListCount: 100 });
    backend.heal();
    while (plp().productListCount < plp().productListTotalCount) {
      ask(false);
      await settled();
    }
    const ids = plp().productList.map((each) => (each as ProductSummary).shopify_product_id);
    expect(ids).toHaveLength(plp().productListTotalCount);
    expect(new Set(ids).size).toBe(ids.length);
  });

  test('stale responses are ignored', async () => {
    const { ask, settled } = open({ product_type: 'Shirts' });
    // Only the first request is held. Waiting for `arrived` makes sure that it is the one for
    // shirts, before the second request raises `listQuery` and makes its answer stale.
    const release = backend.fail('/main/products/plp/v2', { held: true, times: 1 });
    ask(true);
    await release.arrived;
    ask(true, { product_type: 'Jeans' });
    await settled();
    await release();
    const { productList } = await settled();
    expect(new Set(productList.map((each) => (each as ProductSummary).shopify_product_type))).toEqual(
      new Set(['Jeans']),
    );
  });

  test('the quick-delivery filter fetches further pages, but not without a position', async () => {
    const { store, ask, settled } = open({ sort_by: 'selling_price', sort_order: 'desc', quick_com: true });
    ask(true);
    // Without a position the first page counts as the end, so the search stops after 100 products
    // even though none was kept.
    expect(await settled()).toMatchObject({ productList: [], productListCount: 100 });

    store.dispatch(setLocation(indiranagar));
    ask(true);
    const { productList } = await settled();
    // The search goes on until it has 10 matches or the list ends; this expects that enough exist.
    expect(productList.length).toBeGreaterThanOrEqual(10);
    expect(productList.every((each) => (each as ProductSummary).quick_com)).toBe(true);
  });

  test('a search for quick deliveries ends on an empty page and shows what it has found', async () => {
    const { store, ask, settled } = open({ quick_com: true });
    const page = await fetchListing({ refetch: true, params: { page: 1, limit: 25 }, filters: {} });
    // A real product supplies the full shape, and its only variant is stocked exactly at the
    // user's position.
    const near = { ...page.products[0], variants: [quickVariant(indiranagar)] };
    const answer = (products: unknown[]) => ({ body: { data: { products, total_count: 900 } }, times: 1 });
    store.dispatch(setLocation(indiranagar));
    // Faults apply in reverse order of registration.
    backend.fail('/main/products/plp/v2', answer([]));
    backend.fail('/main/products/plp/v2', answer([near, { ...product(1), selling_price: 999 }]));
    ask(true);
    // The first page yields one match of two products. As 2 is below 900 and 1 below 10, the next
    // page is requested, which raises `pageCount` from 2 to 3. That page is empty, so the total
    // becomes the 2 products received.
    expect(await settled()).toMatchObject({
      productList: [{ quick_com: true }],
      productListCount: 2,
      productListTotalCount: 2,
      pageCount: 3,
    });
  });

  test('the product count follows the latest selection and keeps the filter groups', async () => {
    const { store, settled } = open({});
    const ask = (refetch: boolean, filters: ListingFilters) =>
      store.dispatch(fetchPLPFiltersData({ refetch, params: { category: 'collection' }, filters }));
    const release = backend.fail('/main/products/filters/v2', { held: true, times: 1 });
    ask(true, {});
    await release.arrived;
    // Without `refetch` this request takes over the count but not the groups, which still belong
    // to the held request.
    ask(false, { Category: 'Shirts', size: 'M' });
    await settled();
    // The late answer must fill the groups and leave the newer count untouched.
    await release();
    const { filtersData, filteredProductCount } = await settled();
    const { total_count } = await fetchListing({
      refetch: true,
      params: { page: 1, limit: 25 },
      filters: { Category: 'Shirts', size: 'M' },
    });
    expect(filteredProductCount).toBe(total_count);
    expect(filtersData.Category.length).toBeGreaterThan(3);
  });

  test('a screen restores its list after another screen replaced it', async () => {
    const { store, plp, ask, settled } = open({ product_type: 'Shirts' });
    ask(true);
    store.dispatch(fetchPLPChipsData({ product_type: 'Shirts' }));
    const shirts = await settled();
    expect(shirts.PLPChipsData.length).toBeGreaterThan(3);

    store.dispatch(resetProductList([]));
    const release = backend.fail('/main/products/plp/v2', { held: true, times: 1 });
    ask(true, { product_type: 'Jeans' });
    // Restoring raises `listQuery`, so the held answer for jeans is dropped when it is released.
    store.dispatch(restoreList(shirts));
    await release();
    // `toBe` checks that the very same array is put back, not a copy.
    expect(plp().productList).toBe(shirts.productList);
    expect(plp()).toMatchObject({ loading: false, pageCount: 2 });

    // Left while its next page was loading, which then has to be requested again.
    ask(false);
    // This snapshot has `pageCount` 3 and `isPLPLoading` set. Restoring it treats the pending page
    // as failed, so the count returns to 2 and page 2 is asked for again.
    const leftEarly = plp();
    store.dispatch(resetProductList([]));
    store.dispatch(restoreList(leftEarly));
    expect(plp()).toMatchObject({ isPLPLoading: false, pageCount: 2, productList: shirts.productList });
    ask(false);
    expect((await settled()).pageCount).toBe(3);
  });
});

/**
 * One unit in quick-delivery stock and none elsewhere. Test bodies run after the module has
 * loaded, so they can use this constant from above its definition.
 */
const quickVariant = ({ lat, lon }: { lat: number; lon: number }) => ({
  size: 'M',
  variant_id: 1,
  inventory_quantity: 1,
  total_omni_inventory: 0,
  location_info: [{ lat, lon, omni_inventory: 0, quick_com_inventory: 1 }],
});
