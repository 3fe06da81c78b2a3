/*
 * Drives the category listing through the app's router and store against a test backend, and
 * compares the screen and the `plp` state with what the backend's catalogue lists for the same
 * query. Each test starts with a new store and a freshly rendered app on its home screen, then
 * opens a listing through `navigateToPLP2`, as tiles and links do.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Router } from '#/app/navigation/Router';
import { type AppStore, createStore } from '#/app/store';
import { goBack, push } from '#/core/navigation';
import { getLocalStorageItem } from '#/core/storage';
import { setQcStatus } from '#/features/delivery/clickPostSlice';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { CUTSIZE_COLLECTION_ID, navigateToPLP2 } from '../openListing';
import { setBannersData } from '../plpSlice';

// Jest hoists this call above the imports, so the factory cannot use imported names and requires
// what it needs itself.
jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({ PLP: () => jest.requireActual('./PLP').PLP }),
);

const backend = testBackend();
let store: AppStore;
beforeEach(async () => {
  store = createStore();
  render(
    <InApp store={store}>
      <Router />
    </InApp>,
  );
  // Keeps a test from navigating before the router is up. The "All" variant accepts the text more
  // than once, where `findByText` would throw.
  await screen.findAllByText('home');
});

/**
 * The async callback makes `act` flush promise callbacks as well as effects, so the requests that
 * a step sets off have begun when it returns.
 */
const step = (take: () => void) => act(async () => take());
const open = (value: string, key = 'product_type') =>
  step(() => navigateToPLP2({ key, value, title: value, dispatch: store.dispatch }));
/**
 * Waits for the button to appear, so a test can list its taps one after the other without waiting
 * in between.
 */
const press = async (name: string | RegExp) => {
  const button = await screen.findByRole('button', { name });
  await step(() => fireEvent.press(button));
};
const firstStyle = (query: Record<string, string>) => backend.world.catalogue.list(query)[0].title;

test('the number on APPLY is the number of styles that are listed then', async () => {
  await open('Shirts');
  await screen.findByText(firstStyle({ product_type: 'Shirts' }));
  await press('Filter and sort');
  await press('size');
  await press('XS');
  // Taken from the catalogue instead of a fixed number, so the test survives a change of the
  // sample products.
  const { length } = backend.world.catalogue.list({ product_type: 'Shirts', size: 'XS' });
  await press(`APPLY (${length})`);
  await waitFor(() =>
    expect(store.getState().plp).toMatchObject({ loading: false, productListTotalCount: length }),
  );

  // A chip resets the filters; "clear" keeps the chip.
  await press('Linen');
  // The chip drops the size XS, so the total has to move. Reading it at once could still give the
  // old count and make a wrong baseline for "clear".
  await waitFor(() => expect(store.getState().plp.productListTotalCount).not.toBe(length));
  const linen = store.getState().plp.productListTotalCount;
  await press('Filter and sort');
  await press('clear');
  await waitFor(() => expect(store.getState().plp.loading).toBe(false));
  expect(store.getState().plp.productListTotalCount).toBe(linen);
});

test('a listing is still there when another one was opened above it', async () => {
  await open('Shirts');
  const shirt = firstStyle({ product_type: 'Shirts' });
  await screen.findByText(shirt);
  const { productList } = store.getState().plp;
  // This puts a second PLP above the first, and both use the same slice. On the way back the first
  // one has to put its own list there again.
  await step(() => push('PLP', { category: 'product_type', key: 'product_type', value: 'Jeans' }));
  await screen.findByText(firstStyle({ product_type: 'Jeans' }));
  await step(goBack);
  screen.getByText(shirt);
  // `toBe` compares by reference, so the very same array must return; a list that was fetched
  // again would fail here even with equal products.
  expect(store.getState().plp.productList).toBe(productList);
});

test('a failed listing shows an error and loads on retry', async () => {
  backend.fail('/main/products/plp/v2', 404);
  await open('Jeans');
  await screen.findByText('That did not load');
  backend.heal();
  // With no products loaded, a retry starts again at page 1 and repeats the filter request too.
  await press('Try again');
  await screen.findByText(firstStyle({ product_type: 'Jeans' }));
});

test('a listing with a banner of its own is titled by it', async () => {
  const banner = { data: [], title: 'All the blues', desc: ['From ice to ink'] };
  // Banners are keyed by the listing's value, so "Jeans" finds this one and "Shirts" finds none.
  store.dispatch(setBannersData({ Jeans: banner }));
  await open('Jeans');
  await screen.findByRole('header', { name: 'All the blues' });
  await open('Shirts');
  await screen.findByText(firstStyle({ product_type: 'Shirts' }));
  expect(screen.queryByText('All the blues')).toBeNull();
});

test('the collection of last sizes asks for the sizes and remembers exactly the chosen ones', async () => {
  await open(CUTSIZE_COLLECTION_ID, 'collection');
  await screen.findByText('SHOP YOUR SIZE');
  // The second tap on M takes it back, which leaves L and 34 in the order in which they were
  // tapped.
  for (const size of ['M', 'L', '34', 'M']) await press(size);
  await press('APPLY');
  const { length } = backend.world.catalogue.list({ collection_id: CUTSIZE_COLLECTION_ID, size: 'L,34' });
  await waitFor(() => expect(store.getState().plp.productListTotalCount).toBe(length));
  expect(await getLocalStorageItem('luckySizes')).toEqual(['L', '34']);
});

test('APPLY shows no stale number after a failed count or an unticked delivery time', async () => {
  const count = (size: string) => backend.world.catalogue.list({ product_type: 'Shirts', size }).length;
  store.dispatch(setQcStatus(true));
  await open('Shirts');
  await press('Filter and sort');
  await press(/^delivery time/);
  await press('60 mins');
  await press('size');
  await press('S');
  // A second tap unticks the delivery time, so the number must be the one for size S alone.
  await press('60 mins');
  await screen.findByRole('button', { name: `APPLY (${count('S')})` });

  // Only the filter requests fail from here on; the list itself still loads, as the last
  // expectation shows.
  backend.fail('/main/products/filters/*', 400);
  await press('M');
  await waitFor(() => expect(store.getState().plp.isFilterLoading).toBe(false));
  // No number may follow the word, because the last one known belongs to S and not to S and M
  // together.
  await press(/^APPLY ?$/);
  await waitFor(() => expect(store.getState().plp.productListTotalCount).toBe(count('S,M')));
});

test('the filter and grid buttons do not wait for the chips', async () => {
  // The chips request stays unanswered for the whole test, yet the sheet must open and show its
  // count.
  backend.fail('/main/products/chips/v3', 'hang');
  await open('Shirts');
  await screen.findByText(firstStyle({ product_type: 'Shirts' }));
  await press('Filter and sort');
  await screen.findByRole('button', { name: /^APPLY \(\d+\)/ });
});
