import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Router } from '#/app/navigation/Router';
import type { AppStore } from '#/app/store';
import { signedInStore } from '#/app/testing';
import { getRouteName, goBack, navigate, navigationRef, push } from '#/core/navigation';
import { setMultiItemToLocalStorage } from '#/core/storage';
import { dispatchAndWait, expire, type RootState } from '#/core/store';
import { keepSavedAddress } from '#/features/address/savedAddressSlice';
import { fetchCartItem, fetchWalletBalance, resetWallet, setGiftWrapData } from '#/features/cart/cartSlice';
import { addItemsToCart } from '#/features/cart/guestBag';
import { selectCartTotals } from '#/features/cart/prices';
import { refreshPurchase } from '#/features/cart/refreshPurchase';
import { chooseQuantity } from '#/features/cart/screens/testing';
import { choosePlace, deliverToAddress, startChoice } from '#/features/delivery/choosePlace';
import { fetchEstimatedDeliveryDate } from '#/features/delivery/clickPostSlice';
import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { showAlert } from '#/platform/showAlert';
import { InApp, setAppState, skipDoubleTapGuard } from '#/ui/testing';
import { testBackend } from '../../../backend/testing';

jest.mock('#/platform/showAlert', () => ({ showAlert: jest.fn() }));
jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    Cart: () => jest.requireActual('#/features/cart/screens/Cart').Cart,
    SavedAddress: () => jest.requireActual('#/features/address/screens/SavedAddress').SavedAddress,
    ShippingPage: () => jest.requireActual('./screens/ShippingPage').ShippingPage,
  }),
);

const backend = testBackend();
const shippingPath = '/checkout/facility-with-edd';
const initiatePath = '/checkout/initiate*';
const estimatePath = '/orders/delivery-checker/v1';

/** ₹2299; a store near `home` has it, none near `office`. */
const linen = 718906104;
/** ₹1699; standard delivery only. */
const oxford = 718363102;
/** ₹1499; standard delivery only, and enough of them for orders that are placed. */
const joggers = 732221203;
const tee = 749724302;
/** Sold by quick delivery only, and only near `home`. */
const twill = 755705201;

const person = { name: 'Arjun', phone: '9111111111', address1: 'Neem Street', default: true };
const home = {
  ...person,
  id: 11,
  address2: 'Home',
  city: 'Bengaluru',
  province: 'Karnataka',
  zip: '560038',
  lat: 12.9784,
  long: 77.6408,
};
const office = {
  ...person,
  id: 12,
  address2: 'Office',
  city: 'Mumbai',
  province: 'Maharashtra',
  zip: '400050',
  lat: 19.0596,
  long: 72.8295,
};

beforeEach(async () => {
  await AsyncStorage.clear();
  forgetEvents();
});

async function showBag(store: AppStore) {
  render(
    <InApp store={store}>
      <Router />
    </InApp>,
  );
  await arrive('home');
  act(() => push('CartScreen'));
}

let shoppers = 0;
async function openBag(variants: number[], wallet = 0) {
  const { store, customer } = signedInStore(backend, `98200000${10 + shoppers++}`, {
    wallet,
    name: person.name,
    addresses: [home, office],
  });
  for (const variant of variants) backend.world.bags.put(customer.id, variant, 1, 'add');
  await deliverToAddress(store.dispatch, home);
  await showBag(store);
  await screen.findByRole('button', { name: 'Change address' });
  await waitFor(() => expect(store.getState().cart.walletBalance).toBe(wallet));
  const amounts = () => {
    const { grandTotal, walletDiscount } = selectCartTotals(store.getState());
    return [grandTotal, walletDiscount];
  };
  return { store, customer, amounts };
}

const arrive = (route: string) => waitFor(() => expect(getRouteName()).toBe(route));
const button = (name: string | RegExp) => screen.findByRole('button', { name, disabled: false });
async function press(name: string | RegExp) {
  fireEvent.press(await button(name));
}
const choose = async (name: RegExp) => fireEvent.press((await screen.findAllByRole('radio', { name }))[0]);
const chosen = (name: RegExp) => screen.findByRole('radio', { name, checked: true });
const pay = () => press(/^pay( ₹.*)?$/i);
const back = () => act(() => goBack());
const alerted = (title: string) =>
  waitFor(() => expect(jest.mocked(showAlert).mock.lastCall?.[0]).toBe(title));
const requests = (part: string) =>
  backend.asked.filter((line) => line.startsWith('POST') && line.includes(part));
const quickOption = /^Pay ₹49 /;

