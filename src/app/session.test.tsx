/*
 * Signs a shopper in against a test backend, ends the session and checks what remains in the
 * store, in both kinds of storage and on the navigation stacks. `signedIn` supplies the data that
 * has to vanish, and `privateFields` picks the state that has to be back at its initial value.
 * Held responses and a secure store that fails, hangs or answers late put the log-out in the
 * middle of unfinished work. Since storage outlives a store, creating a second store plays the
 * next start of the app.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, render, waitFor } from '@testing-library/react-native';
import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import { getRouteName, goBack, navigate, push } from '#/core/navigation';
import { endSession } from '#/core/session';
import { getLocalStorage, getLocalStorageItem, setLocalStorage } from '#/core/storage';
import { dispatchAndWait } from '#/core/store';
import { fetchCustomer } from '#/features/account/accountApi';
import { restoreLogin, storeLogin } from '#/features/account/credentials';
import { fetchCustomerDetails } from '#/features/account/loginSlice';
import { fetchWalletBalance } from '#/features/cart/cartSlice';
import { deliverToAddress } from '#/features/delivery/choosePlace';
import { fetchEstimatedDeliveryDate } from '#/features/delivery/clickPostSlice';
import { isMeantFor } from '#/features/home/visibility';
import { setQueltoItLike } from '#/features/reels/reelsSlice';
import { fetchProductReviews, setReviewLike } from '#/features/reviews/reviewsSlice';
import { fetchShopList, selectShopCards } from '#/features/shop/shopSlice';
import { onUserLogin } from '#/features/startup/login';
import { apiEndPoints, send } from '#/net';
import { SessionEndedError } from '#/net/session';
import { readCredentials } from '#/platform/secureStore';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../backend/testing';
import { keepList } from './keptState';
import { Router } from './navigation/Router';
import { createStore, type RootState } from './store';

// No screens are given, so each route renders a placeholder and the router runs without the real
// screens.
jest.mock('./navigation/screens', () => jest.requireActual('./navigation/testing').onlyScreens({}));

const backend = testBackend();
beforeEach(() => AsyncStorage.clear());

const address = {
  id: 1,
  name: 'Arjun Rao',
  phone: '9820012345',
  address1: 'Hill Road',
  address2: 'Flat 4, Sea Breeze',
  city: 'Mumbai',
  province: 'Maharashtra',
  zip: '400050',
  default: true,
  lat: 19.0551,
  long: 72.8291,
};

/** A club member whose data has all arrived, with the delivery promise for a saved address. */
async function signedIn() {
  // The wallet and coin values are distinctive, so that a test can search the whole state for them
  // as text.
  const { customer, token } = backend.world.signIn(address.phone, {
    name: address.name,
    wallet: 4321,
    coins: 8765,
    club: { isMember: true, spent: 20_000 },
    addresses: [address],
  });
  // The login must be stored before it is restored, as the new store gets its user from there.
  await storeLogin(String(customer.id), token);
  const store = createStore();
  await restoreLogin(store.dispatch);
  await dispatchAndWait(store.dispatch, fetchShopList({ isPlusStore: false }));
  onUserLogin(store.dispatch, token);
  deliverToAddress(store.dispatch, address);
  // The two calls above are not awaited. Without this wait a test could end the session before
  // there is any data to remove.
  await waitFor(() =>
    expect(store.getState()).toMatchObject({
      global: { isXUser: true, pinCode: address.zip },
      login: { customersData: { first_name: address.name } },
      profileUpdate: { customerData: { first_name: address.name } },
    }),
  );
  return { store, token };
}

/** Every field outside the keep-list, as "slice.field". */
function privateFields(state: RootState) {
  const fields = Object.entries(state).flatMap(([key, slice]) => {
    // A slice that the keep-list does not mention keeps nothing, so all its fields count as
    // private.
    const kept = keepList[key as keyof RootState] ?? [];
    if (kept === 'all') return [];
    return Object.entries(slice)
      .filter(([field]) => !(kept as string[]).includes(field))
      .map(([field, value]) => [`${key}.${field}`, value]);
  });
  return Object.fromEntries(fields);
}

