import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { createStore } from '#/app/store';
import { goBack, navigate, push } from '#/core/navigation';
import { setAppState } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { mergeGuestBag, setGiftWrapData } from '../cartSlice';
import * as cardImage from '../components/CartCardImage';
import { addItemsToCart } from '../guestBag';
import { fetchLuckySizeItems } from '../luckySizeSlice';
import { alerted, chooseQuantity, grandTotal, newShopper, openScreen, press } from './testing';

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
/** ₹599. */
const teeVariant = 749724302;
const bagPath = '/main/carts/cart-items/v2';

beforeEach(async () => {
  await AsyncStorage.clear();
  jest.spyOn(Alert, 'alert').mockImplementation();
});

async function openAsShopper(...variants: number[]) {
  const { store } = newShopper(backend, variants);
  await openScreen(store);
  return store;
}

test('a quantity change re-renders its own card only', async () => {
  const store = await openAsShopper(linenVariant, shirt.product_variant_id);
  await screen.findByText('PRICE DETAILS');
  await waitFor(() => expect(store.getState().cart.isXEligibilityLoading).toBe(false));
  const image = jest.spyOn(cardImage, 'CartCardImage');
  await chooseQuantity(2, 'First Local');
  await screen.findByText('QTY | 2');
  expect(new Set(image.mock.calls.map(([props]) => props.productId))).toEqual(new Set([shirt.product_id]));
  expect(store.getState().cart.quantity).toBe(3);
  image.mockRestore();
});

test('a long bag mounts only its first lines, and counts all of them', async () => {
  const variants = backend.world.catalogue
    .list()
    .flatMap((product) => product.variants.filter((variant) => variant.inventory_quantity > 0).slice(0, 1))
    .slice(0, 40);
  const store = await openAsShopper(...variants.map((variant) => Number(variant.variant_id)));
  await screen.findByText('PRICE DETAILS');
  expect(store.getState().cart.quantity).toBe(40);
  expect(screen.getAllByText('QTY | 1').length).toBeLessThan(30);
});

test.each([
  ['PUT', () => chooseQuantity(2, 'First Local'), 'Quantity not changed'],
  ['DELETE', () => press(/^Remove /), 'Not removed from your bag'],
  ['POST', () => press('Move to wishlist'), 'Not moved to your wishlist'],
])('a refused %s is reported and the bag keeps its lines', async (method, change, title) => {
  await openAsShopper(linenVariant, shirt.product_variant_id);
  backend.fail(`${method} ${bagPath}`, 409);
  await change();
  await alerted(title);
  expect(await screen.findAllByText('QTY | 1')).toHaveLength(2);
});

test('a line that another device has bought leaves the bag when its quantity is changed', async () => {
  const { store, customer } = newShopper(backend, [linenVariant, shirt.product_variant_id]);
  await openScreen(store);
  await screen.findByText('PRICE DETAILS');
  backend.world.bags.takeOut(customer.id, shirt.product_variant_id);
  await chooseQuantity(2, 'First Local');
  await alerted('Quantity not changed');
  await waitFor(() => expect(screen.getAllByText('QTY | 1')).toHaveLength(1));
  expect(backend.world.bags.bag(customer.id)).toMatchObject([{ variantId: linenVariant }]);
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
  await chooseQuantity(2, 'First Local');
  await screen.findByText('Pay via X coins');
});

test.each([
  ['on request', () => press('Try again')],
  ['when the app comes back to the front', () => setAppState('active')],
])('a bag that failed to load is loaded %s', async (_, retry) => {
  backend.fail(`GET ${bagPath}`, { body: {}, times: 1 });
  await openAsShopper(shirt.product_variant_id);
  await screen.findByText(/did not load/i);
  await retry();
  await screen.findByText('QTY | 1');
});

test('a guest line that failed to move at the sign-in comes when the bag is next opened', async () => {
  await openAsShopper(linenVariant);
  await screen.findByText('QTY | 1');
  await addItemsToCart(shirt);
  const release = backend.fail(`POST ${bagPath}`, { held: true, times: 1 });
  act(() => push('WishListScreen'));
  act(goBack);
  await act(() => release.arrived);
  expect(screen.getByText('QTY | 1')).toBeOnTheScreen();
  await act(release);
  await waitFor(() => expect(screen.getAllByText('QTY | 1')).toHaveLength(2));
});

test('"Try again" brings the guest lines along, if the bag failed to load at the sign-in', async () => {
  const store = await openAsShopper();
  await addItemsToCart(shirt);
  backend.fail(`GET ${bagPath}`, 500);
  const jwtToken = store.getState().login.loginAccessToken;
  act(() => void store.dispatch(mergeGuestBag({ jwtToken })));
  await screen.findByText(/did not load/i);
  backend.heal();
  await press('Try again');
  await screen.findByText('QTY | 1');
});

