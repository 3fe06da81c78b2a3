import AsyncStorage from '@react-native-async-storage/async-storage';
import { type AppStore, createStore } from '#/app/store';
import { signedInStore } from '#/app/testing';
import { dispatchAndWait } from '#/core/store';
import { testBackend } from '../../../backend/testing';
import { addCartItem, fetchCartItem, mergeGuestBag } from './cartSlice';
import { addItemsToCart, getCartItems } from './guestBag';
import type { CartAdd } from './types';

const backend = testBackend();

const shirt: CartAdd['params'] = {
  product_id: 7183631,
  product_variant_id: 718363102,
  quantity: 1,
  size: 'M',
  type: 'cart',
};

async function add(store: AppStore, request: Partial<CartAdd> = {}) {
  await dispatchAndWait(store.dispatch, addCartItem({ params: shirt, jwtToken: '', ...request }));
  return store.getState().cart;
}

test('a guest’s bag is stored locally, a customer’s on the server, and both are counted alike', async () => {
  const guest = createStore();
  await add(guest);
  expect((await add(guest)).quantity).toBe(2);
  expect(await getCartItems()).toMatchObject([{ product_variant_id: 718363102, quantity: 2, size: 'M' }]);

  const { customer, token: jwtToken } = backend.world.signIn('9700000001');
  const customers = createStore();
  await add(customers, { jwtToken });
  expect((await add(customers, { jwtToken })).quantity).toBe(2);
  expect(backend.world.bags.bag(customer.id)).toMatchObject([{ variantId: 718363102, quantity: 2 }]);
});

test('two quick adds leave the badge equal to the bag', async () => {
  await AsyncStorage.clear();
  const { store, customer, token: jwtToken } = signedInStore(backend, '9800000003');
  await add(store, { jwtToken });
  await dispatchAndWait(store.dispatch, fetchCartItem({ jwtToken, refetch: true }));
  const release = backend.fail('POST /main/carts/cart-items/v2', { held: true, times: 1 });
  const both = [add(store, { jwtToken }), add(store, { jwtToken })];
  await release();
  await Promise.all(both);
  expect([store.getState().cart.quantity, backend.world.bags.bag(customer.id)[0].quantity]).toEqual([3, 3]);
});

test('a failed read fails a guest’s add and keeps the other lines', async () => {
  await AsyncStorage.clear();
  const store = createStore();
  await add(store, { params: { ...shirt, product_variant_id: 718363101, size: 'S' } });
  jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(new Error('locked'));
  expect(await add(store)).toMatchObject({ quantity: 1, addedToCart: { 7183631: { error: true } } });
  await add(store);
  expect((await getCartItems()).map(({ size }) => size).sort()).toEqual(['M', 'S']);
});

test('a failed add reports the error and leaves the count unchanged', async () => {
  const { token: jwtToken } = backend.world.signIn('9700000002');
  backend.fail('POST /main/carts/cart-items/v2', 500);
  const cart = await add(createStore(), { jwtToken });
  expect(cart).toMatchObject({ quantity: 0, addedToCart: { 7183631: { error: true } } });
});

test('ten quick adds on a slow line leave the badge equal to the bag', async () => {
  const { store, customer, token: jwtToken } = signedInStore(backend, '9800000004');
  backend.fail('POST /main/carts/cart-items/v2', { late: 30 });
  await Promise.all(Array.from({ length: 10 }, () => add(store, { jwtToken })));
  const [{ quantity }] = backend.world.bags.bag(customer.id);
  expect(quantity).toBeGreaterThan(1);
  expect(store.getState().cart.quantity).toBe(quantity);
});

describe('moving the guest bag', () => {
  async function signInWithGuestLine(phone: string) {
    await AsyncStorage.clear();
    await addItemsToCart(shirt);
    const { store, customer, token: jwtToken } = signedInStore(backend, phone);
    return {
      merge: async () => (await dispatchAndWait(store.dispatch, mergeGuestBag({ jwtToken }))).status,
      /** Units in the services' bag, on the badge, and lines left in local storage. */
      counts: async () => [
        backend.world.bags.bag(customer.id)[0]?.quantity,
        store.getState().cart.quantity,
        (await getCartItems()).length,
      ],
    };
  }

  test('a double run adds each line once', async () => {
    const { merge, counts } = await signInWithGuestLine('9800000005');
    expect(await Promise.all([merge(), merge()])).toEqual(['success', 'success']);
    expect(await counts()).toEqual([1, 1, 0]);
  });

  test('a line that failed stays for the next run', async () => {
    const { merge, counts } = await signInWithGuestLine('9800000006');
    backend.fail('POST /main/carts/cart-items/v2', { status: 500, times: 1 });
    expect([await merge(), await counts()]).toEqual(['failure', [undefined, 0, 1]]);
    expect([await merge(), await counts()]).toEqual(['success', [1, 1, 0]]);
  });

  test('a line that has moved does not come back at the next start, although the storage is full', async () => {
    const { merge } = await signInWithGuestLine('9800000009');
    const setItem = jest.mocked(AsyncStorage.setItem);
    const store = setItem.getMockImplementation();
    setItem.mockRejectedValue(new Error('database or disk is full'));
    expect([await merge(), await AsyncStorage.getItem('cart')]).toEqual(['success', null]);
    setItem.mockImplementation(store);
  });

  test('a line that has sold out is given up and counts as not moved', async () => {
    const { merge, counts } = await signInWithGuestLine('9800000008');
    backend.fail('POST /main/carts/cart-items/v2', { status: 409, times: 1 });
    expect([await merge(), await counts()]).toEqual(['failure', [undefined, 0, 0]]);
    expect([await merge(), await counts()]).toEqual(['success', [undefined, 0, 0]]);
  });

  test('a line whose response was lost is not added again', async () => {
    const { merge, counts } = await signInWithGuestLine('9800000007');
    const { put } = backend.world.bags;
    jest.spyOn(backend.world.bags, 'put').mockImplementationOnce((...change) => {
      put(...change);
      throw new Error('connection lost');
    });
    await merge();
    expect([await merge(), await counts()]).toEqual(['success', [1, 1, 0]]);
  });
});
