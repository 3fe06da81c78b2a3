import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type AppStore, createStore } from '#/app/store';
import { setUserId } from '#/core/globalSlice';
import { setLoginAccessToken } from '#/features/account/loginSlice';
import { setHomeStaticBanners } from '#/features/home/homeSlice';
import { setSaleInfo } from '#/features/sale/SaleHomeSlice';
import { fetchLaunchingSoonOfferSuccess } from '#/features/wtw/wtwSlice';
import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { showAlert } from '#/platform/showAlert';
import { inApp, skipDoubleTapGuard } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { ProductCard, type ProductCardProps } from './ProductCard';

jest.mock('#/platform/showAlert', () => ({ showAlert: jest.fn() }));

const productId = 7183631;
const path = '/carts/cart-items/v2';
const hour = 3_600_000;

const backend = testBackend();
let store: AppStore;
beforeEach(() => {
  store = createStore();
  forgetEvents();
});

const show = (props: Partial<ProductCardProps> = {}) =>
  render(
    <ProductCard
      productId={productId}
      productTitle="First Local Oxford Shirt"
      productPrice={2000}
      discountedPrice={1500}
      showWishlistIcon
      bannerCardProps={{ url: '', height: 282, width: 177, isInViewport: true, onPress: jest.fn() }}
      {...props}
    />,
    { wrapper: inApp(store) },
  );

const signIn = (phone: string) => {
  const { customer, token } = backend.world.signIn(phone);
  store.dispatch(setUserId(String(customer.id)));
  store.dispatch(setLoginAccessToken(token));
};
/** Announces a drop that includes the product. */
const announce = () =>
  store.dispatch(
    fetchLaunchingSoonOfferSuccess({
      sku_list: [{ product_id: productId, status: 'draft', live_at: Date.now() + 24 * hour }],
      offer_details: { start_time: Date.now() + hour, end_time: Date.now() + 24 * hour },
    }),
  );
const pressHeart = () => fireEvent.press(screen.getByRole('button', { name: /wishlist/ }));
const isFilled = () => screen.queryByRole('button', { name: 'Remove from wishlist' }) !== null;
const settled = () =>
  waitFor(() => {
    const { isAddLoading, isDeleteLoading } = store.getState().wishList;
    expect([isAddLoading[productId], isDeleteLoading[productId]].some(Boolean)).toBe(false);
  });

test('toggles the heart and its count optimistically', async () => {
  signIn('9700000001');
  announce();
  const callback = jest.fn();
  show({ wishlistCount: 7, callback, wtwEvents: true });
  pressHeart();
  expect([isFilled(), screen.queryByText('8')]).toEqual([true, expect.anything()]);
  await settled();
  expect([isFilled(), store.getState().wishList.count]).toEqual([true, 1]);
  expect(recordedEvents('wtw_wishlist')).toHaveLength(2);

  skipDoubleTapGuard();
  pressHeart();
  await settled();
  expect([isFilled(), screen.queryByText('7'), store.getState().wishList.count]).toEqual([
    false,
    expect.anything(),
    0,
  ]);
  expect(callback.mock.calls).toEqual([[true], [false]]);
});

test('rolls back the heart and its count when the request fails, and says so once', async () => {
  signIn('9700000002');
  announce();
  backend.fail(`POST ${path}`, 500);
  show({ wishlistCount: 7 });
  pressHeart();
  expect(isFilled()).toBe(true);
  await settled();
  expect([isFilled(), screen.queryByText('7')]).toEqual([false, expect.anything()]);
  await waitFor(() =>
    expect(jest.mocked(showAlert).mock.calls).toEqual([
      ['Your wishlist did not change', 'Please try again.'],
    ]),
  );
});

test('promises news of a launch only once the request for it is accepted', async () => {
  signIn('9700000003');
  announce();
  backend.fail('/admin/v1/product_request', { status: 500, times: 1 });
  const callback = jest.fn();
  show({ callback });
  pressHeart();
  await settled();
  expect([isFilled(), callback.mock.calls, store.getState().wishList.count]).toEqual([false, [], 0]);

  skipDoubleTapGuard();
  pressHeart();
  await waitFor(() => expect(callback.mock.calls).toEqual([[true]]));
  expect(isFilled()).toBe(true);
  expect(
    backend.world.productRequests.filter((each) => each.user_id === store.getState().global.userId),
  ).toMatchObject([{ shopify_product_id: productId, request_type: 'launching_soon' }]);
});

test('opens the login prompt and leaves the heart empty when signed out', () => {
  show();
  pressHeart();
  expect(isFilled()).toBe(false);
  expect(store.getState().cart.selectedProduct).toMatchObject({ id: String(productId), productId });
  expect(store.getState().global).toMatchObject({ showLoginModal: true, actionBeforeLogin: 'WISHLIST' });
});

test('shows the sale price, and the countdown only when the sale has tags', () => {
  const indianTime = (hours: number) => new Date(Date.now() + (hours + 5.5) * hour).toISOString();
  const sale = {
    sale_start_time: indianTime(-1),
    sale_end_time: indianTime(30),
    percentage_off: 40,
    need_discount: true,
    sale_products: [productId],
  };
  store.dispatch(setSaleInfo(sale));
  show();
  expect([screen.queryByText('₹2000'), screen.queryByText('₹800')]).toEqual(Array(2).fill(expect.anything()));
  expect(screen.queryByRole('timer')).toBeNull();
  act(() => {
    store.dispatch(setSaleInfo({ ...sale, sale_non_x_offer_tags: ['SALE PRICE'] }));
  });
  expect(screen.getByText('SALE PRICE')).toBeTruthy();
});

test.each([
  ['60 Minutes', 12],
  ['Get it by 11 AM', 23],
])('quick delivery says "%s" at %i', (text, hours) => {
  jest.useFakeTimers({ now: new Date(2026, 2, 5, hours) });
  const quick_com_info = { start_time: '10:00', end_time: '22:00' };
  store.dispatch(setHomeStaticBanners({ top: [], bottom: [], quick_com_info }));
  show({ isQuickComProduct: true });
  jest.useRealTimers();
  expect(screen.getByText(text)).toBeTruthy();
});

test.each([
  [['Blue', 'Red'], null, null],
  [['White', 'White', 'White'], '3 colours', null],
  [['Blue', 'Red', 'Navy', 'Blue', 'Pink'], '5 colours', '+1'],
])('of the colours %j it shows "%s" and "%s"', (colorsList, label, more) => {
  show({ colorsList });
  expect(screen.queryByLabelText(/colours/)?.props.accessibilityLabel ?? null).toBe(label);
  expect(screen.queryByText(/^\+/)?.props.children.join('') ?? null).toBe(more);
});
