import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { type AppStore, createStore } from '#/app/store';
import { setIsPlusStore } from '#/core/globalSlice';
import { allTypes } from '#/core/utils/productTypes';
import { Feed } from '#/ui/organisms/Feed/Feed';
import { inApp } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { setRefetchNP } from '../homeSlice';
import { useNewAndPopular } from '../useNewAndPopular';
import { NewAndPopular, NewAndPopularChips } from './NewAndPopular';

const path = '/main/products/new-and-popular/v2';
const backend = testBackend();
let store: AppStore;
beforeEach(() => {
  store = createStore();
});

const home = () => store.getState().home;
const asked = () =>
  backend.asked
    .filter((request) => request.includes(path))
    .map((request) => request.replace(/.*page=/, '').replace('&limit=25', ''));

const rail = (isInViewport: boolean) => (
  <Feed>
    <NewAndPopularChips />
    <NewAndPopular isInViewport={isInViewport} />
  </Feed>
);

test('the rail loads near the viewport, and a chip filters it', async () => {
  const { rerender } = render(rail(false), { wrapper: inApp(store) });
  expect(asked()).toEqual([]);
  rerender(rail(true));
  fireEvent.press(await screen.findByRole('button', { name: 'Half Shirts' }));
  await waitFor(() => expect(home().newAndPopularList).not.toHaveLength(0));
  expect(screen.getByRole('button', { name: 'Half Shirts', selected: true })).toBeTruthy();
  expect(new Set(home().newAndPopularList.map((product) => product.shopify_product_type))).toEqual(
    new Set(['Half Shirts']),
  );
  expect(asked()).toEqual(['1', '1&shopify_product_type=Half+Shirts']);
});

test('every row of chips marks the type that the rail shows, also when it could not be loaded', async () => {
  render(
    <>
      {rail(true)}
      {rail(false)}
    </>,
    { wrapper: inApp(store) },
  );
  const marked = (name: string) => screen.queryAllByRole('button', { name, selected: true });
  const [chip] = await screen.findAllByRole('button', { name: 'Half Shirts' });
  backend.fail(path, 500);
  fireEvent.press(chip);
  await screen.findAllByRole('button', { name: 'Refetch' });
  expect([marked('Half Shirts').length, marked('All').length]).toEqual([2, 0]);
  backend.heal();
  act(() => void store.dispatch(setRefetchNP(true)));
  await waitFor(() => expect(marked('All')).toHaveLength(2));
});

test('a failed rail shows an error and can be retried', async () => {
  backend.fail(path, 500);
  render(rail(true), { wrapper: inApp(store) });
  const refetch = await screen.findByRole('button', { name: 'Refetch' });
  backend.heal();
  fireEvent.press(refetch);
  expect(await screen.findByRole('button', { name: 'T-Shirts' })).toBeTruthy();
  expect(screen.queryByText('Could not load the content')).toBeNull();
});

test('another store has its rail loaded once, however many screens show it', async () => {
  render(
    <>
      {rail(false)}
      {rail(false)}
    </>,
    { wrapper: inApp(store) },
  );
  act(() => {
    store.dispatch(setIsPlusStore(true));
    store.dispatch(setRefetchNP(true));
  });
  await waitFor(() => expect(home().newAndPopularList).not.toHaveLength(0));
  expect(asked()).toEqual(['1&style=Quelto%20Plus']);
});

test('loads one next page at a time for the same query, and retries a failed page', async () => {
  const { result } = renderHook(useNewAndPopular, { wrapper: inApp(store) });
  const { fetchNewAndPopularData: fetchPage } = result.current;
  const settled = () => waitFor(() => expect(home().newAndPopularPaging.status).not.toBe('loading'));

  act(() => fetchPage('Shirts', true));
  act(() => fetchPage(allTypes));
  await settled();
  backend.fail(path, { status: 500, times: 1 });
  for (const _ of ['fails', 'second page', 'third page']) {
    act(() => fetchPage(allTypes));
    act(() => fetchPage(allTypes));
    await settled();
  }
  const type = '&shopify_product_type=Shirts';
  expect(asked()).toEqual([`1${type}`, `2${type}`, `2${type}`, `3${type}`]);
  expect(home().newAndPopularList).toHaveLength(Math.min(75, home().newAndPopularTotalCount));
});