describe('shipping page', () => {
  test.each([
    [0, [3998, 0], [4047, 0]],
    [250, [3748, 250], [3797, 250]],
    [4018, [0, 3998], [29, 4018]],
    [5000, [0, 3998], [0, 4047]],
  ])('with ₹%i in the wallet, every way to a choice gives the same amounts', async (wallet, free, quick) => {
    const { amounts } = await openBag([linen, oxford], wallet);
    for (const _visit of [1, 2]) {
      expect(amounts()).toEqual(free);
      await pay();
      await chosen(quickOption);
      expect(screen.getByText('Your items will be delivered in 2 shipments')).toBeTruthy();
      expect(amounts()).toEqual(quick);
      await choose(/^Free/);
      await choose(/^Free/);
      expect(amounts()).toEqual(free);
      await choose(quickOption);
      await choose(quickOption);
      expect(amounts()).toEqual(quick);
      back();
    }
    expect(amounts()).toEqual(free);
    expect(recordedEvents('select_free_shipping')).toHaveLength(2);
    expect(recordedEvents('select_paid_shipping')).toHaveLength(2);
  });

  test.each([
    [quickOption, 4047, [linen]],
    [/^Free/, 3998, []],
  ])('a double tap on pay with %s initiates one order of ₹%i', async (option, amount, quickIds) => {
    const { store } = await openBag([linen, oxford]);
    await pay();
    await choose(option);
    const payButton = await button(`pay ₹${amount}`);
    act(() => {
      fireEvent.press(payButton);
      fireEvent.press(payButton);
    });
    await arrive('Payment');
    const { initiation } = store.getState().newOrder;
    expect(initiation?.amount).toBe(amount);
    expect(initiation?.delivery.quick_com_items.map((item) => item.variant_id)).toEqual(quickIds);
    expect(initiation?.delivery.omni_items).toHaveLength(2 - quickIds.length);
    expect(requests('initiate')).toHaveLength(1);

    back();
    await button(`pay ₹${amount}`);
    expect([getRouteName(), store.getState().newOrder.initiation]).toEqual(['Shipping', null]);
  });

  describe('when the fee for quick delivery has changed', () => {
    const change = () => {
      const { quick_com_info } = backend.world.shop;
      return jest.replaceProperty(quick_com_info, 'shipping_fee', { x: 49, non_x: 69 });
    };

    test('the order is refused once', async () => {
      await openBag([linen]);
      await pay();
      await chosen(quickOption);
      const { restore } = change();
      await press('pay ₹2348');
      await alerted('We could not start your order');
      await press('pay ₹2368');
      await arrive('Payment');
      restore();
    });

    test('the wallet pays the new one only after it was shown', async () => {
      const { customer } = await openBag([linen], 5000);
      await pay();
      await chosen(quickOption);
      const { restore } = change();
      const releases = ['/v1/home/static/banners', 'GET /carts/cart-items/v2'].map((path) =>
        backend.fail(path, { held: true }),
      );
      await pay();
      await waitFor(() => expect(showAlert).toHaveBeenCalledTimes(1));
      await pay();
      for (const release of releases) await act(release);
      await waitFor(() =>
        expect(showAlert).toHaveBeenLastCalledWith(
          expect.anything(),
          expect.stringContaining('delivery has changed'),
        ),
      );
      expect(customer.wallet).toBe(5000);
      await chosen(/^Pay ₹69 /);
      await pay();
      await waitFor(() => expect(customer.wallet).toBe(5000 - 2368));
      restore();
    });
  });

  test.each([{ status: 500 }, { body: {} }, { body: { data: {} } }])(
    'the response %j charges no fee and offers a retry',
    async (fault) => {
      const { amounts } = await openBag([linen]);
      backend.fail(shippingPath, { ...fault, times: 1 });
      await pay();
      await screen.findByText('Could not load the delivery options.');
      expect(amounts()).toEqual([2299, 0]);
      await press('Try again');
      await button('pay ₹2348');
      expect(screen.queryByText(/shipment/i)).toBeNull();
    },
  );

  test.each([
    ['is started although the old bag is renewed meanwhile', 0],
    ['is not started when the renewed bag has grown', 1],
  ])('an order %s', async (_, unitsAdded) => {
    const { store, customer } = await openBag([linen, oxford]);
    expire(store, fetchCartItem);
    const renewBag = backend.fail('GET /carts/cart-items/v2', { held: true });
    const initiate = backend.fail(initiatePath, { held: true });
    await pay();
    await chosen(quickOption);
    await pay();
    await initiate.arrived;
    if (unitsAdded) backend.world.bags.put(customer.id, oxford, unitsAdded, 'add');
    await act(renewBag);
    await act(initiate);
    await arrive(unitsAdded ? 'CartScreen' : 'Payment');
    expect(showAlert).toHaveBeenCalledTimes(unitsAdded);
    expect(requests(shippingPath)).toHaveLength(1);
  });

  test.each([
    ['a refusal', { status: 409 }, () => alerted('We could not start your order')],
    ['a return', { late: 0 }, () => arrive('Payment').then(back)],
  ])('after %s the options are up to date', async (_, response, outcome) => {
    await openBag([linen]);
    await pay();
    await chosen(quickOption);
    const in35Minutes = (key: string, value: unknown) => (key === 'delivery_minutes' ? 35 : value);
    backend.fail(shippingPath, { edit: (body) => JSON.parse(JSON.stringify(body, in35Minutes)) });
    backend.fail(initiatePath, response);
    await pay();
    await outcome();
    await chosen(/35 Mins/);
  });

  test('a line that only quick delivery has cannot be sent free', async () => {
    await openBag([twill]);
    await pay();
    await chosen(quickOption);
    expect(screen.queryByRole('radio', { name: /^Free/ })).toBeNull();
  });

  test('a line that has sold out holds the order back', async () => {
    const lastOne = 705004203;
    await openBag([linen, lastOne]);
    backend.world.stock.sellOut(lastOne);
    await pay();
    await screen.findByText('Out Of Stock');
    await pay();
    await arrive('CartScreen');
    await screen.findByText('Remove out of stock products to checkout');
    expect(requests('initiate')).toEqual([]);
  });

  test('a bag that was emptied on another device leads back to its own page', async () => {
    const { customer } = await openBag([linen]);
    await pay();
    await chosen(quickOption);
    backend.world.bags.clear(customer.id);
    await pay();
    await alerted('We could not start your order');
    await arrive('CartScreen');
  });
});

