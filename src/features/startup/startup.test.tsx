/*
 * Runs the startup hook against the test backend and checks what it restores, in which order it
 * sends requests and what happens when one fails or hangs. The home screen is reduced to that
 * hook, so its own sections add no requests. A test prepares the shopper, stored choices and
 * faults, calls start and waits on the store, where a filled shop list often shows that the last
 * stage was reached. Storage and credentials are cleared before each test, and each test closes
 * the app it started.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, render, waitFor } from '@testing-library/react-native';
import { Alert, Linking } from 'react-native';
import { Root } from '#/app/Root';
import { createStore } from '#/app/store';
import { setUserId } from '#/core/globalSlice';
import { getRouteName } from '#/core/navigation';
import { day } from '#/core/utils/timeUnits';
import { fetchEstimatedDeliveryDate } from '#/features/delivery/clickPostSlice';
import * as shown from '#/platform/afterShown';
import { appVersion } from '#/platform/deviceInfo';
import { clearCredentials, readCredentials, writeCredentials } from '#/platform/secureStore';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../backend/testing';

// Minimal home screen that only runs the startup hook.
jest.mock('#/app/navigation/screens', () => {
  // The modules are required in here because jest moves jest.mock above the imports, where the
  // file's imported names cannot be used yet.
  const Home = () => {
    jest.requireActual('./useSplashScreen').useSplashScreen();
    return null;
  };
  return jest.requireActual('#/app/navigation/testing').onlyScreens({ Home: () => Home });
});

// All permissions are denied.
jest.mock('#/platform/permissions', () => ({
  // Without the location permission, a delivery place has to come from the stored choices or a
  // saved address.
  checkPermission: async () => 'denied',
  requestPermission: async () => 'denied',
  openAppSettings: async () => {},
}));

const backend = testBackend();

beforeEach(async () => {
  await AsyncStorage.clear();
  await clearCredentials();
});

function start() {
  const store = createStore();
  const app = render(
    <InApp store={store}>
      <Root />
    </InApp>,
  );
  // Returns the store's methods next to close, so a test can take dispatch, getState and subscribe
  // from one object.
  return { ...store, close: app.unmount };
}

/** A shopper with two shirts in the bag, one on the wishlist and two addresses, who has signed in on this phone. */
async function signedInShopper() {
  const address = { name: 'Arjun Rao', phone: '9820012345', address1: 'Hill Road', province: 'Maharashtra' };
  const { customer, token } = backend.world.signIn('9820012345', {
    name: 'Arjun Rao',
    coins: 340,
    club: { isMember: true, spent: 20_000 },
    addresses: [
      { id: 1, address2: '4', city: 'Mumbai', zip: '400050', default: false, ...address },
      { id: 2, address2: '7', city: 'Mumbai', zip: '400001', default: true, ...address },
    ],
  });
  const [shirt] = backend.world.catalogue.list({ product_type: 'Shirts' });
  // Takes the variant out before setting it to 2, so the quantity that the tests expect does not
  // depend on how many the bag already held.
  backend.world.bags.takeOut(customer.id, Number(shirt.variants[0].variant_id));
  backend.world.bags.put(customer.id, Number(shirt.variants[0].variant_id), 2, 'set');
  backend.world.bags.wish(customer.id, shirt.shopify_product_id);
  // Signing in above only creates the session on the backend. Startup finds the shopper through
  // these stored credentials.
  await writeCredentials(String(customer.id), token);
  return { id: String(customer.id), token, shirt: shirt.shopify_product_id };
}

const remember = (choices: object) => AsyncStorage.setItem('app', JSON.stringify(choices));
const remembered = async () => JSON.parse((await AsyncStorage.getItem('app')) ?? '{}');

/** Index of the first request that contains each word. */
const placesOf = (words: string[]) =>
  words.map((word) => backend.asked.findIndex((request) => request.includes(word)));

