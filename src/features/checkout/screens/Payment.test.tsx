import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { reach, type } from '#/app/flowTesting';
import { Router } from '#/app/navigation/Router';
import { signedInStore } from '#/app/testing';
import { getRouteName, goBack, navigate, navigationRef, push } from '#/core/navigation';
import { hour } from '#/core/utils/timeUnits';
import { fetchCustomerDetails } from '#/features/account/loginSlice';
import { refreshPurchase } from '#/features/cart/refreshPurchase';
import { deliverToAddress } from '#/features/delivery/choosePlace';
import { webOrigin } from '#/net/settings';
import { closePaymentSheet } from '#/platform/testPayment';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import type { Customer } from '../../../../backend/world/customers';
import { TestPaymentHost } from '../components/testPayment/TestPaymentHost';
import { generateOrder } from '../generateOrder';
import { setQuickComItems } from '../newOrderSlice';

jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    Cart: () => jest.requireActual('#/features/cart/screens/Cart').Cart,
    Payment: () => jest.requireActual('./Payment').Payment,
    PaymentPending: () => jest.requireActual('./PaymentPending').PaymentPending,
    ThankYou: () => jest.requireActual('./ThankYou').ThankYou,
  }),
);
// The bag's suggestions are most of its render time and play no part here.
jest.mock('#/features/cart/components/Recommendations', () => ({
  Recommendations: () => null,
  RecommendationChips: () => null,
}));

const backend = testBackend();
const shirt = 718363102;
const linen = 718906202;
const initiatePath = '/main/checkout/initiate/v13';
const confirmationPath = '/main/checkout/confirmation/v6';
const home = {
  name: 'Arjun',
  phone: '9820000000',
  address1: 'Saket',
  address2: 'Flat 4',
  city: 'New Delhi',
  province: 'Delhi',
  zip: '110017',
  default: true,
};

beforeEach(async () => {
  await AsyncStorage.clear();
  jest.spyOn(Alert, 'alert').mockImplementation();
});
afterEach(() => act(closePaymentSheet));

const button = async (name: string | RegExp) => (await screen.findAllByRole('button', { name })).slice(-1)[0];
async function press(name: string | RegExp) {
  fireEvent.press(await button(name));
}
const alerts = () => jest.mocked(Alert.alert).mock.calls;
const alerted = (title: string) => waitFor(() => expect(alerts().map(([first]) => first)).toEqual([title]));
const requestsTo = (path: string) => backend.asked.filter((request) => request.endsWith(path)).length;
const payButton = /^pay ₹/;

let shoppers = 0;
let shopper: ReturnType<typeof signedInStore>;

async function startApp(phone: string, fromDeepLinking?: boolean) {
  shopper = signedInStore(backend, phone);
  const { store, token } = shopper;
  store.dispatch(fetchCustomerDetails({ jwtToken: token }));
  render(
    <InApp store={store}>
      <Router />
      <TestPaymentHost />
    </InApp>,
  );
  await reach('home');
  act(() => push('CartScreen', { fromDeepLinking }));
}

type Prepare = (customer: Customer) => unknown;
const fillWallet: Prepare = (customer) => Object.assign(customer, { wallet: 9000 });
const giveCoins: Prepare = (customer) => {
  Object.assign(customer.club, { isMember: true, since: 1 });
  backend.world.coins.credit(customer, 9000_00, 'Test');
};

const warehouses: Record<number, string> = {};
function setStock(variant: number, quantity: number) {
  const { stock } = backend.world;
  warehouses[variant] ??= stock.allocate(variant, 1)[0].placeId;
  stock.sellOut(variant);
  stock.restock(variant, [{ placeId: warehouses[variant], quantity }]);
}

async function openBag(prepare?: Prepare, fromDeepLinking?: boolean) {
  const { world } = backend;
  const { customer } = world.signIn(String(9_820_000_000 + shoppers++));
  world.addresses.save(customer, home);
  for (const variant of [shirt, linen]) {
    setStock(variant, 10);
    world.bags.put(customer.id, variant, 1, 'add');
  }
  prepare?.(customer);
  await startApp(customer.phone, fromDeepLinking);
  await screen.findByText('Delivering to Address');
  await waitFor(() => expect(shopper.store.getState().cart.isXEligibilityLoading).toBe(false));
}