describe('an address that another device has changed', () => {
  /** `home` is edited, or deleted, while the app is away from the bag or the shipping page. */
  async function comeBack(page: string, addresses: (typeof home)[]) {
    const { store, customer } = await openBag([linen, oxford]);
    if (page === 'Shipping') {
      await pay();
      await chosen(quickOption);
    }
    customer.addresses = addresses;
    setAppState('active');
    return store;
  }

  const nearby = { ...home, address2: 'New home', zip: '560001' };
  const far = { ...office, id: home.id, address2: 'New home' };
  test.each([
    ['CartScreen', far, []],
    ['Shipping', nearby, [linen]],
  ])('is shown on %s, and the order goes by it', async (page, moved, quickIds) => {
    const store = await comeBack(page, [moved, office]);
    await screen.findByText(/^New home, /);
    await pay();
    await arrive('Payment');
    const { address, delivery } = store.getState().newOrder.initiation ?? {};
    expect([address, delivery?.user_pincode]).toEqual([moved, moved.zip]);
    expect(delivery?.quick_com_items.map((item) => item.variant_id)).toEqual(quickIds);
  });

  test('shows its own delivery options before the order', async () => {
    await comeBack('Shipping', [far, office]);
    await screen.findByText(/^New home, /);
    await pay();
    await button('pay ₹3998');
    expect(screen.queryByRole('radio', { name: quickOption })).toBeNull();
    await pay();
    await arrive('Payment');
  });

  test('is shown in the address step when the app is taken up again there', async () => {
    const { customer } = await openBag([oxford]);
    await press('Change address');
    await chosen(/Home/);
    customer.addresses = [nearby, office];
    setAppState('active');
    await chosen(/New home/);
  });

  test('is chosen anew once it was deleted', async () => {
    await comeBack('CartScreen', [office]);
    await waitFor(() => expect(screen.queryByText(/^Home, /)).not.toBeOnTheScreen());
    await pay();
    await arrive('SavedAddress');
    await chosen(/Office/);
  });

  test('is refused once after it was deleted, and then chosen anew', async () => {
    const { customer } = await openBag([oxford]);
    customer.addresses = [office];
    await pay();
    await alerted('We could not start your order');
    await waitFor(() => expect(screen.queryByText(/^Home, /)).not.toBeOnTheScreen());
    await pay();
    await arrive('SavedAddress');
  });
});

test.each([
  ['CartScreen', () => pay()],
  ['SavedAddress', () => press('Deliver Here')],
])('on %s, a press ends with the reason when its address turns out to be deleted', async (page, go) => {
  const { customer } = await openBag([oxford]);
  if (page === 'SavedAddress') {
    await press('Change address');
    await choose(/Home/);
  }
  const release = backend.fail(initiatePath, { held: true });
  await go();
  await act(() => release.arrived);
  customer.addresses = [office];
  setAppState('active');
  await alerted('We could not start your order');
  await act(release);
  expect(showAlert).toHaveBeenCalledTimes(1);
  await go();
  await arrive(page === 'SavedAddress' ? 'Payment' : 'SavedAddress');
});

test('a press on "Pay" does not take a guest line along that comes meanwhile', async () => {
  const { store } = await openBag([oxford]);
  const type = 'cart' as const;
  await addItemsToCart({ product_id: 7189061, product_variant_id: linen, size: 'M', quantity: 1, type });
  const release = backend.fail('POST /main/carts/cart-items/v2', { held: true, times: 1 });
  setAppState('active');
  await act(() => release.arrived);
  await pay();
  await act(release);
  await button('pay ₹3998');
  expect([getRouteName(), store.getState().newOrder.initiation]).toEqual(['CartScreen', null]);
  await pay();
  await arrive('Shipping');
});

