import { type AppStore, createStore } from '#/app/store';
import { testBackend } from '../../../backend/testing';
import { addCartItem, type CartAdd } from './cartSlice';
import { getCartItems } from './guestBag';

const backend = testBackend();

const shirt: CartAdd['params'] = {
  product_id: 7183631,
  product_variant_id: 718363102,
  quantity: 1,
  size: 'M',
  type: 'cart',
};

async function add(store: AppStore, request: Partial<CartAdd> = {}) {
  store.dispatch(addCartItem({ params: shirt, jwtToken: '', ...request }));
  while (store.getState().cart.addedToCart[7183631]?.loading)
    await new Promise((resolve) => setTimeout(resolve, 10));
  return store.getState().cart;
}

test('a guest has a bag on the phone, a customer one in the shop, and both count alike', async () => {
  const guest = createStore();
  await add(guest);
  expect((await add(guest)).quantity).toBe(2);
  expect(await getCartItems()).toMatchObject([{ product_variant_id: 718363102, quantity: 2, size: 'M' }]);

  const { customer, token: jwtToken } = backend.world.signIn('9000000001');
  const customers = createStore();
  await add(customers, { jwtToken });
  expect((await add(customers, { jwtToken })).quantity).toBe(2);
  expect(backend.world.bags.bag(customer.id)).toMatchObject([{ variantId: 718363102, quantity: 2 }]);
});

test('an add that failed says so and counts for nothing', async () => {
  const { token: jwtToken } = backend.world.signIn('9000000002');
  backend.fail('POST /main/carts/cart-items/v2', 500);
  const cart = await add(createStore(), { jwtToken });
  expect(cart).toMatchObject({ quantity: 0, addedToCart: { 7183631: { error: true } } });
});
