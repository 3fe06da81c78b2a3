import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { AppStore } from '#/app/store';
import { signedInStore } from '#/app/testing';
import { dispatchAndWait } from '#/core/store';
import { fetchCartItem, fetchWalletBalance } from '#/features/cart/cartSlice';
import { apiEndPoints } from '#/net';
import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { fetchInitiatePayment, fetchOrderConfirmationStatus } from '../newOrderSlice';
import type { OrderGroup } from '../types';
import { ThankYou } from './ThankYou';

const backend = testBackend();
beforeEach(forgetEvents);

const [nonMember, member, newcomer] = ['9000000003', '9000000002', '9844400001'];

/** Orders one unit on delivery, then puts another product into the bag. */
async function placeOrder(phone: string, earlier?: AppStore) {
  const { bags, catalogue, stock } = backend.world;
  const { store: fresh, customer, token: jwtToken } = signedInStore(backend, phone);
  const store = earlier ?? fresh;
  const run = (request: Parameters<typeof dispatchAndWait>[1]) => dispatchAndWait(store.dispatch, request);
  const [ordered, other] = catalogue
    .list({ price_min: '1499', price_max: '1499' })
    .map(({ variants }) => Number(variants[0].variant_id))
    .filter((id) => stock.available(id) > 3);
  bags.clear(customer.id);
  bags.put(customer.id, ordered, 1, 'set');
  await run(fetchWalletBalance({ jwtToken }));
  await run(fetchCartItem({ jwtToken, refetch: true }));
  const [address] = customer.addresses;
  await run(fetchInitiatePayment({ address, pincode: address.zip }));
  const { initiation } = store.getState().newOrder;
  if (!initiation) throw new Error('The order was not initiated');
  bags.put(customer.id, other, 1, 'set');
  await run(fetchCartItem({ jwtToken, refetch: true }));
  const payload = { razorpay_order_id: initiation.order_id, simpl_token: null, vpa: null };
  await run(fetchOrderConfirmationStatus({ ...initiation.delivery, ...payload, payment_gateway: 'cod' }));
  const show = () =>
    render(
      <InApp store={store}>
        <ThankYou />
      </InApp>,
    );
  return { store, customer, other, show, orderId: store.getState().newOrder.order_numbers[0] };
}

test('shows the order, reports it once, and leaves other lines in the bag', async () => {
  const { store, customer, other, show, orderId } = await placeOrder(nonMember);
  const { unmount } = show();
  expect(screen.getByText(`Items in Order ${orderId}`)).toBeTruthy();
  expect(screen.queryByText('Scratch here')).toBeNull();
  expect(store.getState().cart).toMatchObject({
    quantity: 1,
    cartProductList: [{ product_variant_id: other }],
  });
  await waitFor(() => expect(backend.world.conversions).toMatchObject([{ value: 1499, quantity: 1 }]));
  await waitFor(() => expect(store.getState().cart.isDeleteLoading).toEqual({}));
  expect(backend.world.bags.bag(customer.id)).toMatchObject([{ variantId: other }]);

  unmount();
  show();
  expect(recordedEvents('charged')).toMatchObject([{ params: { transaction_id: orderId, value: 1499 } }]);
});

test('the first order uses up its coupon', async () => {
  const { addresses } = backend.world.signIn(nonMember).customer;
  backend.world.signIn(newcomer, { addresses });
  const { store, show } = await placeOrder(newcomer);
  show();
  await waitFor(() => expect(store.getState().coupon.couponItemList).not.toHaveLength(0));
  expect(store.getState().coupon.couponItemList.map(({ code }) => code)).not.toContain('FIRST15');
});

test('a member’s scratch card reveals the order’s coins, also to a screen reader', async () => {
  (await placeOrder(member)).show();
  fireEvent.press(screen.getByRole('button', { name: 'Scratch here' }));
  fireEvent(screen.getByLabelText(/Scratch the card/), 'accessibilityAction');
  expect(await screen.findAllByText('Redeem 75 X coins')).not.toHaveLength(0);
  expect(recordedEvents('charged')[0].params.points_on_the_way).toBe(75);
  expect(recordedEvents('typ_redeem_scratchcard')).toHaveLength(1);
});

test('a rating survives a failed request, and the next order asks afresh', async () => {
  const { store, show, orderId } = await placeOrder(nonMember);
  const { unmount } = show();
  fireEvent.press(screen.getByRole('radio', { name: '2 stars' }));
  fireEvent.changeText(screen.getByPlaceholderText(/Tell us more/), 'Slow');
  fireEvent.press(screen.getByRole('radio', { name: '5 stars' }));
  for (const chip of ['Others', 'Easy Navigation', 'Quick Checkout', 'Others', 'Easy Navigation', 'Others']) {
    fireEvent.press(screen.getByText(chip));
  }
  backend.fail(apiEndPoints.userFeedback, { status: 500, times: 1 });
  fireEvent.press(screen.getByRole('button', { name: 'Submit' }));
  await screen.findByText(/could not send your rating/);
  fireEvent.press(screen.getByRole('button', { name: 'Submit' }));
  await screen.findByText('Thank you for rating us');
  expect(backend.world.appRatings).toMatchObject([
    { shopify_order_id: orderId, rating: 5, user_inputs: ['others', 'quickCheckout'], feedback: 'Slow' },
  ]);

  unmount();
  (await placeOrder(nonMember, store)).show();
  expect(await screen.findByText(/How likely are you/)).toBeTruthy();
});

const group = (product_details: OrderGroup['product_details'], edd: unknown = null, orders = [7]) => ({
  orders,
  product_details,
  edd,
});

test.each<[string, object, (string | RegExp)[], string[]]>([
  ['quick, in minutes', { quick_com: group({ 7: { a: 1 } }, 0) }, ['Arriving in 60 Mins', 'Know More'], []],
  [
    'quick, by order',
    { quick_com: group({ a: '1' }, { 7: '2026-03-05T18:30:00' }) },
    ['Get it delivered by 6:30 PM'],
    [],
  ],
  [
    'partly out of stock',
    { omni: group({ 7: { a: 1, out_of_stock_b: 2 } }, 'March 5') },
    ['Get it before March 5', /Refund initiated/],
    ['Order cancelled'],
  ],
  [
    'all out of stock',
    { omni: group({ out_of_stock_a: 1 }) },
    ['Order cancelled', 'Out of stock'],
    ['Order Confirmed'],
  ],
  ['no products named', { omni: group({}) }, ['Order Confirmed'], ['Order cancelled', 'Items in Order 7']],
])('order cards: %s', async (_, groups, shown, hidden) => {
  backend.fail(apiEndPoints.confirmation, { body: { payment_status: 'paid', ...groups } });
  (await placeOrder(nonMember)).show();
  for (const text of shown) expect(await screen.findByText(text)).toBeTruthy();
  for (const text of hidden) expect(screen.queryByText(text)).toBeNull();
});