test('an order that the wallet covers waits for "Pay" beside its address', async () => {
  const { customer } = await openBag([joggers], 2000);
  screen.unmount();
  const release = backend.fail('/users/user/v3', { held: true });
  const { store } = signedInStore(backend, customer.phone);
  await showBag(store);
  await waitFor(() => expect(store.getState().cart.walletBalance).toBe(2000));
  await pay();
  await act(release);
  await screen.findByText(/^Home, /);
  await button(/^pay/i);
  expect(requests('initiate')).toEqual([]);
  await pay();
  await waitFor(() => expect(requests('initiate')).toHaveLength(1));
});

test('a login that has expired is all that a press on "Pay" tells', async () => {
  const { customer } = await openBag([oxford]);
  screen.unmount();
  // As after a start: the address is the one of last time.
  await showBag(signedInStore(backend, customer.phone).store);
  backend.fail(initiatePath, 401);
  await pay();
  await alerted('Logged out');
  expect(showAlert).toHaveBeenCalledTimes(1);
});

describe('without a preferred address', () => {
  /** As after deleting the preferred address: the last delivery check was for `office`. */
  async function leaveBag(variant: number) {
    const { store } = await openBag([variant]);
    back();
    await act(() => deliverToAddress(store.dispatch, office));
    await setMultiItemToLocalStorage('app', { preference: '', preferred_address_id: '' });
    return store;
  }

  test('the bag goes by the default address that it shows', async () => {
    const store = await leaveBag(twill);
    act(() => push('CartScreen'));
    await waitFor(() => expect(store.getState().global.pinCode).toBe(home.zip));
    await pay();
    await chosen(quickOption);
  });

  test('pay repeats a delivery check that failed', async () => {
    const store = await leaveBag(linen);
    const heal = backend.fail(estimatePath, 403);
    act(() => push('CartScreen'));
    await waitFor(() => expect(store.getState().clickPost.isError).toBe(true));
    heal();
    await pay();
    await chosen(quickOption);
  });
});

describe('address step', () => {
  test('another address takes back the quick choice; the same address keeps it', async () => {
    const { store, amounts } = await openBag([linen], 2319);
    await press('Change address');
    await press('Deliver Here');
    await chosen(quickOption);
    back();
    await choose(/Home/);
    expect(amounts()).toEqual([29, 2319]);
    await choose(/Office/);
    expect([store.getState().cart.isQuickComSelected, ...amounts()]).toEqual([null, 0, 2299]);

    await choose(/Home/);
    await press('Deliver Here');
    await choose(/^Free/);
    back();
    await press('Deliver Here');
    await chosen(/^Free/);
    expect(amounts()).toEqual([0, 2299]);
  });

  test('the chosen address holds on a phone that is full', async () => {
    await openBag([twill, oxford]);
    const setItem = jest.mocked(AsyncStorage.setItem);
    const store = setItem.getMockImplementation();
    setItem.mockRejectedValue(new Error('database or disk is full'));
    await press('Change address');
    await choose(/Office/);
    back();
    await screen.findByText(/^Office, Neem Street/);
    setItem.mockImplementation(store);
  });

  test('a double tap orders once, to the chosen address; back from the payment shows the bag', async () => {
    const { store } = await openBag([linen]);
    await press('Change address');
    await choose(/Office/);
    const deliverHere = await button('Deliver Here');
    act(() => {
      fireEvent.press(deliverHere);
      fireEvent.press(deliverHere);
    });
    await arrive('Payment');
    expect(store.getState().newOrder.initiation).toMatchObject({ amount: 2299, address: { id: office.id } });
    expect(requests('initiate')).toHaveLength(1);
    back();
    await screen.findByText(/^Office, Neem Street/);
    expect(getRouteName()).toBe('CartScreen');
  });

  test.each([
    [{ status: 503 }, 'We could not start your order'],
    [
      { status: 422, body: { message: 'No', code: 'unserviceable_pincode' } },
      'Pincode is not serviceable. Please choose another address',
    ],
  ])('an initiation that ends in %j is reported and can be repeated', async (fault, title) => {
    await openBag([oxford]);
    await press('Change address');
    const heal = backend.fail(initiatePath, fault);
    await press('Deliver Here');
    await alerted(title);
    expect(getRouteName()).toBe('SavedAddress');
    heal();
    await press('Deliver Here');
    await arrive('Payment');
  });

  test('another address ends a press on "Deliver Here" that waits, and the next one goes by it', async () => {
    const { store } = await openBag([oxford]);
    await press('Change address');
    const release = backend.fail(initiatePath, { held: true, times: 1 });
    await press('Deliver Here');
    await release.arrived;
    await choose(/Office/);
    await button('Deliver Here');
    await act(release);
    expect(getRouteName()).toBe('SavedAddress');
    await press('Deliver Here');
    await arrive('Payment');
    expect(store.getState().newOrder.initiation?.address.id).toBe(office.id);
  });

  test('the last address tapped is the one that the bag orders to, though no delivery check succeeds', async () => {
    const { store } = await openBag([oxford]);
    await press('Change address');
    backend.fail(estimatePath, 503);
    await choose(/Home/);
    await choose(/Office/);
    back();
    await screen.findByText(/^Office, Neem Street/);
    await pay();
    await arrive('Payment');
    expect(store.getState().newOrder.initiation?.address.id).toBe(office.id);
  });

  test('a chosen address that is not listed yet is waited for', async () => {
    const { store, customer } = await openBag([oxford]);
    const cabin = { ...office, id: 13, address2: 'Cabin', default: false };
    customer.addresses.push(cabin);
    await act(() => deliverToAddress(store.dispatch, cabin));
    const release = backend.fail('/users/user/v3', { held: true, times: 1 });
    act(() => navigate('SavedAddress'));
    await screen.findByRole('button', { name: 'Deliver Here', disabled: true });
    await screen.findAllByRole('radio', { name: /Home/, checked: false });
    await act(release);
    await chosen(/Cabin/);
    await press('Deliver Here');
    await arrive('Payment');
    expect(store.getState().newOrder.initiation?.address.id).toBe(cabin.id);
  });

  test("after a failed delivery check, the previous address's quick delivery is not offered", async () => {
    const { store } = await openBag([linen]);
    await press('Change address');
    backend.fail(estimatePath, 403);
    await choose(/Office/);
    await press('Deliver Here');
    await arrive('Shipping');
    await chosen(/^Free/);
    expect(screen.queryByRole('radio', { name: quickOption })).toBeNull();
    await press('pay ₹2299');
    await arrive('Payment');
    expect(store.getState().newOrder.initiation?.delivery.quick_com_items).toEqual([]);
  });

  test.each([
    [linen, () => chosen(quickOption)],
    [twill, () => alerted('We could not start your order')],
  ])(
    'while no delivery can be checked, %i goes on only if standard delivery can bring it',
    async (id, outcome) => {
      const { store } = await openBag([id]);
      backend.fail(estimatePath, 503);
      expire(store, fetchEstimatedDeliveryDate({}));
      await pay();
      await outcome();
    },
  );

  test('a line that cannot reach the chosen address leads back to the bag', async () => {
    await openBag([twill, oxford]);
    await press('Change address');
    await choose(/Office/);
    await press('Deliver Here');
    await screen.findByText('Remove out of stock products to checkout');
    expect(getRouteName()).toBe('CartScreen');
  });

  test('a place that is not saved goes through the form', async () => {
    const { store } = await openBag([oxford]);
    await act(() => choosePlace(store.dispatch, 'pinCode', { pincode: home.zip }));
    act(() => navigate('SavedAddress'));
    await screen.findByText('Current Address');
    await press('Deliver Here');
    await arrive('NewAddressPage');
    expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
      needEdd: true,
      savedAddress: { zip: home.zip },
    });
    expect(requests('initiate')).toEqual([]);
  });

  test('a list that failed to load offers a retry', async () => {
    await openBag([oxford]);
    const heal = backend.fail('/users/user/v3', { body: {} });
    await press('Change address');
    const retry = await button('Try again');
    heal();
    fireEvent.press(retry);
    await chosen(/Home/);
    expect(screen.queryByText('Could not load your addresses.')).toBeNull();
  });
});