test('the carousel is requested first, and a returning shopper’s state is restored', async () => {
  const { id, token, shirt } = await signedInShopper();
  // The grid and the sound differ from the defaults, Grid22Svg and false, so finding them in the
  // store shows that they were restored.
  await remember({ plpGrid: 'Grid11Svg', sound: true, preference: 'pinCode', pinCode: '560001' });
  // Delayed, to check that the next stage waits for the response.
  backend.fail('/admin/v5/home/carousel/', { late: 150 });
  backend.fail('/admin/v4/home/featured-category/', { late: 150 });
  const { getState, close } = start();

  await waitFor(() => expect(getState().cart.xEligibility.coins_balance).toBe(340));
  await waitFor(() => {
    const state = getState();
    expect(state.global).toMatchObject({
      userId: id,
      isXUser: true,
      isSoundOn: true,
      selectedPLPGrid: 'Grid11Svg',
      pinCode: '560001',
    });
    expect(state.login).toMatchObject({
      loginAccessToken: token,
      customersData: { first_name: 'Arjun Rao' },
    });
    expect(state.profileUpdate.customerData?.first_name).toBe('Arjun Rao');
    // Address 2 is the one marked as default in signedInShopper, although it is second in the
    // list.
    expect(state.savedAddress.defaultAddress?.id).toBe(2);
    expect(state.cart.quantity).toBe(2);
    expect(state.wishList.wishListedData).toEqual({ [shirt]: true });
    expect(state.home.homeStaticBanners.quick_com_info).toBeTruthy();
    expect(state.search.topSearches.length).toBeGreaterThan(0);
    expect(state.shop.shopList.length).toBeGreaterThan(0);
    expect(state.SaleHome.saleStartDate).toBeTruthy();
  });

  const stages = [
    // These two are sent together, so either may arrive first.
    ['/home/carousel/', '/launching_soon'],
    ['/message-bar', '/featured-category/'],
    [
      '/static/banners',
      '/delivery-checker/',
      '/user/v3',
      '/cart-items/',
      '/wishlist-items/',
      '/loyalty/',
      '/shop/',
    ],
  ].map(placesOf);
  expect(stages.flat()).not.toContain(-1);
  // The last request of a stage must come before the first of the next one. With places 0 and 1
  // for the first stage and 2 and 3 for the second, 1 is less than 2.
  expect(Math.max(...stages[0])).toBeLessThan(Math.min(...stages[1]));
  expect(Math.max(...stages[1])).toBeLessThan(Math.min(...stages[2]));
  // Startup and the login must share one profile request; a second one would make this length 2.
  expect(backend.asked.filter((request) => request.includes('/user/v3'))).toHaveLength(1);
  close();
});

test.each([
  ['/admin/v5/home/carousel/', 500],
  ['/admin/v5/home/carousel/', 'hang'],
  ['/admin/v4/home/featured-category/', 'hang'],
] as const)('%s answering %s holds nothing else up', async (path, fault) => {
  const { id } = await signedInShopper();
  backend.fail(path, fault);
  const started = Date.now();
  const { getState, close } = start();
  // The bag is requested in the last stage, so a quantity of 2 shows that startup went past the
  // faulty request.
  await waitFor(() => expect(getState().cart.quantity).toBe(2));
  expect(getState().global.userId).toBe(id);
  // Matters for the hanging requests, which never answer, so startup has to stop waiting for them
  // by itself.
  expect(Date.now() - started).toBeLessThan(10_000);
  close();
});

test('the login is restored before the first request, even on a slow network', async () => {
  const { id } = await signedInShopper();
  // No response ever arrives, so whatever the store holds about the login must come from the
  // phone.
  backend.fail('*', 'hang');
  const { getState, subscribe, close } = start();
  let requestsBefore: string[] | undefined;
  subscribe(() => {
    // Keeps the requests sent up to the first store change that has a user id. The ??= ignores
    // later changes, and the copy keeps later requests out of the list.
    if (getState().global.userId) requestsBefore ??= [...backend.asked];
  });
  expect(getState().global.isLoginRestored).toBe(false);
  await waitFor(() => expect(backend.asked).not.toEqual([]));
  expect(getState().global).toMatchObject({ userId: id, isLoginRestored: true });
  // An empty list, rather than undefined, proves both that the id was seen and that no request
  // came before it.
  expect(requestsBefore).toEqual([]);
  close();
});