/** Resolves to the paise that the bag's button showed. */
async function openPayment(...bag: Parameters<typeof openBag>) {
  await openBag(...bag);
  const pay = await button(payButton);
  const paise = Math.round(Number(pay.props.accessibilityLabel.split('₹')[1]) * 100);
  fireEvent.press(pay);
  await screen.findByText('Google Pay');
  return paise;
}

const books = () => ({
  orders: backend.world.orders.of(shopper.customer.id).length,
  charges: backend.world.payments.chargesOf(shopper.customer.id).map(({ charged }) => charged),
});

async function expectOneOrder(...charges: number[]) {
  await screen.findByText('Order Confirmed');
  expect(books()).toEqual({ orders: 1, charges });
  expect(alerts()).toEqual([]);
}

const pressInTurn = async (...names: (string | RegExp)[]) => {
  for (const name of names) await press(name);
};
const payOnDelivery = () => pressInTurn(/^cash on delivery/i, payButton);

function paymentOrder() {
  const order = backend.world.payments.find(shopper.store.getState().newOrder.initiation?.order_id ?? '');
  if (!order) throw new Error('No order is initiated');
  return order;
}

async function passProviderPage(decision: 'link' | 'payIn3', isApproved: boolean) {
  const page = await waitFor(() => screen.UNSAFE_getByType('WebView' as never));
  backend.world.payLater[decision](paymentOrder(), isApproved);
  act(() => page.props.onNavigationStateChange({ url: `${webOrigin}/` }));
}

describe('a purchase', () => {
  const saveCard: Prepare = ({ id }) =>
    backend.world.payments.saveCard(id, { network: 'Visa', last4: '4242' });
  const saveVpa: Prepare = ({ id }) => backend.world.payments.saveVpa(id, 'arjun@bank');

  async function byNewUpiAddress() {
    await press('Add new UPI ID');
    type('Enter UPI Id', 'new@bank');
    await pressInTurn(payButton, 'Approve');
    await reach('ThankYou');
    expect(backend.world.payments.instrumentsOf(shopper.customer.id).vpas).toEqual(['new@bank']);
  }
  async function byNewCard() {
    await press(/card/i);
    type('Card Number', '4119111111111111');
    type('Name On Card', 'Arjun');
    type('Validity (MM/YY)', '1249');
    // A digit and the slash are deleted in the middle. Regrouping would move a browser's caret away from there.
    type('Card Number', '411 1111 1111 1111');
    type('Validity (MM/YY)', '1249');
    screen.getByDisplayValue('411 1111 1111 1111');
    screen.getByDisplayValue('1249');
    type('Card Number', '4111 1111 1111 1111');
    type('CVV', '7391');
    await press(payButton);
    await button('Approve');
    const stored = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys());
    const kept = JSON.stringify([shopper.store.getState(), navigationRef.getRootState(), stored]);
    expect(kept).not.toMatch(/4111 ?1111|"7391"/);
    await press('Approve');
  }
  async function bySearchedBank() {
    await press(/net ?banking/i);
    type('Write your bank’s name', 'BARODA');
    await pressInTurn('Search banks', /Baroda/, 'Approve');
  }
  const bySimpl = () => pressInTurn(/^pay later/i, /^SIMPL/).then(() => passProviderPage('link', true));
  const inThree = () => pressInTurn(/^EMI/i, /^Simpl Pay in 3/).then(() => passProviderPage('payIn3', true));

  test.each<[string, () => Promise<unknown>, Prepare?]>([
    ['a UPI app', () => pressInTurn('PhonePe', 'Approve'), undefined],
    ['a new UPI address', byNewUpiAddress, undefined],
    ['a saved UPI address', () => pressInTurn('arjun@bank', 'Approve'), saveVpa],
    ['a new card', byNewCard, undefined],
    ['a saved card', () => pressInTurn(/card/i, 'Card ending in 4242', 'Approve'), saveCard],
    ['a top bank', () => pressInTurn(/net ?banking/i, 'HDFC', 'Approve'), undefined],
    ['a bank found by name', bySearchedBank, undefined],
    ['LazyPay', () => pressInTurn(/^pay later/i, 'LazyPay', 'Approve'), undefined],
    ['Simpl', bySimpl, undefined],
    ['Snapmint', () => pressInTurn(/^EMI/i, /^Snapmint/, 'Approve'), undefined],
    ['Simpl pay in 3', inThree, undefined],
  ])('by %s charges what the bag showed', async (_name, pay, prepare) => {
    const paise = await openPayment(prepare);
    await pay();
    await expectOneOrder(paise);
  });

  test('by cash on delivery empties the bag, which lies directly under the thank-you page', async () => {
    await openPayment();
    backend.fail(confirmationPath, { status: 503, times: 1 });
    await payOnDelivery();
    await screen.findByText(/^0[12]:\d\d$/);
    await expectOneOrder();
    expect(shopper.store.getState().cart.quantity).toBe(0);
    act(goBack);
    expect(getRouteName()).toBe('CartScreen');
  });

  test.each<[string, Prepare]>([
    ['the wallet', fillWallet],
    ['coins', giveCoins],
  ])('by %s alone skips the payment page', async (means, prepare) => {
    await openBag(prepare);
    if (means === 'coins') fireEvent.press(await screen.findByText('Pay via X coins'));
    const release = backend.fail(confirmationPath, { held: true });
    await press('pay');
    await reach('Payment Pending');
    await act(release);
    await screen.findAllByText('Order Confirmed');
    expect(books()).toEqual({ orders: 1, charges: [] });
  });
});