test('every field of every slice is reset unless the keep-list names it', () => {
  const initial = createStore().getState();
  // Overwrites each private field with a marker, whatever its type, and leaves kept fields alone.
  // A field that is not reset still holds the marker at the end, so new slices and fields are
  // covered without a change here.
  const filled = Object.entries(initial).map(([key, slice]) => {
    const fields = Object.keys(slice).filter((field) => `${key}.${field}` in privateFields(initial));
    return [key, { ...slice, ...Object.fromEntries(fields.map((field) => [field, 'private'])) }];
  });
  const store = createStore(Object.fromEntries(filled));
  store.dispatch(endSession('logout'));
  expect(privateFields(store.getState())).toEqual(privateFields(initial));
});

test('nothing of the shopper is left, now or when the responses arrive; public ones still count', async () => {
  const { store, token } = await signedIn();
  await setLocalStorage('streaks', 'freeGiftVariant', 718363102);
  // Holds back every response until `release` is called, so that the log-out falls between request
  // and answer.
  const release = backend.fail('*', { held: true });
  // Forgets the requests made while signing in, or the wait below would be met by an old wallet
  // request.
  backend.asked.length = 0;
  onUserLogin(store.dispatch, token);
  deliverToAddress(store.dispatch, address);
  // The handler is attached at once, since the promise may reject before it is awaited below; the
  // error becomes the value to check.
  const direct = fetchCustomer(token).catch((error) => error);
  const shop = dispatchAndWait(store.dispatch, fetchShopList({ isPlusStore: false }));
  await waitFor(() => expect(backend.asked.join()).toContain(apiEndPoints.walletV2));

  store.dispatch(endSession('logout'));
  // The word boundaries keep short numbers from matching inside longer ones: 4321 is found alone,
  // but not within 143210.
  const traces = new RegExp(
    `Arjun|Sea Breeze|${address.phone}|19\\.0551|\\b(4321|8765|718363102)\\b|${token}`,
  );
  // Checked before the responses are released and again after them: the first shows that the reset
  // works, the second that late answers write nothing back.
  expect(JSON.stringify(store.getState())).not.toMatch(traces);
  await release();
  expect(await direct).toBeInstanceOf(SessionEndedError);
  expect(await shop).toMatchObject({ status: 'success' });

  expect(JSON.stringify(store.getState())).not.toMatch(traces);
  expect(privateFields(store.getState())).toEqual(privateFields(createStore().getState()));
  expect(JSON.stringify(await AsyncStorage.multiGet(await AsyncStorage.getAllKeys()))).not.toMatch(traces);
  expect(await readCredentials()).toBeNull();
});

test('the likes of the shopper go, their counts stay', () => {
  const { dispatch, getState } = createStore();
  const [capsuleId, review] = [7, { reviewId: 3, id: 11 }];
  dispatch(setQueltoItLike({ capsuleId, isLiked: true }));
  dispatch(fetchProductReviews({ shopify_product_id: review.id, limit: 10 }));
  dispatch(setReviewLike({ ...review, isLiked: true, isProductReview: true }));
  dispatch(endSession('logout'));
  const { reels, reviews } = getState();
  // The like on capsule 7 is forgotten, but the count of 1 that it produced stays.
  expect([reels.queltoItLikes, reels.queltoItLikeCounts]).toEqual([{}, { [capsuleId]: 1 }]);
  expect(reviews.productReviews[review.id]).toMatchObject({ likedReviews: {}, reviewLikes: { 3: 1 } });
});

test('the shop is filtered for a non-member again, and a typed pincode stays', async () => {
  const { store } = await signedIn();
  await setLocalStorage('app', 'preference', 'pinCode');
  await dispatchAndWait(store.dispatch, fetchEstimatedDeliveryDate({ pincode: '560001' }));
  const forMember = selectShopCards(store.getState());
  store.dispatch(endSession('logout'));
  const forGuest = selectShopCards(store.getState());
  // Makes sure that the two lists differ; otherwise the next check would also pass for a filter
  // that ignores membership.
  expect(forGuest).not.toEqual(forMember);
  expect(forGuest).toEqual(store.getState().shop.shopList.filter(isMeantFor(false)));
  await waitFor(() => expect(store.getState().global.deliveryPromiseArea?.pincode).toBe('560001'));
  expect(await getLocalStorageItem('app')).toMatchObject({ preference: 'pinCode', pinCode: '560001' });
});