// The columns after the title are the launch link, the user id set after startup, whether the
// sign-in sheet opens and the number of alerts expected.
test.each([
  ['said', 'quelto://app/cart', '', false, 1],
  ['not said behind the sign-in sheet', 'https://www.quelto.example/account/orders', '', true, 0],
  ['not said after a new sign-in', 'quelto://app/cart', '7', false, 0],
])('an expired login is cleared, which is %s', async (_, link, nextUser, isAsked, count) => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  const launchedWith = jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(link);
  // Collects the callbacks given to afterShown instead of running them, so the test decides when
  // the delayed message is due.
  const planned = jest.spyOn(shown, 'afterShown').mockReturnValue(() => {});
  // The clock goes back 91 days for the sign-in and forward again afterwards, so the login is 91
  // days old while the present time is unchanged.
  backend.world.clock.pass(-91 * day);
  await signedInShopper();
  backend.world.clock.pass(91 * day);
  const { dispatch, getState, close } = start();
  await waitFor(() => expect(getState().shop.shopList.length).toBeGreaterThan(0));
  expect(getState().global.userId).toBe('');
  expect(await readCredentials()).toBeNull();
  await waitFor(() => expect(getState().global.showLoginModal).toBe(isAsked));
  // The id '7' acts as a new sign-in before the message is due, while an empty id leaves the
  // shopper signed out.
  act(() => void dispatch(setUserId(nextUser)));
  // The splash screen would cover it, too.
  expect(alert).not.toHaveBeenCalled();
  // Runs the callback planned for 3000 ms by hand. If none was planned, nothing is called and the
  // count below decides.
  act(() => planned.mock.calls.find(([delay]) => delay === 3000)?.[1]());
  expect(alert).toHaveBeenCalledTimes(count);
  close();
  launchedWith.mockRestore();
  planned.mockRestore();
});

// Address 1 is preferred over the default address 2 and gives 400050. No address has the id 99, so
// getEDD goes on to the default one and gives 400001.
test.each([
  ['the preferred one', 1, '400050'],
  ['the default one where the preferred one is gone', 99, '400001'],
])('a delivery is promised to a saved address: %s', async (_, preferred_address_id, zip) => {
  await signedInShopper();
  await remember({ preferred_address_id });
  const { getState, close } = start();
  await waitFor(() => expect(getState().global.pinCode).toBe(zip));
  // The choice is also stored, and fetchDeliveryPromise treats the preference 'default' as a place
  // to restore at the next start.
  expect(await remembered()).toMatchObject({ preference: 'default', pinCode: zip });
  close();
});

test('a place chosen during startup takes precedence', async () => {
  await remember({ preference: 'pinCode', pinCode: '560001' });
  // Holds the answer back until release is called, so the check dispatched below is still loading
  // when startup reaches its own delivery step.
  const release = backend.fail('/main/orders/delivery-checker/v1', { held: true });
  const { dispatch, getState, close } = start();
  dispatch(fetchEstimatedDeliveryDate({ pincode: '403001' }));
  await waitFor(() => expect(getState().shop.shopList.length).toBeGreaterThan(0));
  await release();
  // The remembered 560001 does not replace 403001, because fetchDeliveryPromise returns while
  // clickPost is loading.
  expect(getState().global.pinCode).toBe('403001');
  expect(getState().clickPost.loading).toBe(false);
  close();
});

test('an unserviceable pincode is not checked again', async () => {
  // The preference is stored without a pincode, so restoring the place has nothing to check and
  // the counter below must stay at 0.
  await remember({ preference: 'pinCode' });
  const { getState, close } = start();
  await waitFor(() => expect(getState().shop.shopList.length).toBeGreaterThan(0));
  expect(getState().clickPost.checks).toBe(0);
  close();
});

// The columns after the title are the oldest version served, the newest version, and whether the
// prompt is shown and is hard. An oldest version equal to the installed one is not greater, so it
// forces no update.
test.each([
  ['a version that the shop no longer serves', '3.50.0', '3.50.0', [true, true]],
  ['a newer version', appVersion, '3.49.86', [true, false]],
  ['the newest version', appVersion, appVersion, [false, false]],
])('an update is asked for: %s', async (_, oldest, newest, [isShown, isHard]) => {
  Object.assign(backend.world.appVersion, { oldest, newest });
  const { getState, close } = start();
  await waitFor(() => expect(getState().shop.shopList.length).toBeGreaterThan(0));
  expect(getState().global).toMatchObject({ showAppUpdateScreen: isShown, isHardUpdate: isHard });
  close();
});

test.each([
  ['quelto://app/wishlist', 'WishListScreen'],
  ['quelto://quick-action/item_search', 'SearchEntryPage'],
])('a new activity in a running process follows %s', async (link, route) => {
  const first = start();
  await waitFor(() => expect(first.getState().shop.shopList).not.toEqual([]));
  // Closing only unmounts the app. The modules stay loaded, as in a process that outlives its
  // activity, so launch.ts would still count the launch as followed unless it is reset.
  first.close();
  const launchedWith = jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(link);
  const second = start();
  await waitFor(() => expect(getRouteName()).toBe(route));
  // From here on the phone reports no link, so a later read cannot follow the same one again.
  launchedWith.mockResolvedValue(null);
  await waitFor(() => expect(second.getState().shop.shopList).not.toEqual([]));
  second.close();
});
