import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { Router } from '#/app/navigation/Router';
import { type AppStore, createStore } from '#/app/store';
import { setUserId } from '#/core/globalSlice';
import { stringConstants } from '#/core/vocabulary';
import { navigateToFeature } from '#/features/listing/openListing';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { fetchLaunchingSoonOffer } from '../wtwSlice';

jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({ WTW: () => jest.requireActual('./WTW').WTW }),
);

const noDate = 'New styles going live at 6 PM. Wishlist now!';
const products = '/admin/v1/public/launching_soon/products';
const backend = testBackend();
let store: AppStore;
beforeEach(async () => {
  store = createStore();
  render(
    <InApp store={store}>
      <Router />
    </InApp>,
  );
  await screen.findByRole('tab', { name: 'New' });
});

const tap = async (role: 'tab' | 'button', name: string) =>
  fireEvent.press(await screen.findByRole(role, { name }));
const openDrop = () => act(() => navigateToFeature('wtw-dropping-soon'));
const isSelected = (name: string) => screen.queryByRole('button', { name, selected: true });

test('what is new stands under its number; a tile to the drop leads there, open or not', async () => {
  await tap('tab', 'New');
  expect(await screen.findByText(/^\d+ styles younger/)).toBeTruthy();
  openDrop();
  expect(await screen.findByText(noDate)).toBeTruthy();
  await tap('tab', 'New Arrivals');
  openDrop();
  expect(await screen.findByText(noDate)).toBeTruthy();
});

async function comeAgain() {
  await tap('tab', 'Home');
  await tap('tab', 'New');
}
/** The phone shows the app again. */
function bringAppBack() {
  const listeners = jest.mocked(AppState.addEventListener).mock.calls;
  act(() => listeners.findLast(([event]) => event === 'change')?.[1]('active'));
}

test.each([
  ['at the next visit', comeAgain],
  ['when the app is back in front', bringAppBack],
])('an offer that did not come is asked for %s, and begins the countdown', async (_, comeBack) => {
  backend.fail('/admin/v1/public/launching_soon', { status: 500, times: 1 });
  act(() => {
    store.dispatch(fetchLaunchingSoonOffer(false));
  });
  openDrop();
  expect(await screen.findByText(noDate)).toBeTruthy();
  await waitFor(() => expect(store.getState().wtw.hasLaunchingSoonOfferFailed).toBe(true));
  await comeBack();
  expect(await screen.findByRole('timer', { name: /^ ?19 hours/ })).toBeTruthy();
  expect(screen.queryByText(noDate)).toBeNull();
});

test('a chip narrows the drop until the shopper leaves the page', async () => {
  openDrop();
  await tap('button', 'T-Shirts');
  await waitFor(() => expect(store.getState().wtw.isLaunchingSoonLoading).toBe(false));
  expect(isSelected('T-Shirts')).toBeTruthy();
  await tap('tab', 'New Arrivals');
  await tap('tab', 'Worth the Wait');
  expect(isSelected('All')).toBeTruthy();
  await waitFor(() =>
    expect(store.getState().wtw.launchingSoonTotalCount).toBe(backend.world.catalogue.launching().length),
  );
});

test('a drop that did not come is asked for again; a wish in it is confirmed', async () => {
  store.dispatch(setUserId('1'));
  backend.fail(products, 500);
  openDrop();
  expect(await screen.findByText('The styles of the drop could not be loaded.')).toBeTruthy();
  backend.heal();
  act(() => {
    store.dispatch(fetchLaunchingSoonOffer(false));
  });
  await tap('button', 'Try again');
  const [heart] = await screen.findAllByRole('button', { name: 'Add to wishlist' });
  fireEvent.press(heart);
  expect(await screen.findByText(stringConstants.toastWishlist)).toBeTruthy();
});
