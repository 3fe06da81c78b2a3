import Cap from '@cap.js/server';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { addListener } from 'react-native-otp-verify';
import { Router } from '#/app/navigation/Router';
import { type AppStore, createStore } from '#/app/store';
import { type LoginPrompt, setShowLoginModal } from '#/core/globalSlice';
import { getRouteName, goBack, navigationRef, push } from '#/core/navigation';
import { dispatchAndWait, useAppSelector } from '#/core/store';
import { fetchCartItem } from '#/features/cart/cartSlice';
import { addItemsToCart, getCartItems } from '#/features/cart/guestBag';
import { navigateToPostOrderWebViewWithLogin, navigateToRouteAfterLogin } from '#/features/links/login';
import { clearCredentials, readCredentials } from '#/platform/secureStore';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../backend/testing';
import { LoginModal } from './components/login/LoginModal';

jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    Cart: () => jest.requireActual('#/features/cart/screens/Cart').Cart,
    PDP: () => jest.requireActual('#/features/product/screens/PDP').PDP,
    Register: () => jest.requireActual('./screens/Register').Register,
  }),
);

const backend = testBackend();
const shirt = {
  product_id: 7183631,
  product_variant_id: 718363102,
  size: 'M',
  quantity: 1,
  type: 'cart',
} as const;
const addPath = 'POST /main/carts/cart-items/v2';

let store: AppStore;
let phone: string;
let shoppers = 0;

const Sheet = () => useAppSelector(({ global }) => !global.userId && global.showLoginModal) && <LoginModal />;

beforeEach(async () => {
  await AsyncStorage.clear();
  await clearCredentials();
  await addItemsToCart(shirt);
  jest.spyOn(Alert, 'alert').mockImplementation();
  // No web view solves challenges here; the journeys run the real widget.
  jest
    .spyOn(Cap.prototype, 'validateToken')
    .mockImplementation(async (token) => ({ success: token === 'solved' }));
  phone = String(9_811_200_000 + shoppers++);
  store = createStore();
  render(
    <InApp store={store}>
      <Router />
      <Sheet />
    </InApp>,
  );
  await waitFor(() => expect(getRouteName()).toBe('home'));
});

// Waits behind the bag's move, which would otherwise take the next test's guest line.
afterEach(() => act(() => dispatchAndWait(store.dispatch, fetchCartItem({ jwtToken: '' }))));

const press = async (name: string | RegExp, role = 'button') => {
  fireEvent.press((await screen.findAllByRole(role, { name }))[0]);
};
const type = async (label: string, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(label), text);
const ask = (prompt: LoginPrompt['type']) =>
  act(() => store.dispatch(setShowLoginModal({ open: true, type: prompt })));
const opens = (route: string) => waitFor(() => expect(getRouteName()).toBe(route));
const requests = (path: string) => backend.asked.filter((each) => each.includes(path)).length;
const lastMessage = (to: string) => backend.world.messages().findLast((each) => each.to === to)?.text ?? '';
const codeOf = (to: string) => lastMessage(to).slice(0, 4);
const alerts = () => jest.mocked(Alert.alert).mock.calls.map(([title]) => title);

async function captchaPosts(message: object) {
  const view = await waitFor(() => screen.UNSAFE_getByType('WebView' as never));
  await act(async () => view.props.onMessage({ nativeEvent: { data: JSON.stringify(message) } }));
}

async function requestCode() {
  await type('Mobile number', phone);
  await press('Verify');
  await captchaPosts({ event: 'solve', token: 'solved' });
}

async function reachCodeStep() {
  await requestCode();
  await screen.findByLabelText('OTP');
}

async function verifyNumber() {
  await reachCodeStep();
  await type('OTP', codeOf(phone));
}

async function register(email: string) {
  await type('Full Name', 'Dev Rao');
  await type('Email', email);
  await press('Continue');
}

async function inBag(button: string | RegExp) {
  act(() => push('CartScreen'));
  await screen.findByText('PRICE DETAILS');
  await waitFor(() => expect(screen.getAllByRole('button', { name: button })[0]).toBeEnabled());
  await press(button);
}

/** Units in the services' bag and lines in the guest bag, once the bag has loaded. */
const expectBags = (units: number, guestLines: number) =>
  waitFor(async () => {
    const { cart, global } = store.getState();
    const held = backend.world.bags.bag(Number(global.userId))[0]?.quantity ?? 0;
    expect([!!global.userId, cart.isBagLoaded, cart.quantity, held]).toEqual([true, true, units, units]);
    expect(await getCartItems()).toHaveLength(guestLines);
  });