test.each([
  ['the current token', {}, true],
  ['another token', { jwtToken: 'older' }, false],
  ['no token', { jwtToken: '' }, false],
  ['a call that opts out', { keepSessionOn401: true }, false],
])('a 401 to %s', async (_, options, ends) => {
  const { store, token } = await signedIn();
  backend.fail(apiEndPoints.userData, 401);
  // The options are spread last, so a case can replace the token. The request fails with 401 in
  // each case; only the effect on the session differs.
  const request = send({ method: 'GET', url: apiEndPoints.userData, jwtToken: token, ...options });
  await expect(request).rejects.toMatchObject({ response: { status: 401 } });
  expect(store.getState().global.userId === '').toBe(ends);
});

test('several 401s end one session, and a late one does not end the next', async () => {
  const { store, token } = await signedIn();
  const release = backend.fail(apiEndPoints.walletV2, { status: 401, held: true });
  backend.fail(apiEndPoints.userData, 401);
  const late = dispatchAndWait(store.dispatch, fetchWalletBalance({ jwtToken: token, callV2: true }));
  await dispatchAndWait(store.dispatch, fetchCustomerDetails({ jwtToken: token }));
  // Signs in again with the same token, so the late 401 cannot be told from a current one by its
  // token alone.
  await storeLogin('1', token);
  await restoreLogin(store.dispatch);
  await release();
  await late;
  // The count of 1 means that one session was ended, and the user id that the second login
  // survived the late response.
  expect(store.getState().global).toMatchObject({ sessionId: 1, userId: '1' });
});

/**
 * Even without a login to restore, `isLoginRestored` has to become true, so that the start does
 * not wait forever.
 */
const userAtNextStart = async () => {
  const { dispatch, getState } = createStore();
  await restoreLogin(dispatch);
  expect(getState().global.isLoginRestored).toBe(true);
  return getState().global.userId;
};
const never = new Promise<never>(() => {});

test.each([
  ['fails', () => Promise.reject(new Error('locked'))],
  ['never answers', () => never],
])('a log-out lasts when the secure store %s', async (_, answer) => {
  const { store } = await signedIn();
  const remove = jest.fn(answer);
  jest.mocked(deleteItemAsync).mockImplementationOnce(remove);
  store.dispatch(endSession('logout'));
  await waitFor(() => expect(remove).toHaveBeenCalled());
  // The credentials are still there, so the empty user below cannot be the result of their
  // removal.
  expect(await readCredentials()).not.toBeNull();
  expect(await userAtNextStart()).toBe('');
});

test('a secure store that does not answer delays the start, which restores the login next time', async () => {
  const { store } = await signedIn();
  // Only the first read hangs. The second start finds the login, which shows that an unanswered
  // read does not discard it.
  jest.mocked(getItemAsync).mockReturnValueOnce(never);
  expect(await userAtNextStart()).toBe('');
  expect(await userAtNextStart()).toBe(store.getState().global.userId);
});

test('a login that is stored late, after the log-out, is not restored', async () => {
  const { store, token } = await signedIn();
  let answer = () => {};
  // Keeps the mock's usual behaviour, so that the delayed call really stores the item once
  // `answer` is called.
  const write = jest.mocked(setItemAsync).getMockImplementation();
  jest.mocked(setItemAsync).mockImplementationOnce((...item) => {
    return new Promise<void>((resolve) => {
      answer = resolve;
    }).then(() => write?.(...item));
  });
  await storeLogin('1', token);
  store.dispatch(endSession('logout'));
  const isRevoked = () => getLocalStorage('app', 'hasRevokedLogin');
  // The mark has to be absent before the write goes through, so that finding it afterwards is a
  // result of the late write.
  await waitFor(async () => expect(await isRevoked()).toBeUndefined());
  answer();
  await waitFor(async () => expect(await isRevoked()).toBe(true));
  expect(await readCredentials()).not.toBeNull();
  expect(await userAtNextStart()).toBe('');
});

test('private screens close in every stack, public ones stay', async () => {
  const { store } = await signedIn();
  render(
    <InApp store={store}>
      <Router />
    </InApp>,
  );
  await waitFor(() => expect(getRouteName()).toBe('home'));
  act(() => push('PDP', { productId: 7183631 }));
  act(() => push('WishListScreen'));
  act(() => navigate('Settings'));
  // The async `act` lets the work that follows the dispatch settle before the route is read.
  await act(async () => store.dispatch(endSession('expired')));
  // The wish list and the settings were opened later but are gone, so the product page is in
  // front, with home still beneath it.
  expect(getRouteName()).toBe('PDP');
  act(goBack);
  expect(getRouteName()).toBe('home');
});
