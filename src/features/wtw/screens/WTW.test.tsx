/*
 * Renders the app's router with a fresh store for each test and checks the tab against a test
 * backend. The tests act by taps, navigation calls or dispatched actions, then look at the
 * rendered text, the `wtw` state or the requests recorded in `backend.asked`. Failures are
 * arranged through `backend.fail` before the action that meets them. Since responses arrive later,
 * nearly every step waits for its result before the next begins.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Router } from '#/app/navigation/Router';
import { type AppStore, createStore } from '#/app/store';
import { setUserId } from '#/core/globalSlice';
import { getRouteName, goBack, push } from '#/core/navigation';
import { stringConstants } from '#/core/vocabulary';
import { setLoginAccessToken } from '#/features/account/loginSlice';
import { navigateHandler } from '#/features/links';
import { navigateToFeature } from '#/features/listing/openListing';
import { resetProductList } from '#/features/listing/plpSlice';
import { InApp, setAppState } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { fetchLaunchingSoonOffer, fetchLaunchingSoonOfferSuccess } from '../wtwSlice';

// Jest hoists this call above the imports, so the factory loads modules with `requireActual`
// instead of using imported names. Each screen is wrapped in a function, which delays loading its
// module until that function is called.
jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    WTW: () => jest.requireActual('./WTW').WTW,
    PLP: () => jest.requireActual('#/features/listing/screens/PLP').PLP,
  }),
);

/**
 * Shown while the start of the drop is unknown, so it proves both that the drop page is open and
 * that no countdown runs.
 */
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
  // Waits for the tab bar, because some tests navigate in their first statement.
  await screen.findByRole('tab', { name: 'New' });
});

/**
 * `findByRole` waits for the element, so a tap may directly follow an action whose result renders
 * later.
 */
const tap = async (role: 'tab' | 'button', name: string) =>
  fireEvent.press(await screen.findByRole(role, { name }));
const openDrop = () => act(() => navigateToFeature('wtw-dropping-soon'));
/**
 * `queryByRole` gives null instead of throwing when the chip exists but is not selected.
 */
const isSelected = (name: string) => screen.queryByRole('button', { name, selected: true });

test('shows new arrivals with their count; a drop tile opens the drop, whether or not the tab is mounted', async () => {
  await tap('tab', 'New');
  expect(await screen.findByText(/^\d+ styles younger/)).toBeTruthy();
  openDrop();
  expect(await screen.findByText(noDate)).toBeTruthy();
  // This tap changes the page inside `WTW` without touching the route, so the second `openDrop`
  // has to win over a page chosen by hand.
  await tap('tab', 'New Arrivals');
  openDrop();
  expect(await screen.findByText(noDate)).toBeTruthy();
});

test('a search or tile for new arrivals leaves the drop', async () => {
  openDrop();
  await screen.findByText(noDate);
  act(() => navigateToFeature('wtw'));
  await screen.findByText(/^\d+ styles younger/);
});

test('the new arrivals are back after a collection link', async () => {
  const { catalogue } = backend.world;
  // The first product in this order stands for the tab's own list, before and after the detour to
  // the jeans.
  const [newest] = catalogue.list({ sort_by: 'published_at' });
  await tap('tab', 'New');
  await screen.findByText(newest.title);
  // A link arrives outside React's batching, so the tab renders the emptied list before it is covered.
  act(() => void store.dispatch(resetProductList([])));
  act(() => navigateHandler('quelto://app/collections/jeans', store.dispatch));
  await screen.findByText(catalogue.list({ product_type: 'Jeans' })[0].title);
  act(goBack);
  await screen.findByText(newest.title);
});

test('the drop reloads at its start, also while another screen is in front', async () => {
  const reloads = () => backend.asked.filter((request) => request.includes(products)).length;
  openDrop();
  // The first load has to be complete before requests are counted, so that `before` includes it
  // and the later increase can only come from the reload.
  await waitFor(() => expect(store.getState().wtw.launchingSoonTotalCount).toBeGreaterThan(0));
  const before = reloads();
  // The start lies two seconds ahead, which leaves time to put another screen in front before it
  // passes.
  const start_time = Date.now() + 2000;
  act(() => {
    const offer = {
      sku_list: [],
      offer_details: { ...backend.world.shop.drop.offer_details, start_time, end_time: start_time },
    };
    store.dispatch(fetchLaunchingSoonOfferSuccess(offer));
  });
  act(() => push('PDP', { productId: 1 }));
  await waitFor(() => expect(reloads()).toBe(before + 1));
  // Shows that the extra request was not sent before the start; the next check shows that the
  // reload did not navigate.
  expect(Date.now()).toBeGreaterThanOrEqual(start_time);
  expect(getRouteName()).toBe('PDP');
});

/**
 * Leaves the tab and returns, which gives its screen the focus again.
 */
async function comeAgain() {
  await tap('tab', 'Home');
  await tap('tab', 'New');
}

test.each([
  ['at the next visit', comeAgain],
  ['when the app is back in front', () => setAppState('active')],
])('a failed offer request is retried %s and starts the countdown', async (_, comeBack) => {
  // Only one request fails, so the retry gets a proper response.
  backend.fail('/admin/v1/public/launching_soon', { status: 500, times: 1 });
  act(() => {
    store.dispatch(fetchLaunchingSoonOffer(false));
  });
  openDrop();
  expect(await screen.findByText(noDate)).toBeTruthy();
  // A retry is sent only if the failure flag is already set, so coming back before this point
  // would do nothing.
  await waitFor(() => expect(store.getState().wtw.hasLaunchingSoonOfferFailed).toBe(true));
  await comeBack();
  expect(await screen.findByRole('timer', { name: /^ ?19 hours/ })).toBeTruthy();
  expect(screen.queryByText(noDate)).toBeNull();
});

test('a chip narrows the drop until the shopper leaves the page', async () => {
  openDrop();
  await tap('button', 'T-Shirts');
  // Any status but "loading" means that the request for the chip has ended, so the taps below do
  // not overtake it.
  await waitFor(() => expect(store.getState().wtw.launchingSoonPaging.status).not.toBe('loading'));
  expect(isSelected('T-Shirts')).toBeTruthy();
  await tap('tab', 'New Arrivals');
  await tap('tab', 'Worth the Wait');
  expect(isSelected('All')).toBeTruthy();
  // The total must be that of the whole drop again, not just of the T-shirts: leaving the page
  // reloads it for all types.
  await waitFor(() =>
    expect(store.getState().wtw.launchingSoonTotalCount).toBe(backend.world.catalogue.launching().length),
  );
});

test('a failed drop request is retried; wishlisting a product is confirmed', async () => {
  const { customer, token } = backend.world.signIn('9700000009');
  store.dispatch(setLoginAccessToken(token));
  store.dispatch(setUserId(String(customer.id)));
  // Without `times`, the failure lasts until `heal`, so the error text stays until the button is
  // pressed.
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
