/*
 * Drives the order list and the details page through the real store and navigation against a test
 * backend. Tests put orders into the backend's world, press what a shopper would press, and then
 * check the screen, the requests made and the resulting orders. Helpers sign in a customer, open
 * the list and open a row. `backend.fail` makes a path fail, changes its reply or holds it back,
 * and `backend.heal` ends this; held replies let a test look at the screen while a request is
 * still under way.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { openApp, press } from '#/app/flowTesting';
import { createStore } from '#/app/store';
import { signedInStore } from '#/app/testing';
import { getRouteName, goBack, navigate, navigationRef, push } from '#/core/navigation';
import { endSession } from '#/core/session';
import { expire } from '#/core/store';
import { fetchWalletBalance } from '#/features/cart/cartSlice';
import type { SizeInfo } from '#/features/product/types';
import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { setAppState, skipDoubleTapGuard } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { statusOf } from '../../../../backend/world/orders';
import { addPastOrder, lineFor } from '../../../../backend/world/pastOrders';
import { fetchImage, fetchImageSuccess, fetchOrderStatus } from '../orderDetailsSlice';
import { fetchOrdersListItem } from '../ordersSlice';
import type { Eligibility } from '../orderTypes';
import type { OrderDetailsRoute } from '../types';

// Jest lifts this call above the imports, so the factory loads its modules itself. The two screens
// are required inside functions, which puts off loading them until they are asked for.
jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    Orders: () => require('./Orders').Orders,
    OrderDetails: () => require('./OrderDetails').OrderDetails,
  }),
);

const backend = testBackend();
/**
 * In a recorded call, index 0 is the title, 1 the message and 2 the list of buttons.
 */
const alert = jest.spyOn(Alert, 'alert');

/**
 * Matches any part of the request, so '/orders/customer' finds requests for both the online orders
 * and the store bills.
 */
const asked = (path: string) => backend.asked.filter((request) => request.includes(path));
/** What lies under an open sheet. */
const hidden = { includeHiddenElements: true };
/**
 * Gives an empty list instead of throwing when there are no rows, so `openRow` can poll it. The
 * filter keeps only elements that carry the label themselves.
 */
const rows = () =>
  screen.queryAllByRole('button', { name: /^Details of/ }).filter((row) => row.props.accessibilityLabel);

/**
 * An `initialOrderType` of 1 opens the store bills; without it the list starts on online orders.
 */
async function openOrders(store = createStore(), initialOrderType?: number) {
  await openApp(store);
  act(() => navigate('Orders', { initialOrderType }));
}

/**
 * The index starts at 0, so opening row 1 waits for at least two rows. The help text serves as the
 * sign that the details have loaded.
 */
async function openRow(index: number) {
  await waitFor(() => expect(rows().length).toBeGreaterThan(index));
  fireEvent.press(rows()[index]);
  await screen.findByText(/Need Help/);
}

/**
 * Counted up for each new customer, so that one test's orders do not turn up in another's list.
 */
let phone = 9_811_900_000;
/** Opens the first line of an order of one shirt in two sizes. */
async function openDetails(status: 'placed' | 'delivered') {
  const { world } = backend;
  const { store, customer } = signedInStore(backend, String(phone++));
  const [shirt] = world.catalogue.list().filter((each) => each.shopify_product_type === 'Shirts');
  // Both lines are the same product, so the size is what tells the two rows apart. M comes first
  // and is the line that `openRow(0)` opens.
  const order = addPastOrder(world, customer, { lines: [lineFor(shirt, 'M'), lineFor(shirt, 'L')], status });
  await openOrders(store);
  await openRow(0);
  return { store, customer, order };
}

