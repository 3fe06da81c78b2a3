/*
 * Drives the wishlist screen against the test backend, from the requests up to what the shopper
 * sees. Each test seeds a new shopper's wishlist, opens the screen, and then checks the visible
 * text, the store or the backend's own list. Failures are set on the backend before the request
 * they concern.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert, FlatList } from 'react-native';
import { goBack } from '#/core/navigation';
import { alerted, newShopper, openScreen, press } from '#/features/cart/screens/testing';
import { fetchLaunchingSoonOffer } from '#/features/wtw/wtwSlice';
import { testBackend } from '../../../../backend/testing';

// The bag is the real screen too, because one test moves an entry there and back. Each screen is
// wrapped in a function, so its module loads only when that function is called.
jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    Cart: () => jest.requireActual('#/features/cart/screens/Cart').Cart,
    WishList: () => jest.requireActual('./WishList').WishList,
  }),
);

const backend = testBackend();
const tee = { id: 7497243, title: 'Twelfth Man Tee in Navy' };
const recordsPath = 'GET /main/products/cart-product-details';

beforeEach(() => {
  jest.spyOn(Alert, 'alert').mockImplementation();
});

/**
 * Seeds the wishes before the screen opens, since the screen fetches its list on focus. `wishes`
 * is a function so that a test reads the backend's list as it is after the change.
 */
async function openWishList(...productIds: number[]) {
  const { store, customer } = newShopper(backend);
  for (const id of productIds) backend.world.bags.wish(customer.id, id);
  await openScreen(store, 'WishListScreen');
  return { store, wishes: () => backend.world.bags.wishlist(customer.id) };
}

test('13 entries load six at a time', async () => {
  const products = backend.world.catalogue.list({}).slice(0, 13);
  const { store } = await openWishList(...products.map((product) => product.shopify_product_id));
  // Pages of 6 over 13 products give 6, 12 and then 13, where the slice runs out. The records in
  // the store must grow in step, which shows that only those of the listed entries are fetched.
  // The list is looked up anew in each round to get its current props.
  for (const count of [6, 12, 13]) {
    await waitFor(() => expect(Object.keys(store.getState().cart.cartProductDetails)).toHaveLength(count));
    const list = screen.UNSAFE_getByType(FlatList);
    expect(list.props.data).toHaveLength(count);
    fireEvent(list, 'endReached');
  }
});

test('an entry moves to the bag in the chosen size, and back again', async () => {
  await openWishList(tee.id);
  await press('MOVE TO BAG');
  await press('M');
  await screen.findByText('YOUR WISHLIST IS EMPTY');
  await press('Open the bag, 1 in it');
  await screen.findByText('M | Navy');
  await press('Move to wishlist');
  await screen.findByText('YOUR BAG IS EMPTY');
  // Going back uncovers the wishlist, whose fetch on focus brings in the entry that the bag has
  // just returned.
  act(goBack);
  await screen.findByText(tee.title);
});

test('a coming style has the launch price that its page announces', async () => {
  // Takes a product of the drop that is still a draft, so it has a launch price to announce.
  const [announced] = backend.world.drop.skus().filter(({ status }) => status === 'draft');
  const { store } = await openWishList(announced.product_id);
  act(() => void store.dispatch(fetchLaunchingSoonOffer()));
  await screen.findByLabelText('List price ₹999');
  screen.getByText('₹899');
});

test('an entry stays when the bag refuses it', async () => {
  const { wishes } = await openWishList(tee.id);
  // The refusal must stop the move before the removal, so both the screen and the backend must
  // still have the entry.
  backend.fail('POST /main/carts/cart-items/v2', 409);
  await press('MOVE TO BAG');
  await press('M');
  await alerted('Not in your bag yet');
  await screen.findByRole('button', { name: `Remove ${tee.title}` });
  expect(wishes()).toHaveLength(1);
});

test('an entry whose product has gone can be removed', async () => {
  // The request succeeds but returns no record for the wished id, which is how a vanished product
  // looks to the app.
  backend.fail(recordsPath, { body: { data: { products: [] } } });
  await openWishList(tee.id);
  await press('Remove the unavailable style');
  await screen.findByText('YOUR WISHLIST IS EMPTY');
});

test.each(['GET /main/carts/wishlist-items/v2', recordsPath])('a failed %s offers a retry', async (path) => {
  // Failing once lets the retry succeed. The two paths cover both kinds of retry: the list request
  // when nothing is listed, the records request when the ids are known.
  backend.fail(path, { body: {}, times: 1 });
  await openWishList(tee.id);
  await press('Try again');
  await screen.findByText(tee.title);
});