test('a line that checkout has refused stays marked until checkout takes it, though the bag’s stock lags behind', async () => {
  let cachedBag: unknown;
  backend.fail('GET /carts/cart-items/v2', { edit: (bag) => (cachedBag ??= structuredClone(bag)) });
  const { store } = await openBag([joggers, tee]);
  const sold = backend.world.stock.take(tee, backend.world.stock.available(tee));
  const marked = () =>
    store
      .getState()
      .cart.cartProductList.flatMap((line) => (line.isOutOfStock ? line.product_variant_id : []));
  await pay();
  await screen.findByText('Remove out of stock products to checkout');
  const refresh = () => act(() => refreshPurchase(store));
  await refresh();
  expect(marked()).toEqual([tee]);

  await press('Change address');
  await choose(/Office/);
  back();
  await refresh();
  await pay();
  await button(/^pay/i);
  expect([marked(), requests('initiate')]).toEqual([[tee], [expect.anything()]]);

  backend.world.stock.restock(tee, sold);
  await pay();
  await arrive('Payment');
});

const raisePrice = (rupees: number) => {
  const found = backend.world.catalogue.byVariant(joggers);
  if (found) found.product.selling_price += rupees;
};

describe('after one refusal, the next press charges what is due', () => {
  const setWallet = (rupees: number) => (customer: { wallet: number }) => {
    customer.wallet = rupees;
  };
  const isDown = 503;
  const isLostOnce = { status: 503, times: 1 };

  test.each([
    ['a refund has come, and a response is lost', 0, setWallet(500), isLostOnce, [1499, 0], 999],
    ['a refund has come, and the club’s service is down', 0, setWallet(500), isDown, [1499, 0], 1499],
    ['wallet money was spent, and the club’s service is down', 500, setWallet(200), isDown, [1499, 0], 1499],
    [
      'the price has changed, and the club’s service is down',
      500,
      () => raisePrice(9),
      isDown,
      [1008, 500],
      1008,
    ],
  ])('when %s', async (_, wallet, change, fault, shown, charged) => {
    const { store, customer, amounts } = await openBag([joggers], wallet);
    backend.fail('/loyalty/info/*', fault);
    change(customer);
    await pay();
    await alerted('We could not start your order');
    await waitFor(() => expect(amounts()).toEqual(shown));
    await pay();
    await arrive('Payment');
    if (shown[0] === 1008) raisePrice(-9);
    expect(store.getState().newOrder.initiation?.amount).toBe(charged);
    expect(showAlert).toHaveBeenCalledTimes(1);
  });
});