describe('the list', () => {
  // The end of the list is reported twice in a row, yet six rows are expected and not nine, with
  // one status request for each.
  test('reveals three rows a step and requests only their statuses', async () => {
    await openOrders(signedInStore(backend, '9000000001').store);
    await screen.findByText(/^Call \w+ \+91/);
    expect(screen.getByText('Out For Delivery')).toBeTruthy();
    expect(rows()).toHaveLength(3);
    for (const _ of [1, 2]) fireEvent(screen.getByTestId('orders'), 'endReached');
    await screen.findByText('Packed');
    await waitFor(() => expect(asked('GET /newer/v5/order_status')).toHaveLength(6));
    expect(rows()).toHaveLength(6);
  });

  // A reply without the expected content must count as a failure just like a 500. Saying that
  // there are no orders would be wrong in both cases; after the retry the same text is right,
  // since this customer is new.
  test.each([500, { body: {} }] as const)('offers a retry after a failed load (%j)', async (fault) => {
    backend.fail('/main/orders/customer/orders-list/v2', fault);
    await openOrders(signedInStore(backend, String(phone++)).store);
    await screen.findByText('Try again');
    expect(screen.queryByText('NO ORDERS YET!')).toBeNull();
    backend.heal();
    await press('Try again');
    await screen.findByText('NO ORDERS YET!');
  });

  test('asks again on a return after some minutes; the known rows stay until then and after a failure', async () => {
    const { world } = backend;
    const { store, order, customer } = await openDetails('placed');
    act(goBack);
    await waitFor(() => expect(screen.getAllByText('Order Placed')).toHaveLength(2));
    // Makes the last load count as outdated and brings the app to the foreground, which stands for
    // coming back after some minutes.
    const comeBack = () => {
      expire(store, fetchOrdersListItem);
      setAppState('active');
    };
    // The reply is held until `act(failed)` releases it as a 500; the two known rows must outlast
    // that failure.
    const failed = backend.fail('/main/orders/customer/orders-list/v2', { held: true, status: 500 });
    comeBack();
    await act(failed);
    expect(rows()).toHaveLength(2);

    // Changes the backend in two ways, so that the next load has to bring both a new status and a
    // third row.
    world.afterSales.advance(order, order.lines[0], 'packed');
    addPastOrder(world, customer, { lines: [lineFor(world.catalogue.list()[0])] });
    comeBack();
    await screen.findByText('Packed');
    expect(rows()).toHaveLength(3);
  });

  // The store has no session here. Both tabs are visited before the requests are checked, so
  // neither list may have been asked for.
  test('asks a guest to sign in, without a request', async () => {
    await openOrders();
    await screen.findByText('Login to view');
    await press('In store', 'tab');
    await screen.findByText('Login to view your in-store invoices');
    expect(asked('/orders/customer')).toEqual([]);
  });

  test('requests a failed page of store bills again', async () => {
    const { store } = signedInStore(backend, '9000000001');
    await openOrders(store, 1);
    // "+3" stands for the items beyond the first, so the opened sheet lists four prices.
    fireEvent.press(await screen.findByText('+3'));
    expect(await screen.findAllByText(/^₹ \d+$/)).toHaveLength(4);
    await press('CLOSE');

    backend.fail('/main/orders/customer/store-orders-list', 500);
    fireEvent(await screen.findByTestId('bills'), 'endReached');
    await screen.findByText('Refetch');
    backend.heal();
    await press('Refetch');
    await waitFor(() => expect(store.getState().orders.storeBills).toHaveLength(12));
    // The last character of a request is its page number. The failed page 2 is asked for again,
    // and not skipped in favour of page 3.
    expect(asked('store-orders-list').map((request) => request.at(-1))).toEqual(['1', '2', '2']);
  });
});

