/*
 * Runs the shop screen in the app's router with a test backend, and checks what is on screen, the
 * route and the recorded events. Each test calls `open`, which creates the store that the test
 * then works on. A backend failure has to be set before that call, so that the first request
 * already meets it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Router } from '#/app/navigation/Router';
import { type AppStore, createStore } from '#/app/store';
import { setIsPlusStore } from '#/core/globalSlice';
import { getRouteName, navigationRef } from '#/core/navigation';
import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { fetchShopList } from '../shopSlice';

// Jest hoists this call above the imports, so the factory cannot use imported names and loads what
// it needs with `requireActual`.
jest.mock('#/app/navigation/screens', () =>
  jest
    .requireActual('#/app/navigation/testing')
    .onlyScreens({ Shop: () => jest.requireActual('./Shop').Shop }),
);

const path = '/main/search/shop/v6';
const note = 'Could not load the content';
const backend = testBackend();
let store: AppStore;

const tab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
async function open() {
  store = createStore();
  render(
    <InApp store={store}>
      <Router />
    </InApp>,
  );
  // The tab bar may not be there right after `render`, so it is awaited before the press.
  await screen.findByRole('tab', { name: 'Shop' });
  tab('Shop');
}
const find = (name: string) => screen.findByRole('button', { name });

test('a chip narrows the cards, and a card opens its listing', async () => {
  await open();
  expect(await find('Jeans')).toBeTruthy();
  fireEvent.press(await find('Footwear'));
  expect(screen.getByRole('button', { name: 'Footwear', selected: true })).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Jeans' })).toBeNull();

  // Drops the events recorded so far, so that the match below can only come from this tap.
  forgetEvents();
  fireEvent.press(await find('Shoes'));
  expect(getRouteName()).toBe('PLP');
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ key: 'product_type', title: 'Shoes' });
  expect(recordedEvents()).toContainEqual(
    expect.objectContaining({
      name: 'select_promotion',
      params: expect.objectContaining({ creative_name: 'Shop_Shoes_product_type', creative_slot: 'Shop' }),
    }),
  );
});

test('in a store without the chosen chip, all cards show', async () => {
  await open();
  fireEvent.press(await find('Footwear'));
  // `act` flushes the updates of both dispatches, while the answer to the request is awaited by
  // `find` below. Footwear is still the chosen chip here, and must not filter out the new store's
  // cards.
  act(() => {
    store.dispatch(setIsPlusStore(true));
    store.dispatch(fetchShopList({ isPlusStore: true }));
  });
  expect(await find('Plus Shirts')).toBeTruthy();
  expect(await find('Plus Jeans')).toBeTruthy();
  expect(backend.asked.at(-1)).toContain('store=plus');
});

test('a failed card request is retried on tap and on the next visit', async () => {
  backend.fail(path, 500);
  await open();
  expect(await screen.findByText(note)).toBeTruthy();
  expect(screen.getByRole('header', { name: 'NEW AND POPULAR' })).toBeTruthy();
  fireEvent.press(await find('Refetch'));
  // The note goes as soon as the retry starts. Seeing it gone first proves that the next sighting
  // belongs to the second failure.
  expect(screen.queryByText(note)).toBeNull();
  expect(await screen.findByText(note)).toBeTruthy();

  backend.heal();
  // Leaving for another tab and returning makes the new visit, which loads the cards without a tap
  // on Refetch.
  tab('New');
  tab('Shop');
  expect(await find('Jeans')).toBeTruthy();
  expect(screen.queryByText(note)).toBeNull();
});