test('a refund that comes after a refusal is not left out, either', async () => {
  const { store, customer, amounts } = await openBag([joggers], 300);
  customer.wallet = 0;
  await pay();
  await alerted('We could not start your order');
  await waitFor(() => expect(amounts()).toEqual([1499, 0]));
  customer.wallet = 500;
  await pay();
  await waitFor(() => expect(showAlert).toHaveBeenCalledTimes(2));
  await pay();
  await arrive('Payment');
  expect(store.getState().newOrder.initiation?.amount).toBe(999);
});

test('while the club’s service is down, each purchase is refused once that leaves out wallet money', async () => {
  const { store, customer } = await openBag([joggers]);
  backend.fail('/loyalty/info/*', 503);
  customer.wallet = 500;
  for (const purchase of [1, 2]) {
    await pay();
    await waitFor(() => expect(showAlert).toHaveBeenCalledTimes(purchase));
    await pay();
    await arrive('Payment');
    // The order is paid.
    act(() => void store.dispatch(resetWallet()));
    back();
  }
});

describe('what the bag has not shown is not paid for', () => {
  const bagPath = 'GET /carts/cart-items/v2';

  test.each([
    ['the address step', [oxford], () => press('Change address'), () => press('Deliver Here'), 'Payment'],
    ['the shipping page', [linen], pay, pay, 'Shipping'],
  ])('%s leads back to a bag that has grown meanwhile', async (_, variants, leave, goOn, next) => {
    const { store, customer } = await openBag(variants);
    await leave();
    await waitFor(() => expect(getRouteName()).not.toBe('CartScreen'));
    backend.world.bags.put(customer.id, tee, 1, 'add');
    const jwtToken = store.getState().login.loginAccessToken;
    await act(() => dispatchAndWait(store.dispatch, fetchCartItem({ jwtToken, refetch: true })));
    await goOn();
    await alerted('Please check your bag');
    expect([getRouteName(), requests('initiate')]).toEqual(['CartScreen', []]);
    await pay();
    await arrive(next);
    expect(showAlert).toHaveBeenCalledTimes(1);
  });

  test.each<[string, (id: number) => unknown, string[]]>([
    ['nothing else', () => {}, []],
    ['another line', (id) => backend.world.bags.put(id, tee, 1, 'add'), ['Please check your bag']],
    ['a higher price', () => raisePrice(100), ['Please check your bag']],
  ])('"Pay" waits for a new quantity, which the renewed bag has with %s', async (title, change, titles) => {
    // The wallet covers all of it, so no payment page would show the amount.
    const { store, customer } = await openBag([joggers], 9000);
    change(customer.id);
    expire(store, fetchCartItem);
    const renewBag = backend.fail(bagPath, { held: true, times: 1 });
    setAppState('active');
    await renewBag.arrived;
    await chooseQuantity(2);
    await pay();
    await act(renewBag);
    if (titles.length) await button(/^pay/i);
    else await waitFor(() => expect(requests('initiate')).toHaveLength(1));
    if (title === 'a higher price') raisePrice(-100);
    expect(jest.mocked(showAlert).mock.calls.map(([title]) => title)).toEqual(titles);
    expect(requests('initiate')).toHaveLength(titles.length ? 0 : 1);
  });

  test.each([
    ['the address step', [joggers], () => press('Change address'), () => press('Deliver Here')],
    ['the shipping page', [linen], pay, pay],
  ])('a refusal on %s leads back to a bag that has grown', async (_, variants, leave, goOn) => {
    const { store, customer } = await openBag(variants);
    await leave();
    await waitFor(() => expect(getRouteName()).not.toBe('CartScreen'));
    backend.world.bags.put(customer.id, variants[0], 1, 'add');
    await goOn();
    await alerted('We could not start your order');
    await arrive('CartScreen');
    expect(store.getState().cart.quantity).toBe(2);
    expect(showAlert).toHaveBeenCalledTimes(1);
  });

  test('the address step leaves an order that the wallet covers to "Pay"', async () => {
    await openBag([joggers], 2000);
    await press('Change address');
    await choose(/Office/);
    await press('Deliver Here');
    await screen.findByText(/^Office, Neem Street/);
    expect([getRouteName(), requests('initiate')]).toEqual(['CartScreen', []]);
    await pay();
    await waitFor(() => expect(requests('initiate')).toHaveLength(1));
    expect(showAlert).not.toHaveBeenCalled();
  });

  const fetchWallet = (store: AppStore) =>
    act(() =>
      dispatchAndWait(
        store.dispatch,
        fetchWalletBalance({ jwtToken: store.getState().login.loginAccessToken }),
      ),
    );

  test.each([
    ['all of it', 5000],
    ['the goods alone', 2299],
  ])(
    'wallet money that comes on the address step and covers %s is shown in the bag first',
    async (_, money) => {
      const { store, customer } = await openBag([linen]);
      await press('Change address');
      await arrive('SavedAddress');
      customer.wallet = money;
      await fetchWallet(store);
      await press('Deliver Here');
      await arrive('CartScreen');
      await pay();
      await chosen(quickOption);
      await choose(/^Free /);
      await pay();
      await waitFor(() => expect(customer.wallet).toBe(money - 2299));
      expect(showAlert).not.toHaveBeenCalled();
    },
  );

  describe('wallet money that comes on the shipping page is named there, and the chosen free delivery stays', () => {
    const covered = 'Your wallet or coins will pay ₹2299';
    async function chooseFree() {
      const shopper = await openBag([linen]);
      await pay();
      await chosen(quickOption);
      await choose(/^Free /);
      shopper.customer.wallet = 5000;
      return shopper;
    }

    test('when the app knows of it', async () => {
      const { store, customer } = await chooseFree();
      await fetchWallet(store);
      await pay();
      await alerted(covered);
      expect(requests('initiate')).toEqual([]);
      await pay();
      await waitFor(() => expect(customer.wallet).toBe(5000 - 2299));
    });

    test('when the services refuse the order over it, also if the next press comes too early', async () => {
      const { customer } = await chooseFree();
      const renewBag = backend.fail('GET /carts/cart-items/v2', { held: true, times: 1 });
      await pay();
      await alerted('We could not start your order');
      await pay();
      await act(renewBag);
      await alerted(covered);
      await button('pay');
      expect([getRouteName(), customer.wallet, requests('initiate')]).toEqual([
        'Shipping',
        5000,
        [expect.anything()],
      ]);
      await pay();
      await waitFor(() => expect(customer.wallet).toBe(5000 - 2299));
      expect(showAlert).toHaveBeenCalledTimes(2);
    });
  });
});