test('quick delivery goes by the shopper’s choice, also when it is free', async () => {
  await openBag();
  const { store, customer } = shopper;
  const quick = [{ variant_id: shirt, quantity: 1 }];
  act(() => void store.dispatch(setQuickComItems(quick)));
  const sentAsQuick = (isQuickComSelected: boolean) => {
    const state = store.getState();
    const home = { ...state.home, qcShippingFee: { x: 0, non_x: 0 } };
    const request = { address: customer.addresses[0], pincode: '110017' };
    return generateOrder({ ...state, home, cart: { ...state.cart, isQuickComSelected } }, request).order_json
      .quick_com_items;
  };
  expect([sentAsQuick(true), sentAsQuick(false)]).toEqual([quick, []]);
});

describe('never charged without an order, twice, or with a "failed"', () => {
  test('double taps', async () => {
    await openBag();
    const pay = await button(payButton);
    act(() => [pay, pay].forEach((each) => void fireEvent.press(each)));
    await screen.findByText('Google Pay');
    await press(/^cash on delivery/i);
    const onDelivery = await button(payButton);
    act(() => [onDelivery, onDelivery].forEach((each) => void fireEvent.press(each)));
    await expectOneOrder();
    expect([requestsTo(initiatePath), requestsTo(confirmationPath)]).toEqual([1, 1]);
  });

  test.each([
    ['fails', { status: 503, times: 1 }],
    ['gets an empty response', { body: {}, times: 1 }],
  ])('a confirmation request that %s', async (_name, fault) => {
    const paise = await openPayment();
    backend.fail(confirmationPath, fault);
    await pressInTurn('Paytm', 'Approve');
    await expectOneOrder(paise);
    expect(requestsTo(confirmationPath)).toBeGreaterThan(1);
  });

  test('decline, then retry', async () => {
    const paise = await openPayment();
    await pressInTurn('Google Pay', 'Decline');
    await screen.findByText('Any amount deducted will be refunded within 4-5 days');
    expect(books()).toEqual({ orders: 0, charges: [] });
    await pressInTurn('Change Payment', /^pay later/i, 'LazyPay', 'Over the limit');
    await screen.findByText('Low credit limit. Clear dues to continue');
    await pressInTurn('Retry Payment', 'Approve');
    await expectOneOrder(paise);
  });

  test('back while the confirmation hangs, which then takes the first order’s coupon away', async () => {
    const paise = await openPayment();
    const coupons = () => shopper.store.getState().coupon.couponItemList.map(({ code }) => code);
    await waitFor(() => expect(coupons()).toContain('FIRST15'));
    const release = backend.fail(confirmationPath, 'hang');
    await pressInTurn('Google Pay', 'Approve');
    await waitFor(() => expect(requestsTo(confirmationPath)).toBeGreaterThan(0));
    act(goBack);
    await alerted('Your payment is not confirmed yet');
    expect(getRouteName()).toBe('CartScreen');
    await waitFor(() => expect(shopper.store.getState().cart.quantity).toBe(0));
    expect(books()).toEqual({ orders: 1, charges: [paise] });
    await act(release);
    await waitFor(() => expect(coupons()).not.toContain('FIRST15'));
  });

  test('paying again from a bag that could not be refreshed after an unconfirmed payment', async () => {
    const paise = await openPayment();
    backend.fail(confirmationPath, 500);
    backend.fail('GET /main/carts/cart-items/v2', 400);
    await pressInTurn('Google Pay', 'Approve');
    await waitFor(() => expect(requestsTo(confirmationPath)).toBeGreaterThan(0));
    act(goBack);
    await alerted('Your payment is not confirmed yet');
    jest.mocked(Alert.alert).mockClear();
    await press(payButton);
    await alerted('We could not start your order');
    expect(books()).toEqual({ orders: 1, charges: [paise] });
  });

  test.each([
    ['Payment', 1],
    ['CartScreen', 2],
  ])('back to %s under the gateway’s sheet, then approval', async (route, steps) => {
    const paise = await openPayment();
    await press('Google Pay');
    await reach('Payment Pending');
    for (let step = 0; step < steps; step++) act(goBack);
    await reach(route);
    await press('Approve');
    await expectOneOrder(paise);
    expect(shopper.store.getState().cart.cartProductList).toEqual([]);
  });

  test('the login expires after the approval', async () => {
    const paise = await openPayment();
    backend.fail(confirmationPath, 401);
    await pressInTurn('Google Pay', 'Approve');
    await waitFor(() => expect(alerts().at(-1)?.[0]).toBe('Your payment is not confirmed yet'));
    expect(books()).toEqual({ orders: 1, charges: [paise] });
  });

  test('the app is closed after the approval', async () => {
    const paise = await openPayment();
    backend.fail(confirmationPath, 'hang');
    await pressInTurn('Google Pay', 'Approve');
    await waitFor(() => expect(requestsTo(confirmationPath)).toBeGreaterThan(0));
    screen.unmount();
    await startApp(shopper.customer.phone);
    await waitFor(() => expect(shopper.store.getState().cart.isBagLoaded).toBe(true));
    expect(shopper.store.getState().cart.cartProductList).toEqual([]);
    expect(books()).toEqual({ orders: 1, charges: [paise] });
  });

  test.each([
    ['a tab has opened, and whose stock is current', false],
    ['a link has opened, and whose stock lags behind', true],
  ])(
    'a low line sells out while the payment page is open, over a bag that %s',
    async (_, isLinkedAndLate) => {
      let cachedBag: unknown;
      const fromCache = (bag: unknown) => (cachedBag ??= structuredClone(bag));
      await openPayment(() => {
        setStock(shirt, 2);
        if (isLinkedAndLate) backend.fail('GET /main/carts/cart-items/v2', { edit: fromCache });
      }, isLinkedAndLate);
      setStock(shirt, 0);
      await press('Google Pay');
      await screen.findByText('Remove out of stock products to checkout');
      const { store } = shopper;
      await act(() => refreshPurchase(store));
      const soldOut = store.getState().cart.cartProductList.filter((line) => line.isOutOfStock);
      expect(soldOut.map((line) => line.product_variant_id)).toEqual([shirt]);
      expect([getRouteName(), books()]).toEqual(['CartScreen', { orders: 0, charges: [] }]);
    },
  );

  test('the last unit is sold while the gateway’s sheet is open', async () => {
    await openPayment(() => setStock(shirt, 1));
    await press('Google Pay');
    await button('Approve');
    setStock(shirt, 0);
    await press('Approve');
    await screen.findByText('Nothing was charged for this attempt.');
    await press('Close test payment');
    await alerted('This payment can no longer be made');
    expect(alerts()[0][1]).toMatch(/has just sold out/);
    await reach('CartScreen');
    expect(books()).toEqual({ orders: 0, charges: [] });
  });

  test('the order expires before Simpl is linked', async () => {
    await openPayment();
    await pressInTurn(/^pay later/i, /^SIMPL/);
    backend.world.clock.pass(2 * hour);
    await passProviderPage('link', false);
    await alerted('This payment can no longer be made');
    expect(alerts()[0][1]).toMatch(/has expired/);
    expect([getRouteName(), requestsTo(confirmationPath)]).toEqual(['CartScreen', 0]);
  });

  test('another pay action stops a provider’s loader', async () => {
    await openPayment();
    await pressInTurn(/^pay later/i, /^SIMPL/);
    await screen.findByText('Placing your order');
    await pressInTurn('LazyPay', 'Decline', 'Change Payment');
    await act(() => new Promise((resolve) => setTimeout(resolve, 3200)));
    expect(getRouteName()).toBe('Payment');
  });
});