const isWished = () =>
  waitFor(() => expect(store.getState().wishList.wishListedData[shirt.product_id]).toBeTruthy());

describe('a sign-in moves the guest bag and resumes', () => {
  test.each<[string, () => unknown, () => Promise<unknown>, number?]>([
    ['the profile tab', () => press('Profile', 'tab'), () => opens('profile')],
    [
      'a link to the orders',
      () => navigateToPostOrderWebViewWithLogin(store.dispatch, 'orders'),
      async () => {
        await opens('PostOrderWebView');
        expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ item: 'orders', fromLogin: true });
      },
    ],
    [
      'a link to the reviews',
      () => navigateToRouteAfterLogin(store.dispatch, 'UGC', 'UGC'),
      () => opens('UGC'),
    ],
    [
      'a heart',
      () => {
        act(() => push('PDP', { productId: shirt.product_id }));
        return press('Add to wishlist');
      },
      isWished,
    ],
    [
      'notify me',
      async () => {
        act(() => push('PDP', { productId: shirt.product_id }));
        await press(/Size XL, sold out/, 'radio');
        await press('Notify Me');
      },
      () => screen.findByText(/^If the style comes back in stock/),
    ],
    [
      'the sale reminder',
      () => ask('SALE_NOTIFY_ME'),
      async () => {
        await waitFor(() => expect(store.getState().SaleHome.isSaleNotifyToastVisible).toBe(true));
        backend.world.sale.set('running');
        expect(lastMessage(phone)).toMatch(/has begun/);
        backend.world.sale.set('coming');
      },
    ],
    ['the coupons', () => inBag(/coupon/i), () => opens('CouponsScreen')],
    ['a move to the wishlist', () => inBag('Move to wishlist'), isWished, 0],
    ['the checkout', () => inBag(/^pay/i), () => opens('NewAddressPage')],
  ] as const)('%s', async (...[, start, resumed, units = 1]) => {
    const { customer } = backend.world.signIn(phone);
    await start();
    await verifyNumber();
    await resumed();
    await expectBags(units, 0);
    expect((await readCredentials())?.username).toBe(String(customer.id));
    expect(alerts()).toEqual([]);
  });

  test('a line that the wishlist did not take goes into the bag', async () => {
    backend.world.signIn(phone);
    await inBag('Move to wishlist');
    backend.fail(addPath, { status: 500, times: 1 });
    await verifyNumber();
    await expectBags(1, 0);
    expect(alerts()).toEqual(['Not added to your wishlist']);
  });

  test.each([
    ['Move to wishlist', addPath, 'CartScreen', 0],
    [/^pay/i, addPath, 'SavedAddress', 1],
    [/^pay/i, '/main/users/user/v3', 'SavedAddress', 1],
  ])('after %s, the bag cannot be changed until %s has answered', async (button, path, route, lines) => {
    phone = '9000000001';
    backend.world.bags.clear(backend.world.signIn(phone).customer.id);
    await inBag(button);
    const release = backend.fail(path, { held: true });
    await verifyNumber();
    await release.arrived;
    await screen.findByLabelText('Loading your bag');
    act(() => goBack());
    await opens('home');
    act(() => push('CartScreen'));
    await screen.findByLabelText('Loading your bag');
    expect(screen.queryByRole('button', { name: /^Quantity/ })).toBeNull();
    await act(release);
    await opens(route);
    await waitFor(() => expect(store.getState().cart.isBagHeld).toBe(false));
    expect(store.getState().cart.cartProductList).toHaveLength(lines);
  });

  test.each([
    ['another line', 749724302],
    ['more of the same', shirt.product_variant_id],
  ])('the account held %s: the bag shows it before the checkout goes on', async (_, variant) => {
    const { customer } = backend.world.signIn(phone, { name: 'Dev Rao' });
    backend.world.bags.put(customer.id, variant, 1, 'add');
    await inBag(/^pay ₹1699/i);
    await verifyNumber();
    await waitFor(() => expect(alerts()).toEqual(['Please check your bag']));
    expect(getRouteName()).toBe('CartScreen');
    await screen.findByText('PRICE DETAILS');
    await press(/^pay ₹(2298|3398)/i);
    await opens('NewAddressPage');
    expect(alerts()).toHaveLength(1);
  });

  test('a line that did not move keeps the shopper in the bag, and moves when the bag opens again', async () => {
    backend.world.signIn(phone);
    await inBag(/^pay/i);
    backend.fail(addPath, 500);
    await verifyNumber();
    await waitFor(() => expect(alerts()).toEqual(['Please check your bag']));
    await screen.findByText(/did not load/i);
    expect([getRouteName(), await getCartItems()]).toEqual(['CartScreen', [expect.anything()]]);

    backend.heal();
    act(() => goBack());
    await opens('home');
    act(() => push('CartScreen'));
    await expectBags(1, 0);
  });
});