describe('while "Pay" waits', () => {
  async function payAndWait(path: string) {
    const { store, customer } = await openBag([oxford]);
    expire(store, fetchEstimatedDeliveryDate({}));
    const release = backend.fail(path, { held: true, times: 1 });
    await pay();
    await release.arrived;
    await press('Change address');
    await chosen(/Home/);
    return { store, customer, release };
  }

  test.each([estimatePath, initiatePath])(
    'for %s, another address ends the press at once, and the next one goes by it',
    async (path) => {
      const { store, release } = await payAndWait(path);
      await choose(/Office/);
      back();
      await screen.findByText(/^Office, Neem Street/);
      await button(/^pay ₹/);
      await act(release);
      expect([getRouteName(), store.getState().newOrder.initiation]).toEqual(['CartScreen', null]);
      await pay();
      await arrive('Payment');
      expect(store.getState().newOrder.initiation?.address.id).toBe(office.id);
    },
  );

  test.each([estimatePath, initiatePath])(
    'for %s, a look at the addresses does not end the press; the order takes their newest text',
    async (path) => {
      const { store, customer, release } = await payAndWait(path);
      const edited = { ...home, phone: '9222222222' };
      customer.addresses[0] = edited;
      act(() => void store.dispatch(keepSavedAddress(edited)));
      back();
      await screen.findByRole('button', { name: /^pay/, disabled: true });
      await act(release);
      await arrive('Payment');
      expect(store.getState().newOrder.initiation?.address).toEqual(edited);
    },
  );
});

test('"Pay" chooses the address that it shows, so an address that is saved late does not take over', async () => {
  const { store } = await openBag([oxford]);
  const earlier = startChoice(store);
  await pay();
  await arrive('Payment');
  expect(earlier.isOutdated()).toBe(true);
});