test('a guest line whose product has gone can be removed', async () => {
  backend.fail('GET /main/products/cart-product-details', { body: { data: { products: [] } } });
  await addItemsToCart(shirt);
  await openScreen(createStore());
  await press('Remove the unavailable style');
  await screen.findByText('YOUR BAG IS EMPTY');
});

test('a gift unlocks at the threshold and is free; closing its size sheet does not lose it', async () => {
  const { store, customer } = newShopper(backend, [teeVariant]);
  customer.club = { isMember: true, spent: 6000, since: Date.now() };
  await openScreen(store);
  await screen.findByText('Add items worth ₹901 more to unlock');
  await press('Add the free gift, locked');
  expect(store.getState().cart.selectedProduct).toBeNull();

  await chooseQuantity(3);
  await grandTotal(1797);
  backend.fail('GET /main/products/size-info/v4', 404);
  await press('Add the free gift');
  await screen.findByText('The sizes could not be loaded.');
  await press('Close');
  backend.heal();
  await press('Add the free gift');
  await screen.findByText('FREE');
  await grandTotal(1797);
  expect(screen.queryByText('Free Gift For Streak')).toBeNull();
});

test('two units of the gift are paid for and stay; a single one is free', async () => {
  const { bags, catalogue, shop } = backend.world;
  const product = catalogue.byId(shop.gifts.gift_ids[0]);
  const gift = Number(product?.variants[0].variant_id);
  const { store, customer } = newShopper(backend, [teeVariant, teeVariant, gift, gift]);
  customer.club = { isMember: true, spent: 6000, since: Date.now() };
  await openScreen(store);
  await grandTotal(2356);
  await press('Add the free gift');
  await alerted('Already in your bag');
  expect(bags.bag(customer.id).find((line) => line.variantId === gift)?.quantity).toBe(2);

  await chooseQuantity(3, catalogue.byVariant(teeVariant)?.product.title);
  await chooseQuantity(1, product?.title);
  await screen.findByText('FREE');
  await grandTotal(1797);
});

test('a guest’s gift wrap has a price row but no card, and a double tap adds one', async () => {
  const store = createStore();
  const ids = { productId: 8580729733282, productVariantId: 45227034575010 };
  const data = { ...ids, price: 15, text: 'Wrap it', appliedText: 'Wrapped' };
  store.dispatch(setGiftWrapData({ eligible: true, data }));
  await addItemsToCart({ ...shirt, product_id: 7497243, product_variant_id: teeVariant });
  await openScreen(store);
  const add = await screen.findByRole('button', { name: 'Add the gift wrap' });
  act(() => {
    fireEvent.press(add);
    fireEvent.press(add);
  });
  await grandTotal(614);
  expect(screen.getByLabelText(/^Gift Wrap/)).toBeTruthy();
  expect(screen.getAllByText(/^QTY/)).toHaveLength(1);
  await press('Remove the gift wrap');
  await screen.findByText('Wrap it');
  await grandTotal(599);
});

test('deals are requested with the token, list shoes last and leave out what is in the bag', async () => {
  const deal = (id: number, type: string) => ({
    id,
    shopify_product_id: id,
    title: `Deal ${id}`,
    shopify_product_type: type,
    selling_price: 499,
  });
  const products = [deal(1, 'Shoes'), deal(shirt.product_id, 'Shirts'), deal(2, 'Jeans')];
  const { store, customer } = newShopper(backend, [shirt.product_variant_id]);
  customer.sizes = { topwear: 'M', bottomwear: '32', footwear: '9' };
  await openScreen(store);
  await screen.findByText('Your preferred sizes are available');

  backend.fail('GET /main/carts/lucky-size/v1', { body: { data: { products } } });
  act(() => void store.dispatch(fetchLuckySizeItems()));
  await screen.findByText('Pick any one of these items');
  const tiles = screen.getAllByRole('button', { name: /^Deal / });
  expect(tiles.map((tile) => tile.props.accessibilityLabel)).toEqual(['Deal 2', 'Deal 1']);
});

test('add-ons that failed are requested again; one of a single size is added without a choice', async () => {
  backend.fail('GET /main/carts/lucky-size/v1', 500);
  backend.fail('GET /main/products/plp/v2', { body: {}, times: 1 });
  const store = await openAsShopper(teeVariant);
  await press('Refetch');
  await waitFor(() => expect(store.getState().cart.cartAddOns).not.toHaveLength(0));
  const [first] = store.getState().cart.cartAddOns;
  await press('Add to bag');
  await screen.findByRole('button', { name: `Remove ${first.title}` });
  expect(store.getState().cart.quantity).toBe(2);
  // Its tile stays for a moment, so that a second tap does not add the next product.
  const tiles = () => screen.queryAllByRole('button', { name: first.title }).length;
  const before = tiles();
  await waitFor(() => expect(tiles()).toBe(before - 1), { timeout: 3000 });
  expect(screen.queryByText(/select a size/i)).toBeNull();
});
