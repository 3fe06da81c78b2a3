/*
 * Renders the product list against a real store and presses its cards, checkboxes and bag buttons.
 * Navigation is mocked, so opening a page shows up as a call of `push`, while dispatches pass
 * through a spy and still change the state. The tests then compare navigation calls, recorded
 * analytics events, action types and store contents.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type AppStore, createStore } from '#/app/store';
import { isInFront, push } from '#/core/navigation';
import type { ProductSummary } from '#/features/listing/types';
import { setDeliveryCollapsibleRequiredStatus } from '#/features/product/pdpSlice';
import { recordedEvents } from '#/platform/analyticsRecord';
import { InApp } from '#/ui/testing';
import { ProductList, type ProductListProps } from './ProductList';

jest.mock('#/core/navigation', () => ({ push: jest.fn(), isInFront: jest.fn() }));

/**
 * The two ids differ by a factor of 100, so an assertion reveals which one the code used: product
 * 2 must open as 200.
 */
const product = (id: number): ProductSummary => ({
  id,
  shopify_product_id: id * 100,
  shopify_product_type: 'Shirts',
  title: `Shirt ${id}`,
  preview_image: `${id}.webp`,
  images: [],
  mrp: 0,
  selling_price: 999,
  wishlist_count: 0,
  colors: [],
  variants: [],
  total_inventory: 1,
});
const data = [1, 2, 3].map(product);

let store: AppStore;
// `spyOn` keeps the original `dispatch` running, so reducers still work. A new store for each test
// prevents state from carrying over.
beforeEach(() => {
  store = createStore();
  jest.spyOn(store, 'dispatch');
});

const show = (props: Partial<ProductListProps<ProductSummary>> = {}) =>
  render(
    <InApp store={store}>
      <ProductList data={data} {...props} />
    </InApp>,
  );
/**
 * Action types in the order of dispatch, which lets a test check sequence as well as content.
 */
const dispatched = () => jest.mocked(store.dispatch).mock.calls.map(([{ type }]) => type);

test('a card tap calls onPressProduct, then opens the product', () => {
  // Starts as true, so that the final false proves that the tap reset it.
  store.dispatch(setDeliveryCollapsibleRequiredStatus(true));
  // The order is checked inside the callback: `push` must not have run by the time it is called.
  const onPressProduct = jest.fn(() => expect(push).not.toHaveBeenCalled());
  const getBadgeLabel = ({ id }: ProductSummary) => (id === 2 ? 'EXACT MATCH' : undefined);
  show({ onPressProduct, navEventGroup: 'modal', getBadgeLabel });
  fireEvent.press(screen.getByRole('button', { name: 'Shirt 2' }));
  expect(onPressProduct).toHaveBeenCalledWith(data[1]);
  expect(push).toHaveBeenCalledWith('PDP', { productId: 200 });
  expect(recordedEvents('pdp_stl_product_click_modal')).toHaveLength(1);
  expect(store.getState().pdp.isDeliveryCollapsibleRequired).toBe(false);
});

test('a second tap does not open a second page, however late it is handled', () => {
  // Reports a page in front from the first `push` on, as if the product had opened between the two
  // taps.
  const isOpen = () => jest.mocked(push).mock.calls.length > 0;
  jest.mocked(isInFront).mockImplementation(isOpen);
  const onPressProduct = jest.fn();
  show({ onPressProduct });
  for (let tap = 0; tap < 2; tap++) fireEvent.press(screen.getByRole('button', { name: 'Shirt 2' }));
  expect(push).toHaveBeenCalledTimes(1);
  // The second tap must be dropped before the callback too, not just before navigation.
  expect(onPressProduct).toHaveBeenCalledTimes(1);
  // Removes the implementation, so later tests do not inherit it.
  jest.mocked(isInFront).mockReset();
});

test('does not navigate when navToPDP is false', () => {
  const onPressAddToCart = jest.fn();
  show({
    navToPDP: false,
    navEventGroup: 'widget',
    showWishlistIcon: false,
    showCheckbox: true,
    selectedProducts: [300],
    onPressAddToCart,
  });
  fireEvent.press(screen.getByRole('button', { name: 'Shirt 1' }));
  expect(push).not.toHaveBeenCalled();
  expect(recordedEvents('pdp_stl_piw_product_click_widget')).toHaveLength(0);
  const boxes = screen.getAllByRole('checkbox');
  // `selectedProducts` is matched by `shopify_product_id`: 300 ticks only the third card.
  expect(boxes.map((box) => box.props.accessibilityState.checked)).toEqual([false, false, true]);
  fireEvent.press(boxes[0]);
  expect(onPressAddToCart).toHaveBeenCalledWith(100, data[0]);
});

test('add to bag prepares the size sheet', () => {
  const props = { showWishlistIcon: false, showAddToCartIcon: true, onPressAddToCart: jest.fn() };
  const { rerender } = show(props);
  fireEvent.press(screen.getAllByRole('button', { name: 'Add to bag' })[1]);
  expect(dispatched()).toEqual(['cart/setSelectedProduct', 'pdp/fetchSizeInfo', 'pdp/setProductDetails']);
  expect(store.getState().cart.selectedProduct).toEqual({
    id: 2,
    productId: 200,
    productType: 'Shirts',
    productTitle: 'Shirt 2',
    sellingPrice: 999,
  });

  // Forgets the calls of the first press but leaves the spy in place, so the next list holds only
  // what the second press dispatches.
  jest.mocked(store.dispatch).mockClear();
  rerender(
    <InApp store={store}>
      <ProductList data={data} {...props} skipFetchSizeOnAddToCart skipSetSelectedProductOnAddToCart />
    </InApp>,
  );
  fireEvent.press(screen.getAllByRole('button', { name: 'Add to bag' })[0]);
  // With both skip flags, storing the product details is the one action left.
  expect(dispatched()).toEqual(['pdp/setProductDetails']);
});

// Three products are loaded: a total of 30 leaves 27, a total of 3 leaves none, and an unknown
// total shows no footer.
test.each([
  [30, /27 more styles to discover/],
  [3, /seen it all/],
  [undefined, null],
])('with a total of %s products the footer shows %s', (totalCount, text) => {
  show({ showProductCount: { totalCount } });
  // For a null `text` the `&&` yields null, so the footer must be absent; otherwise any content
  // will do.
  expect(screen.queryByText(/more styles|seen it all/)?.props.children ?? null).toEqual(
    text && expect.anything(),
  );
  if (text) expect(screen.getByText(text)).toBeTruthy();
});

// Such results have another shape: the id is `product_id`, and title and price sit under `data`.
test('opens an image search result by its product_id', () => {
  const found = { product_id: 77, main_image_url: '', data: { title: 'A find', price: { value: 500 } } };
  render(
    <InApp store={store}>
      <ProductList data={[found]} />
    </InApp>,
  );
  fireEvent.press(screen.getByRole('button', { name: 'A find' }));
  expect(push).toHaveBeenCalledWith('PDP', { productId: 77 });
  expect(screen.getByText('₹500')).toBeTruthy();
});