describe('a bag that a link has opened above the payment page', () => {
  test('leads back with its own order, which ends what was pressed for the former one', async () => {
    const paise = await openPayment(() => setStock(shirt, 2));
    const checkStock = backend.fail('/main/checkout/check_inventory/v2', { held: true, times: 1 });
    await press('Google Pay');
    await checkStock.arrived;
    act(() => navigate('CartScreen'));
    backend.world.bags.takeOut(shopper.customer.id, shirt);
    await act(() => refreshPurchase(shopper.store));
    await press(payButton);
    await reach('Payment');
    await act(checkStock);
    expect(getRouteName()).toBe('Payment');
    await pressInTurn('Google Pay', 'Approve');
    await screen.findByText('Order Confirmed');
    const { orders, charges } = books();
    expect([orders, charges.length]).toEqual([1, 1]);
    expect(charges[0]).toBeLessThan(paise);
  });

  test.each([
    ['the bag itself', () => navigate('CartScreen')],
    [
      'another address',
      async () => {
        navigate('SavedAddress');
        const id = backend.world.addresses.save(shopper.customer, { ...home, zip: '400050', default: false });
        await deliverToAddress(shopper.store.dispatch, { ...home, zip: '400050', id });
      },
    ],
  ])('leaves no order to go back to: %s', async (_, look) => {
    await openPayment();
    await act(async () => void (await look()));
    act(goBack);
    await reach('CartScreen');
    expect(shopper.store.getState().newOrder.initiation).toBeNull();
  });
});