describe('while a line is changing', () => {
  const bagPath = '/carts/cart-items/v2';
  const change = async (name: string | RegExp) =>
    fireEvent.press((await screen.findAllByRole('button', { name }))[0]);
  const ordered = ({ newOrder }: RootState) => newOrder.initiation?.lineItems.map((line) => line.variant_id);

  test.each([
    ['Pay', pay],
    ['Deliver Here', () => press('Change address').then(() => press('Deliver Here'))],
  ])('"%s" waits, and orders the bag as it is then', async (_, start) => {
    const { store } = await openBag([oxford, tee]);
    const addToWishlist = backend.fail(`POST ${bagPath}`, { held: true, times: 1 });
    const remove = backend.fail(`DELETE ${bagPath}`, { held: true, times: 1 });
    await change('Move to wishlist');
    await start();
    await act(addToWishlist);
    await remove.arrived;
    expect(requests('initiate')).toEqual([]);
    await act(remove);
    await arrive('Payment');
    expect(ordered(store.getState())).toHaveLength(1);
  });

  test('a change that fails ends the press, with its own words alone', async () => {
    await openBag([oxford, tee]);
    const remove = backend.fail(`DELETE ${bagPath}`, { held: true, status: 503, times: 1 });
    await change(/^Remove /);
    await pay();
    await act(remove);
    await button(/^pay ₹/);
    expect(jest.mocked(showAlert).mock.calls.map(([title]) => title)).toEqual(['Not removed from your bag']);
    expect(requests('initiate')).toEqual([]);
  });

  async function openClubBag(variants: number[], isMember: boolean) {
    const bag = await openBag(variants);
    const { store, customer } = bag;
    Object.assign(customer.club, { isMember, since: 1, spent: 9000, giftsTaken: [0] });
    if (isMember) backend.world.coins.credit(customer, 500_00, 'Test');
    const jwtToken = store.getState().login.loginAccessToken;
    await act(() => dispatchAndWait(store.dispatch, fetchWalletBalance({ jwtToken })));
    return bag;
  }
  const tapCoins = async () => fireEvent.press(await screen.findByText(/^Pay via X coins|X coins applied$/));

  test('coins that are applied meanwhile pay for the order', async () => {
    const { store } = await openClubBag([joggers], true);
    const change = backend.fail(`PUT ${bagPath}`, { held: true, times: 1 });
    await chooseQuantity(2);
    await tapCoins();
    await pay();
    await act(change);
    await arrive('Payment');
    expect(store.getState().newOrder.initiation?.amount).toBe(2498);
    expect(showAlert).not.toHaveBeenCalled();
  });

  test('coins that it releases end the press; those that the shopper releases do not', async () => {
    const { store } = await openClubBag([joggers], true);
    await tapCoins();
    const change = backend.fail(`PUT ${bagPath}`, { held: true, times: 1 });
    await chooseQuantity(2);
    await pay();
    await act(change);
    await alerted('Please check your bag');
    expect(requests('initiate')).toEqual([]);

    skipDoubleTapGuard();
    await tapCoins();
    await screen.findByText('500 X coins applied');
    skipDoubleTapGuard();
    await tapCoins();
    await pay();
    await arrive('Payment');
    expect(store.getState().newOrder.initiation?.amount).toBe(2998);
    expect(showAlert).toHaveBeenCalledTimes(1);
  });

  test('coins that another device’s change releases lead back to the bag, though that has shrunk', async () => {
    const { customer } = await openClubBag([linen, joggers], true);
    await tapCoins();
    await pay();
    await chosen(/^Pay ₹29 /);
    backend.world.bags.takeOut(customer.id, joggers);
    await pay();
    await alerted('We could not start your order');
    await arrive('CartScreen');
    expect(showAlert).toHaveBeenCalledTimes(1);
  });

  test('coins stay applied while wallet money is missing and the club’s service is down', async () => {
    const { store, customer } = await openClubBag([joggers], true);
    await tapCoins();
    backend.fail('/loyalty/info/*', 503);
    customer.wallet = 500;
    await pay();
    await alerted('We could not start your order');
    await pay();
    await arrive('Payment');
    expect(store.getState().newOrder.initiation?.amount).toBe(999);
  });

  test('an order waits for joining the club, and the coins that it gives pay for it', async () => {
    const { amounts } = await openClubBag([linen], false);
    const joining = backend.fail('/loyalty/membership', { held: true, times: 1 });
    await press('JOIN X');
    await pay();
    await joining.arrived;
    const status = backend.fail('/loyalty/info/*', { held: true, times: 1 });
    await act(joining);
    expect(getRouteName()).toBe('CartScreen');
    await act(status);
    await chosen(/^Pay ₹29 /);
    expect(amounts()).toEqual([2299 + 29 - 250, 0]);
  });

  test('a gift wrap that is left alone is not ordered', async () => {
    const { store } = await openBag([oxford, tee]);
    const productId = Number(backend.world.catalogue.byVariant(tee)?.product.shopify_product_id);
    const data = { productId, productVariantId: tee, price: 599, text: 'Wrap it', appliedText: 'Wrapped' };
    act(() => void store.dispatch(setGiftWrapData({ eligible: true, data })));
    const remove = backend.fail(`DELETE ${bagPath}`, { held: true, times: 1 });
    await change(/^Remove First/);
    await pay();
    await act(remove);
    await screen.findByText('YOUR BAG IS EMPTY');
    expect(requests('initiate')).toEqual([]);
  });

  test('no payment opens for lines that have changed since the order was sent', async () => {
    await openBag([oxford, tee]);
    const initiate = backend.fail(initiatePath, { held: true, times: 1 });
    await pay();
    await initiate.arrived;
    const remove = backend.fail(`DELETE ${bagPath}`, { held: true, times: 1 });
    await change(/^Remove /);
    await act(initiate);
    await remove.arrived;
    expect(getRouteName()).toBe('CartScreen');
    await act(remove);
    await alerted('We could not start your order');
  });
});
