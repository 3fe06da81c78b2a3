import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { Router } from '#/app/navigation/Router';
import { type AppStore, createStore } from '#/app/store';
import { signedInStore } from '#/app/testing';
import { getRouteName, navigate, push } from '#/core/navigation';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import * as cardImage from '../components/CartCardImage';
import { addItemsToCart } from '../guestBag';

jest.mock('#/app/navigation/screens', () =>
  jest
    .requireActual('#/app/navigation/testing')
    .onlyScreens({ Cart: () => jest.requireActual('./Cart').Cart }),
);

const backend = testBackend();
const shirt = {
  product_id: 7183631,
  product_variant_id: 718363102,
  size: 'M',
  quantity: 1,
  type: 'cart',
} as const;
const linenVariant = 718906202;
const bagPath = '/main/carts/cart-items/v2';

beforeEach(async () => {
  await AsyncStorage.clear();
  jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
});

async function open(store: AppStore) {
  render(
    <InApp store={store}>
      <Router />
    </InApp>,
  );
  await waitFor(() => expect(getRouteName()).toBe('home'));
  act(() => push('CartScreen'));
}

let shoppers = 0;
async function openAsShopper(...variants: number[]) {
  const { store, customer } = signedInStore(backend, `981000000${shoppers++}`);
  for (const variant of variants) backend.world.bags.put(customer.id, variant, 1, 'add');
  await open(store);
  return store;
}

const press = async (name: string | RegExp) =>
  fireEvent.press((await screen.findAllByRole('button', { name }))[0]);
async function chooseQuantity(quantity: number) {
  await press(/^Quantity of First Local/);
  fireEvent.press(await screen.findByText(String(quantity)));
}
const alerted = (title: string) =>
  waitFor(() => expect(jest.mocked(Alert.alert).mock.calls.map(([first]) => first)).toEqual([title]));

test('a quantity change re-renders its own card only', async () => {
  const store = await openAsShopper(linenVariant, shirt.product_variant_id);
  await screen.findByText('PRICE DETAILS');
  await waitFor(() => expect(store.getState().cart.isXEligibilityLoading).toBe(false));
  const image = jest.spyOn(cardImage, 'CartCardImage');
  await chooseQuantity(2);
  await screen.findByText('QTY | 2');
  expect(new Set(image.mock.calls.map(([props]) => props.productId))).toEqual(new Set([shirt.product_id]));
  expect(store.getState().cart.quantity).toBe(3);
  image.mockRestore();
});

test.each([
  ['PUT', () => chooseQuantity(2), 'Quantity not changed'],
  ['DELETE', () => press(/^Remove /), 'Not removed from your bag'],
  ['POST', () => press('Move to wishlist'), 'Not moved to your wishlist'],
])('a refused %s is reported and the bag keeps its lines', async (method, change, title) => {
  await openAsShopper(linenVariant, shirt.product_variant_id);
  backend.fail(`${method} ${bagPath}`, 409);
  await change();
  await alerted(title);
  expect(await screen.findAllByText('QTY | 1')).toHaveLength(2);
});

test('coins apply in every bag screen, until a quantity changes', async () => {
  const x_info = { is_eligible: true, is_active: true, coins_balance: 300 };
  backend.fail('GET /main/loyalty/info/v3', { body: { data: { wallet_balance: 0, x_info } } });
  await openAsShopper(shirt.product_variant_id);
  fireEvent.press(await screen.findByText('Pay via X coins'));
  await screen.findByText('300 X coins applied');
  const total = screen.getByLabelText(/^Grand Total/).props.accessibilityLabel;

  act(() => navigate('TabBar', { screen: 'CartStack' }));
  await screen.findByText('300 X coins applied');
  expect(screen.getByLabelText(total)).toBeTruthy();
  await chooseQuantity(2);
  await screen.findByText('Pay via X coins');
});

test('a bag that failed to load offers a retry', async () => {
  backend.fail(`GET ${bagPath}`, { body: {}, times: 1 });
  await openAsShopper(shirt.product_variant_id);
  await press('Try again');
  await screen.findByText('QTY | 1');
});

test('a guest line whose product has gone can be removed', async () => {
  backend.fail('GET /main/products/cart-product-details', { body: { data: { products: [] } } });
  await addItemsToCart(shirt);
  await open(createStore());
  await press('Remove the unavailable style');
  await screen.findByText('YOUR BAG IS EMPTY');
});
