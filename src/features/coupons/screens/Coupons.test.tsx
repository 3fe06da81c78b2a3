import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import { getRouteName, goBack } from '#/core/navigation';
import { expire } from '#/core/store';
import { mergeGuestBag } from '#/features/cart/cartSlice';
import { selectCartTotals } from '#/features/cart/prices';
import { refreshPurchase } from '#/features/cart/refreshPurchase';
import { chooseQuantity, grandTotal, newShopper, openScreen, press } from '#/features/cart/screens/testing';
import { usePriceClock } from '#/features/cart/usePriceClock';
import { setIsPaying } from '#/features/checkout/newOrderSlice';
import { fetchLaunchingSoonOffer } from '#/features/wtw/wtwSlice';
import { inApp, setAppState } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { addPastOrder, lineFor } from '../../../../backend/world/pastOrders';
import { fetchCouponItem } from '../couponSlice';

jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    Cart: () => jest.requireActual('#/features/cart/screens/Cart').Cart,
    Coupons: () => jest.requireActual('./Coupons').Coupons,
  }),
);

const backend = testBackend();
const tee599 = 749724302;
const jeans2299 = 722312202;
const saleJeans2495 = 776599101;
const markedDown1999 = 783528202;
const validatePath = 'POST /main/carts/validate_coupon/v4';

async function openCoupons(...variants: number[]) {
  const { store } = newShopper(backend, variants);
  await openScreen(store);
  await press('View Coupons and Gift Cards');
  await screen.findByText('Have a Gift Card?');
  return store;
}

async function submit(code: string) {
  fireEvent.changeText(screen.getByLabelText('Coupon code'), code);
  // Any other text would make a phone's keyboard repeat letters.
  screen.getByDisplayValue(code);
  await press('Apply the code');
}

test('the strip offers the largest percentage, follows the bag and drops a coupon below its minimum', async () => {
  await openScreen(newShopper(backend, [tee599]).store);
  await screen.findByText('Save ₹30 with CHAI50');
  await chooseQuantity(3);
  await screen.findByText('Save ₹270 with FIRST15');
  await press('Apply coupon FIRST15');
  await screen.findByText('You saved ₹270');
  await waitFor(() => expect(screen.queryByText('You saved ₹270')).not.toBeOnTheScreen());
  expect(screen.getByText('Coupon FIRST15 applied!')).toBeTruthy();
  await grandTotal(1527);

  await chooseQuantity(4);
  await grandTotal(2037);
  await chooseQuantity(2);
  await grandTotal(1198);
  await chooseQuantity(3);
  await grandTotal(1797);
});

test('the coupon of a first order that another device has placed is no longer offered', async () => {
  const { store, customer } = newShopper(backend, [jeans2299]);
  await openScreen(store);
  await screen.findByText(/with FIRST15$/);
  addPastOrder(backend.world, customer, { lines: [lineFor(backend.world.catalogue.list()[0])] });
  expire(store, fetchCouponItem);
  setAppState('active');
  await waitFor(() => expect(screen.queryByText(/with FIRST15$/)).not.toBeOnTheScreen());
});

test('the hints name only the minimums that are not reached', async () => {
  await openScreen(newShopper(backend, [markedDown1999]).store);
  await screen.findByText('Only ₹999 Away from QUELTO10');
  await press('View Coupons and Gift Cards');
  await screen.findByText('Note: 1 item worth ₹1999 is not eligible for coupons');
  for (const text of ['Shop more to apply', 'Shop for ₹999 more to apply', 'Add 1 more style to apply']) {
    expect(screen.getByText(text)).toBeTruthy();
  }
  expect(screen.getByRole('button', { name: 'Apply QUELTO10' })).toBeDisabled();
});

test('applying from the terms leaves once, also on a double tap; removing stays', async () => {
  await openCoupons(jeans2299);
  await press('Details of QUELTO10');
  await screen.findByText('APPLY AND SAVE 230');
  const [apply] = screen.getAllByRole('button', { name: 'APPLY' }).slice(-1);
  act(() => {
    fireEvent.press(apply);
    fireEvent.press(apply);
  });
  fireEvent.press(await screen.findByText('You saved ₹230'));
  await grandTotal(2069);

  await press('View Coupons and Gift Cards');
  await press('QUELTO10 applied. Remove it');
  await screen.findByRole('button', { name: 'Apply QUELTO10' });
  expect(getRouteName()).toBe('CouponsScreen');
});

test('a gift card that is redeemed after its sheet was closed leaves the coupons open', async () => {
  const store = await openCoupons(jeans2299);
  await press('Add to wallet');
  fireEvent.changeText(screen.getByLabelText(/Gift Card Number/), '1234567812345678');
  fireEvent.changeText(screen.getByLabelText(/Gift Card Pin/), '1234');
  const body = { success: true, data: { amount: 500 } };
  const release = backend.fail('/main/gift-card/redeem', { held: true, body });
  await press('Redeem');
  await press('Close');
  await act(release);
  expect(store.getState().giftCard.redeemSuccessResponse).toBeTruthy();
  expect(getRouteName()).toBe('CouponsScreen');
});