describe('failures', () => {
  test.each<[string, () => Promise<unknown>, string]>([
    [
      'Simpl',
      () => pressInTurn(/^pay later/i, /^SIMPL/).then(() => passProviderPage('link', false)),
      'Payment',
    ],
    [
      'pay in 3',
      () => pressInTurn(/^EMI/i, /^Simpl Pay in 3/).then(() => passProviderPage('payIn3', false)),
      'CartScreen',
    ],
    ['Snapmint', () => pressInTurn(/^EMI/i, /^Snapmint/, 'Decline'), 'CartScreen'],
  ])('a decline at %s is reported at once', async (_name, decline, route) => {
    await openPayment();
    await decline();
    await alerted('Payment Failed. Please try again');
    expect([getRouteName(), books()]).toEqual([route, { orders: 0, charges: [] }]);
  });

  test('the second "failed" of cash on delivery is final, and dismissing its alert goes back', async () => {
    await openPayment();
    backend.fail(confirmationPath, { body: { payment_status: 'failed' } });
    await payOnDelivery();
    await alerted('Payment Failed. Please try again');
    expect([getRouteName(), requestsTo(confirmationPath)]).toEqual(['Payment Pending', 2]);
    act(() => alerts()[0][2]?.[0].onPress?.());
    backend.heal();
    jest.mocked(Alert.alert).mockClear();
    await press(payButton);
    await expectOneOrder();
  });

  const moveAway: Prepare = ({ addresses }) => Object.assign(addresses[0], { zip: '744301' });
  test.each<[string, Prepare, number | undefined, string, string]>([
    ['an outage', () => {}, 503, 'We could not start your order', 'CartScreen'],
    ['an outage with nothing to pay', fillWallet, 503, 'We could not start your order', 'CartScreen'],
    [
      'an unserved pincode',
      moveAway,
      undefined,
      'Pincode is not serviceable. Please choose another address',
      'SavedAddress',
    ],
  ])('an initiation that meets %s says so', async (_name, prepare, status, title, route) => {
    await openBag(prepare);
    if (status) backend.fail(initiatePath, status);
    await press(/^pay( ₹.*)?$/);
    await alerted(title);
    expect([getRouteName(), requestsTo(confirmationPath)]).toEqual([route, 0]);
  });

  test('a payment page that is reopened after a return to the bag closes', async () => {
    await openPayment();
    act(goBack);
    act(() => push('Payment'));
    await reach('CartScreen');
    expect(await button(payButton)).toBeEnabled();
  });
});