test('a failed captcha or code request is said, and can be repeated', async () => {
  ask('');
  await type('Mobile number', phone);
  await press('Verify');
  await captchaPosts({ event: 'error' });
  await captchaPosts({ event: 'error' });
  await screen.findByText(/^The security check failed/);
  expect(requests('/auth/otps')).toBe(0);

  backend.fail('/auth/otps/v3', { status: 500, times: 1 });
  await requestCode();
  await screen.findByText(/^We couldn’t send the OTP/);
  await reachCodeStep();
});

test('a wrong code is said; a code both typed and read from the SMS is sent once', async () => {
  backend.world.signIn(phone);
  ask('PROFILE');
  await reachCodeStep();
  await type('OTP', codeOf(phone) === '0000' ? '1111' : '0000');
  await screen.findByText(/Please enter a valid OTP/i);

  const receiveSms = jest.mocked(addListener).mock.lastCall?.[0];
  act(() => receiveSms?.(lastMessage(phone)));
  fireEvent.changeText(screen.getByLabelText('OTP'), '');
  fireEvent.changeText(screen.getByLabelText('OTP'), codeOf(phone));
  await opens('profile');
  expect(requests('/auth/otps/verify')).toBe(2);
});

test('a sign-in that was closed signs nobody in, and does not stand in the way of the next one', async () => {
  backend.world.signIn(phone);
  const release = backend.fail('/auth/otps/verify/v2', { held: true, times: 1 });
  ask('PROFILE');
  await verifyNumber();
  await press('Close');
  expect(getRouteName()).toBe('home');

  phone = String(9_811_200_000 + shoppers++);
  const { customer } = backend.world.signIn(phone);
  ask('');
  await verifyNumber();
  await expectBags(1, 0);
  await act(release);
  expect(store.getState().global.userId).toBe(String(customer.id));
});

describe('registration', () => {
  test('at checkout has a screen of its own and leads to the new address', async () => {
    await inBag(/^pay/i);
    await verifyNumber();
    await opens('Register');
    fireEvent(screen.getByLabelText('Full Name'), 'submitEditing');
    expect(screen.queryByText(/This is a mandatory field/i)).toBeNull();
    await press('Continue');
    expect(await screen.findAllByText(/^This is a mandatory field$/i)).toHaveLength(2);
    await type('Full Name', 'देव');
    await press('Continue');
    await screen.findByText('This is a mandatory field. Please use English letters');
    await register('dev+shop@example.com');
    await opens('NewAddressPage');
    await expectBags(1, 0);
    expect(backend.world.customers.byPhone(phone)?.email).toBe('dev+shop@example.com');
  });

  test('belongs to its screen', async () => {
    await inBag(/^pay/i);
    await verifyNumber();
    await opens('Register');
    const release = backend.fail('/auth/register/v2', { held: true });
    await register('left@example.com');
    await waitFor(() => expect(requests('/auth/register')).toBe(1));
    act(() => goBack());
    await act(release);
    expect(backend.world.customers.byPhone(phone)).toBeDefined();
    expect([store.getState().global.userId, getRouteName()]).toEqual(['', 'CartScreen']);
  });

  test.each([
    [500, /^We couldn’t create your account/],
    [{ body: {} }, /^We couldn’t create your account/],
    [{ body: { data: { access_token: null, shopify_user_id: 7 } } }, /^Email already in use/],
  ])('does not complete on %j, and can be repeated', async (fault, line) => {
    ask('PROFILE');
    await verifyNumber();
    backend.fail('/auth/register/v2', fault);
    await register(`${phone}@example.com`);
    await screen.findByText(line);
    expect([store.getState().global.userId, await readCredentials()]).toEqual(['', null]);
    backend.heal();
    await press('Continue');
    await opens('profile');
  });

  test('with a known e-mail address needs its code, and signs in to that account', async () => {
    const { customer } = backend.world.signIn('9811299999', { email: 'known@example.com' });
    ask('PROFILE');
    await verifyNumber();
    await register(customer.email);
    await screen.findByText('Verify with OTP sent to your email to log in');
    screen.getByText(/moves from its old mobile number to this one/);
    await type('OTP', codeOf(customer.email));
    await press('Continue');
    await opens('profile');
    expect(lastMessage('9811299999')).toMatch(`has moved to the number ending in ${phone.slice(-4)},`);
    expect(store.getState().global.userId).toBe(String(customer.id));
  });
});