test.each([
  ['app10', 250, 'Coupon APP10 applied!'],
  ['blues250', 250, 'BLUES250 applied'],
])('the typed code %s is taken off once', async (code, saving, text) => {
  await openCoupons(jeans2299, tee599);
  await submit(code);
  fireEvent.press(await screen.findByText(`You saved ₹${saving}`));
  await screen.findByText(text);
  await grandTotal(2898 - saving);
});

test('coins stay applied when the typed code is checked again after a new quantity', async () => {
  const { store, customer } = newShopper(backend, [jeans2299, tee599]);
  customer.club = { isMember: true, spent: 6000, since: Date.now() };
  backend.world.coins.credit(customer, 30_000, 'Welcome');
  await openScreen(store);
  await press('View Coupons and Gift Cards');
  await screen.findByText('Have a Gift Card?');
  await submit('app10');
  await grandTotal(2648);
  await chooseQuantity(2, backend.world.catalogue.byVariant(tee599)?.product.title);
  await grandTotal(3247);
  fireEvent.press(await screen.findByText('Pay via X coins'));
  await grandTotal(2947);
  await act(() => refreshPurchase(store));
  await grandTotal(2947);
});

test('a code for goods that go on sale is removed when the sale starts', async () => {
  const store = await openCoupons(saleJeans2495);
  act(() => void store.dispatch(fetchLaunchingSoonOffer()));
  await waitFor(() => expect(store.getState().SaleHome.saleStartDate).toBeTruthy());
  await submit('blues250');
  await grandTotal(2245);
  renderHook(usePriceClock, { wrapper: inApp(store) });
  const { now } = Date;
  const wait = backend.world.sale.start() - now();
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + wait);
  setAppState('background');
  setAppState('active');
  await waitFor(() => expect(store.getState().coupon.appliedCoupon.code).toBe(''));
  expect(selectCartTotals(store.getState()).grandTotal).toBe(1497);
  clock.mockRestore();
});

test.each([
  ['its check refuses it', validatePath, { status: 409 }],
  ['the list lacks it', 'GET /main/carts/coupons/v4', { body: { coupons: [] } }],
])('a coupon is not removed during a payment, although %s', async (_case, path, response) => {
  const { store } = newShopper(backend, [jeans2299]);
  await openScreen(store);
  await press(/^Apply coupon/);
  await grandTotal(1954);
  const release = backend.fail(path, { held: true, ...response });
  act(() => void refreshPurchase(store));
  await release.arrived;
  act(() => void store.dispatch(setIsPaying(true)));
  await act(release);
  expect(store.getState().coupon.appliedCoupon.code).toBe('FIRST15');
});

test.each([
  ['an unknown code', 'nope', undefined, 'Please enter a valid coupon code'],
  ['a code for other goods', 'blues250', undefined, 'There is no full-price denim in your bag yet.'],
  ['an outage', 'app10', 500, /^We could not check this code/],
  ['a code that saves nothing', 'odd', { body: { eligible: true } }, /^This code does not apply/],
])('%s is explained until the next keystroke', async (_case, code, fault, message) => {
  const store = await openCoupons(tee599);
  if (fault) backend.fail(validatePath, fault);
  await submit(code);
  await screen.findByText(message);
  expect(store.getState().coupon.appliedCoupon.code).toBe('');
  fireEvent.changeText(screen.getByLabelText('Coupon code'), `${code}x`);
  expect(screen.queryByText(message)).toBeNull();
});

test('a response that arrives after the shopper has left applies nothing and closes nothing', async () => {
  await openCoupons(jeans2299);
  const release = backend.fail(validatePath, { held: true });
  await submit('app10');
  act(goBack);
  await act(release);
  await grandTotal(2299);
  expect(getRouteName()).toBe('CartScreen');
});

test('back from a code’s collection returns to the coupons', async () => {
  await openCoupons(tee599);
  await submit('blues250');
  await press('Shop denim');
  await waitFor(() => expect(getRouteName()).toBe('CouponPLP'));
  act(goBack);
  expect(getRouteName()).toBe('CouponsScreen');
});

test('no coupon is judged while the guest bag moves', async () => {
  const store = await openCoupons(tee599);
  await screen.findByText('CHAI50');
  act(() => void store.dispatch(mergeGuestBag({ jwtToken: store.getState().login.loginAccessToken })));
  expect(screen.queryByText('CHAI50')).toBeNull();
  await screen.findByText('AVAILABLE FOR YOU');
});

test('a list that failed to load offers a retry', async () => {
  backend.fail('GET /main/carts/coupons/v4', 500);
  await openCoupons(tee599);
  await screen.findByText('Your coupons could not be loaded.');
  backend.heal();
  await press('Try again');
  await screen.findByText('CHAI50');
});
