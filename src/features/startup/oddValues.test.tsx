/*
 * Starts the whole app with malformed responses or stored records and checks that the main pages
 * still open. Each test prepares its fault or record, calls start and then opens pages by route or
 * by button. Many checks wait on the store or on the backend's list of requests, and a check after
 * each test fails it if a section threw behind its boundary.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { press } from '#/app/flowTesting';
import { Root } from '#/app/Root';
import { createStore } from '#/app/store';
import { push } from '#/core/navigation';
import { loggedLines, logLine } from '#/platform/crashLog';
import { InApp } from '#/ui/testing';
import type { Fault } from '../../../backend/faults';
import { testBackend } from '../../../backend/testing';

const backend = testBackend();
const shirt = { id: 7183631, title: 'First Local Oxford Shirt in Sky' };

beforeEach(() => {
  // Marks where this test's part of the crash log begins, since lines of earlier tests may still
  // be in it.
  logLine('test');
  return AsyncStorage.clear();
});
// A section's boundary keeps the page up, so only the crash log shows that it threw.
afterEach(() => {
  // With the lines a, test, b the mark is at index 1, so slice(2) leaves b. Without a mark,
  // lastIndexOf gives -1 and the whole log is checked.
  const lines = loggedLines().slice(loggedLines().lastIndexOf('test') + 1);
  expect(lines.filter((line) => /^(Section|Error)==>/.test(line))).toEqual([]);
});

async function start() {
  const store = createStore();
  render(
    <InApp store={store}>
      <Root />
    </InApp>,
  );
  // The shop list and the static banners both belong to the last startup stage, so a test goes on
  // only once startup has got that far.
  await requested('/search/shop/');
  await waitFor(() => expect(store.getState().home.homeStaticBanners.quick_com_info).toBeTruthy());
  return store;
}

const requested = (path: string) => waitFor(() => expect(backend.asked.join()).toContain(path));

async function openProduct() {
  act(() => push('PDP', { productId: shirt.id }));
  await screen.findByRole('header', { name: shirt.title });
}

/** Replaces by null every array that lies inside `depth` others. */
function nullLists(value: unknown, depth: number): unknown {
  // Only arrays use up depth, objects do not. At depth 1, { a: [{ b: [5] }] } becomes { a: [{ b:
  // null }] }; at depth 0 it becomes { a: null }.
  if (Array.isArray(value)) return depth ? value.map((item) => nullLists(item, depth - 1)) : null;
  if (typeof value !== 'object' || !value) return value;
  return Object.fromEntries(Object.entries(value).map(([key, each]) => [key, nullLists(each, depth)]));
}

test.each([
  ['every list', 0],
  ['every list inside a list', 1],
])('home, listing, product and sale page open when %s of every response is null', async (_, depth) => {
  backend.fail('*', { edit: (body) => nullLists(body, depth) });
  const { getState } = await start();

  act(() => push('PLP', { category: 'product_type', key: 'product_type', value: 'Shirts' }));
  await requested('/products/plp/');
  await waitFor(() =>
    expect(getState().plp).toMatchObject({ loading: false, isChipsLoading: false, isFilterLoading: false }),
  );

  await openProduct();
  await press('Reviews');
  await waitFor(() => {
    expect(getState().pdp.sizeInfoData[shirt.id]).toBeDefined();
    expect(getState().pdp.shopTheLookData[shirt.id]).toBeDefined();
    expect(getState().reviews.productReviews[shirt.id]?.imagesPaging.page).toBe(2);
  });

  act(() => push('SaleHome'));
  await requested('/sale-feed');
  await waitFor(() => {
    // The status is compared with 'loading' alone, so a list that failed counts as finished just
    // like one that loaded.
    const { isSaleHeroCarouselLoading, offersLoading, topProductsPaging } = getState().SaleHome;
    expect(isSaleHeroCarouselLoading || offersLoading || topProductsPaging.status === 'loading').toBe(false);
  });
  screen.getByRole('header', { name: 'Sale' });
});

const setField = (name: string, value: unknown): Fault => ({
  // The replacer sees the keys at every depth, so the field is replaced wherever it occurs. The
  // result is a copy, which leaves the original body unchanged.
  edit: (body) => JSON.parse(JSON.stringify(body, (key, each) => (key === name ? value : each))),
});

test('a size chart of {} is a failure, and is not reported as an empty chart', async () => {
  backend.fail('/main/products/size-chart/v2', { body: { data: {} } });
  await start();
  await openProduct();
  await press('SIZE CHART');
  await screen.findByText(/size chart could not be loaded/i);
  // A response that cannot be read must not be counted as a product without a size chart.
  expect(backend.world.emptySizeCharts).toEqual([]);
});

test('a category rating of null is left out', async () => {
  backend.fail('/main/products/reviews/v2', setField('ratings', { Fit: null, Comfort: 4.4 }));
  await start();
  await openProduct();
  await press('Reviews');
  fireEvent.press(await screen.findByRole('tab', { name: 'Category Review' }));
  // Comfort is awaited first, because the absence of Fit proves nothing until the ratings are on
  // the screen.
  await screen.findByText('Comfort');
  expect(screen.queryByText('Fit')).toBeNull();
});

// Each record has a wrong shape: an object as pincode, null for a switch, a string in place of the
// record, or coordinates that are not numbers.
test.each([
  ['app', { pinCode: { a: 1 }, preference: 'pinCode', area: 7 }],
  ['app', { isPlusStore: null, plpGrid: 'none' }],
  ['app', 'a string'],
  ['location', { lat: {}, long: [] }],
])('home and product page open with the stored record %s: %j', async (key, record) => {
  await AsyncStorage.setItem(key, JSON.stringify(record));
  const { getState } = await start();
  await screen.findByRole('button', { name: 'SHOP LONG WEEKEND' });
  await openProduct();
  await screen.findByRole('radio', { name: /Size M/ });
  // The unknown grid 'none' and a missing grid both end as Grid22Svg, and the malformed
  // coordinates end as no location.
  expect(getState().global).toMatchObject({ location: null, selectedPLPGrid: 'Grid22Svg' });
});