describe('the details', () => {
  // The customer's only order is cancelled, so the coupon for a first order must come back.
  test('a cancellation covers every line, and the first order has its coupon again', async () => {
    const { store } = await openDetails('placed');
    expect(screen.getByText(/ \| M$/)).toBeTruthy();
    await press('CANCEL');
    const yes = await screen.findByRole('button', { name: 'YES' });
    // Pressed twice on the same element, as an impatient shopper might; only one cancellation may
    // be sent.
    fireEvent.press(yes);
    fireEvent.press(yes);
    await screen.findByText('ORDER CANCELLED');
    expect(asked('POST /main/checkout/cancel-order')).toHaveLength(1);
    // A function, so that each poll of `waitFor` reads the current state instead of an old copy.
    const codes = () => store.getState().coupon.couponItemList.map(({ code }) => code);
    await waitFor(() => expect(codes()).toContain('FIRST15'));

    act(goBack);
    await waitFor(() => expect(screen.getAllByText('Order Cancelled')).toHaveLength(2));
    // The second line was never cancelled by itself, but shares its order with the first and so
    // must have lost its button too.
    await openRow(1);
    expect(screen.getByText(/ \| L$/)).toBeTruthy();
    expect(screen.queryByText('CANCEL')).toBeNull();
  });

  test('each opening requests the status; the known one stays until then and after a failure', async () => {
    const { order } = await openDetails('delivered');
    const reopen = () => {
      act(goBack);
      skipDoubleTapGuard();
      return openRow(0);
    };
    const path = '/newer/v5/order_status';
    // Holds back one reply with an older status. It is released only after a later request has
    // brought a newer status, and must then be ignored.
    const late = backend.fail(path, { held: true, times: 1, body: { order_short_status: 'SHIPPED' } });
    await reopen();
    await late.arrived;
    // `getByText` throws when the text is missing, so the call is a check in itself.
    screen.getByText('DELIVERED');

    backend.world.afterSales.requestReturn(order, order.lines[0], { reasonId: 6 });
    await reopen();
    await screen.findByText('RETURN REQUESTED');
    await act(late);
    screen.getByText('RETURN REQUESTED');

    // The third opening fails, and the status from the second must stay.
    const failed = backend.fail(path, { held: true, status: 500 });
    await reopen();
    await act(failed);
    screen.getByText('RETURN REQUESTED');
  });

  test('a parcel that has come meanwhile can be returned; an open sheet stays as it is', async () => {
    const { world } = backend;
    const { store, order } = await openDetails('placed');
    const comeBack = () => {
      expire(store, fetchOrderStatus);
      setAppState('active');
    };
    // Only the backend knows of the delivery at this point; the page learns of it through
    // `comeBack`.
    world.afterSales.advance(order, order.lines[0], 'delivered');
    comeBack();
    await press('RETURN');
    await press('It does not fit', 'radio');

    // The sheet is checked twice, once while the new eligibility is under way and once after it
    // failed. The chosen reason must still be ticked at the end. `hidden` is needed because the
    // open sheet covers the page with its RETURN button.
    const held = backend.fail('/newer/v2/order/line-item/eligibility', { held: true, status: 500 });
    comeBack();
    await act(() => held.arrived);
    expect(screen.getByText('RETURN', hidden)).toBeTruthy();
    await act(held);
    expect(screen.getByText('RETURN', hidden)).toBeTruthy();
    await screen.findByRole('radio', { name: 'It does not fit', checked: true });
  });

  test('a refused cancellation gives the reason and the new status', async () => {
    const { order } = await openDetails('placed');
    // The page still shows the old status and so offers CANCEL, while the backend already refuses
    // it.
    backend.world.afterSales.advance(order, order.lines[0], 'packed');
    await press('CANCEL');
    await press('YES');
    await screen.findByText('PACKED');
    expect(alert.mock.calls[0][1]).toMatch(/already being packed/);
    await screen.findByText(/Need Help/);
    expect(screen.queryByText('CANCEL')).toBeNull();
  });

  // Only an explicit false takes the button away; a reply that leaves the field out still offers
  // the cancellation.
  test.each([
    [false, 0],
    [undefined, 1],
  ])('with `cancel_eligible` %s, CANCEL is shown %i times', async (cancel_eligible, count) => {
    backend.fail('/newer/v2/order/line-item/eligibility', {
      // Rewrites each line of the real reply and leaves its other fields alone.
      edit: (body) =>
        Object.fromEntries(
          Object.entries(body as Eligibility).map(([id, line]) => [id, { ...line, cancel_eligible }]),
        ),
    });
    await openDetails('placed');
    expect(screen.queryAllByText('CANCEL')).toHaveLength(count);
  });

  // The list is sorted by age, so the quick order of age 1 is row 0, the ordinary one of age 2 is
  // row 1 and the packed one of age 5 is row 2. Only row 0 may offer CANCEL.
  test('a late order that was never packed can be cancelled', async () => {
    const { world } = backend;
    const { store, customer } = signedInStore(backend, String(phone++));
    const lines = [lineFor(world.catalogue.list()[0])];
    const quick = addPastOrder(world, customer, { lines, age: 1, isQuick: true });
    addPastOrder(world, customer, { lines, age: 2 });
    addPastOrder(world, customer, { lines, age: 5, status: 'packed' });
    await openOrders(store);
    for (const index of [1, 2]) {
      await openRow(index);
      expect(screen.queryByText('CANCEL')).toBeNull();
      act(goBack);
      skipDoubleTapGuard();
    }
    await openRow(0);
    await press('CANCEL');
    await press('YES');
    await screen.findByText('ORDER CANCELLED');
    expect(quick.cancelReason).toBe('customer');
  });

  test.each([500, { body: {} }] as const)(
    'a failed return (%j) can be sent again as entered, until the session ends',
    async (fault) => {
      const { store, order } = await openDetails('delivered');
      // The fee fails as well, to show that a return can go on without it.
      backend.fail('/main/orders/return-fee', 500);
      backend.fail('/admin/v2/post_orders_requests', fault);
      await press('RETURN');
      await press('It does not fit', 'radio');
      // The first press moves on to the specific reasons. The second comes before one is chosen
      // and must bring up the message instead of a request.
      await press('Return');
      await press('Return');
      await screen.findByText('Please select a specific reason for return');
      await press('Too long', 'radio');
      await press('Return');
      await screen.findByText('Are you sure you want to proceed with the return?');
      await press('YES');
      await waitFor(() => expect(alert.mock.calls[0][0]).toBe('We could not confirm your return'));

      backend.heal();
      // Presses the second button of the first alert. As it reads the recorded call, it can press
      // that same button again after the logout.
      const sendAgain = () => void alert.mock.calls[0][2]?.[1].onPress?.();
      act(sendAgain);
      await screen.findByText('RETURN REQUESTED');
      await screen.findByText(/Need Help/);
      expect(screen.queryByText('RETURN')).toBeNull();
      // The entered sub-reason must reach the backend with the repeated request, and the other
      // line of the order must stay as it was.
      expect(order.lines[0].complaint).toMatchObject({ subReason: 'Too long' });
      expect(statusOf(order.lines[1])).toBe('delivered');

      // Events so far are dropped, so that the empty list at the end proves that the old button
      // does nothing once the session is over.
      forgetEvents();
      act(() => void store.dispatch(endSession('logout')));
      act(sendAgain);
      expect(recordedEvents('confirm_return')).toEqual([]);
    },
  );

  test('an exchange needs a reason, a size in stock and the photo', async () => {
    const { world } = backend;
    backend.fail('/main/products/size-info/v4', {
      edit(body) {
        // Takes away the stock of the first variant, which is then labelled as size S, sold out.
        // Pressing it selects nothing, so the next press of Exchange still asks for a size.
        (body as { data: SizeInfo }).data.variants[0].total_omni_inventory = 0;
        return body;
      },
    });
    const { store, customer, order } = await openDetails('delivered');
    await press('EXCHANGE');
    await press('Exchange');
    await screen.findByText('Please select a reason for exchange');
    await press('I got the wrong item', 'radio');
    await press('Size S, sold out', 'radio');
    await press('Exchange');
    await screen.findByText('Please select a size for exchange');
    await press('Size XL', 'radio');
    await press('Exchange');

    // The test library takes two stacked dialogs to hide each other.
    const stacked = { includeHiddenElements: true };
    await screen.findByText('UPLOAD AN IMAGE', stacked);
    // The sheet below has an Exchange button too; index 1 is the one beside the photo.
    const submit = () => fireEvent.press(screen.getAllByText('Exchange', stacked)[1]);
    const message = 'A file may be up to 15 MB.';
    // A plain 500 gives the general text, while a refusal with a message, such as this 413, must
    // show that message.
    for (const [fault, reason] of [
      [500, /could not be uploaded/],
      [{ status: 413, body: { message } }, message],
    ] as const) {
      backend.fail('/main/orders/return-images', fault);
      // Dispatched directly, in place of choosing a picture on the device.
      act(() => void store.dispatch(fetchImage({ imageUrl: 'file:///photo.jpg' })));
      await screen.findByText(reason, stacked);
    }
    submit();
    await screen.findByText('Upload an image before submitting your exchange', stacked);
    const photo = {
      content: Buffer.from('photo'),
      kind: 'image',
      type: 'image/jpeg',
      extension: 'jpg',
    } as const;
    // The photo is saved in the backend and only its address goes into the store, as if an upload
    // had succeeded. The name is later looked for in the complaint.
    const name = world.uploads.save(customer, photo);
    act(() => void store.dispatch(fetchImageSuccess(`${backend.url}/media/${name}`)));
    submit();
    await press('YES');

    await screen.findByText('EXCHANGE REQUESTED');
    expect(order.lines[0].complaint?.photos).toEqual([name]);
    expect(world.catalogue.byVariant(order.lines[0].exchange?.variantId ?? 0)?.variant.size).toBe('XL');
    // The address must be emptied after the exchange, or the photo would go along with the next
    // request.
    expect(store.getState().orderDetails.imgUrlPost).toBe('');
  });

  // The wallet order is the newer one and so is row 0. It is opened first, to leave its payment in
  // the store before the other order's request fails.
  test("failed transactions never leave another order's wallet payment on show", async () => {
    const { store, customer } = signedInStore(backend, String(phone++));
    const lines = [lineFor(backend.world.catalogue.list()[0])];
    addPastOrder(backend.world, customer, { lines, age: 1 });
    addPastOrder(backend.world, customer, { lines, gateway: 'wallet' });
    await openOrders(store);
    await openRow(0);
    await screen.findByText(/^Wallet/);
    act(goBack);
    backend.fail('/main/orders/transactions', 500);
    await openRow(1);
    await screen.findByText('Refetch');
    expect(screen.queryByText(/^Wallet/)).toBeNull();
  });

  test('a page keeps its own payment and buttons while another order is open above it', async () => {
    const { store, customer } = signedInStore(backend, String(phone++));
    const lines = [lineFor(backend.world.catalogue.list()[0])];
    addPastOrder(backend.world, customer, { lines, status: 'delivered', age: 1 });
    addPastOrder(backend.world, customer, { lines, gateway: 'wallet' });
    await openOrders(store);
    await openRow(0);
    // Row 0 is opened only to get hold of its route parameters, which are used further down to
    // open it above the other order.
    const other = navigationRef.getCurrentRoute()?.params as OrderDetailsRoute;
    act(goBack);
    await openRow(1);
    await screen.findByText('RETURN');
    // `push` adds a second details page and leaves the first one mounted below it. After going
    // back, that first page must not show the wallet payment of the other order.
    act(() => push('OrderDetails', other));
    await screen.findByText(/^Wallet/);
    act(goBack);
    expect(screen.getByText('RETURN')).toBeTruthy();
    expect(screen.queryByText(/^Wallet/)).toBeNull();
  });

  test('RETURN goes once the return is confirmed, also if the item was opened again meanwhile', async () => {
    await openDetails('delivered');
    const release = backend.fail('/admin/v2/post_orders_requests', { held: true });
    await press('RETURN');
    await press('It does not fit', 'radio');
    await press('Return');
    await press('Too long', 'radio');
    await press('Return');
    await press('YES');
    // Waits until the request has reached the backend, so that the item is reopened while the
    // return is neither confirmed nor refused.
    await release.arrived;
    act(goBack);
    skipDoubleTapGuard();
    await openRow(0);
    // The button is still there because no reply has come. Releasing the reply must then update
    // the reopened page, although the request began on the earlier one.
    screen.getByText('RETURN');
    await act(release);
    await screen.findByText('RETURN REQUESTED');
    await screen.findByText(/Need Help/);
    expect(screen.queryByText('RETURN')).toBeNull();
  });

  // Both lines belong to one order of a club member, and only the second is sent back. The promise
  // must therefore depend on the line and not on the order as a whole.
  test('only the items that were kept promise coins', async () => {
    const { world } = backend;
    const club = { isMember: true, spent: 0, since: 1000 };
    const { store, customer, token } = signedInStore(backend, String(phone++), { club });
    store.dispatch(fetchWalletBalance({ jwtToken: token }));
    const [kept, returned] = world.catalogue.list();
    const lines = [lineFor(kept), lineFor(returned)];
    const order = addPastOrder(world, customer, { lines, status: 'delivered' });
    world.afterSales.requestReturn(order, order.lines[1], { reasonId: 6 });
    await openOrders(store);
    await openRow(0);
    await screen.findByRole('button', { name: 'See what the club gives you' });
    act(goBack);
    await openRow(1);
    await screen.findByText('RETURN REQUESTED');
    expect(screen.queryByRole('button', { name: 'See what the club gives you' })).toBeNull();
  });

  // An hour of 22 lies outside support hours and 9 lies within them. The second press must report
  // the existing reminder, and at 9 the same button opens the chat instead.
  test('outside support hours an SMS reminder is offered once', async () => {
    const hours = jest.spyOn(Date.prototype, 'getHours').mockReturnValue(22);
    const { customer } = await openDetails('placed');
    await press(/Need Help/);
    await press('Remind Me');
    await screen.findByText('SMS Reminder is successfully set!');
    expect(backend.world.chatReminders.has(customer)).toBe(true);
    await press(/Need Help/);
    await screen.findByText('SMS Reminder is already set for 9AM');

    hours.mockReturnValue(9);
    await press(/Need Help/);
    expect(getRouteName()).toBe('WebViewScreenChatBot');
    // The spy sits on the shared `Date` prototype, so it would otherwise go on giving 9 to later
    // code.
    hours.mockRestore();
  });
});
