import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Alert, BackHandler, FlatList } from 'react-native';
import { reach, type } from '#/app/flowTesting';
import { Router } from '#/app/navigation/Router';
import { createStore } from '#/app/store';
import { signedInStore } from '#/app/testing';
import { getRouteName, goBack, navigate, navigationRef, type PlainRouteName } from '#/core/navigation';
import { hour } from '#/core/utils/timeUnits';
import { TestPaymentHost } from '#/features/checkout/components/testPayment/TestPaymentHost';
import { PaymentAttempt } from '#/features/checkout/paymentAttempt';
import { closePaymentSheet } from '#/platform/testPayment';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../backend/testing';
import { lengtheningDelay } from './useGiftCardPayment';

jest.mock('#/app/navigation/screens', () => {
  const { screens } = jest.requireActual('#/app/navigation/screens');
  const own = Object.entries(screens).filter(([name]) => name.startsWith('GiftCard'));
  return jest.requireActual('#/app/navigation/testing').onlyScreens(Object.fromEntries(own));
});

const backend = testBackend();
const initiatePath = '/main/checkout/initiate/gift-card';
const confirmationPath = '/main/checkout/confirmation/gift-card';
const redeemPath = '/main/gift-card/redeem';

beforeEach(() => {
  jest.spyOn(Alert, 'alert').mockImplementation();
  backend.asked.length = 0;
});
afterEach(() => act(closePaymentSheet));

const find = async (name: string | RegExp, role = 'button') =>
  (await screen.findAllByRole(role, { name })).slice(-1)[0];
async function press(...names: (string | RegExp)[]) {
  for (const name of names) fireEvent.press(await find(name));
}
const choose = async (name: string) => fireEvent.press(await find(name, 'radio'));
const alerted = (title: string, text: RegExp) =>
  waitFor(() =>
    expect(jest.mocked(Alert.alert).mock.calls.map((call) => call.slice(0, 2))).toEqual([
      [title, expect.stringMatching(text)],
    ]),
  );
const requestsTo = (path: string) => backend.asked.filter((request) => request.includes(path)).length;
const stack = () =>
  navigationRef
    .getRootState()
    ?.routes.slice(1)
    .map(({ name }) => name);

let shoppers = 0;
let shopper: ReturnType<typeof signedInStore>;

function signIn() {
  shopper = signedInStore(backend, String(9_840_000_000 + shoppers++));
  return shopper.store;
}

async function open(route: PlainRouteName, store = signIn()) {
  render(
    <InApp store={store}>
      <Router />
      <TestPaymentHost />
    </InApp>,
  );
  await reach('home');
  act(() => navigate(route));
}

async function fillForm(store?: ReturnType<typeof signIn>) {
  await open('GiftCardBuyPage', store);
  await choose('Travel E-Gift Card');
  await press('Buy Now');
  await choose('₹ 2,000');
  type('Recipient Name', 'asha rao');
  type('Phone', '9876543210');
  type('Email', ' asha@mail.example ');
}

const cards = () => backend.world.giftCards.boughtBy(shopper.customer);
const charges = () => backend.world.payments.chargesOf(shopper.customer.id).map(({ charged }) => charged);

/** Issues a card that the shopper bought, and returns its number and PIN. */
function issueCard(rupees: number) {
  const { giftCards, payments, shop, messages } = backend.world;
  const recipient = { name: 'Dev', email: 'dev@mail.example', phone: '9876543210' };
  const gift = { style: shop.gift_cards.styles[0], recipient, message: '' };
  payments.settle(giftCards.initiate(shopper.customer, rupees * 100, gift), 'razorpay');
  return /(\d{16}), PIN: (\d{4})/.exec(messages().at(-1)?.text ?? '')?.slice(1) ?? [];
}

describe('buying', () => {
  test('a declined payment is retried, and the one card opens from the success page', async () => {
    await fillForm();
    await press(/^Pay/, 'Google Pay', 'Decline');
    await screen.findByText(/4-5 days/);
    expect(stack()).toEqual(['GiftCardBuyPage', 'GiftCardPaymentPage']);

    await press('Retry Payment', 'Approve');
    await screen.findByText('We have sent the Gift Card to Asha Rao on asha@mail.example');
    expect(cards()).toMatchObject([{ amount: 2000_00, style: { name: 'Gift Card 4' } }]);
    expect(charges()).toEqual([2000_00]);

    const viewDetails = await find('View Details');
    act(() => {
      fireEvent.press(viewDetails);
      fireEvent.press(viewDetails);
    });
    expect(stack()).toEqual(['GiftCardDetailsPage']);
    await screen.findByLabelText('Gift card');
    expect(screen.getByText(cards()[0].number)).toBeTruthy();
  });

  test('edits and a typed amount survive the way back to the styles, and are checked again', async () => {
    const backKey = jest.spyOn(BackHandler, 'addEventListener');
    await fillForm();
    await press('Preview');
    await find('Pay ₹2000');
    act(() => void backKey.mock.lastCall?.[1]({ type: 'hardwareBackPress', timeStamp: 0 }));
    type('Recipient Name', 'Meera');
    await choose('CUSTOM');
    type('Enter custom amount', '100');
    await press('Go back', 'Buy Now', /^Pay/);
    expect(screen.getByLabelText('Recipient Name').props.value).toBe('Meera');
    expect(screen.getByText('Amount must be between 499 and 25000')).toBeTruthy();
    expect(requestsTo(initiatePath)).toBe(0);
  });

  test('the Pay button names the amount that is charged', async () => {
    await fillForm();
    await choose('CUSTOM');
    type('Enter custom amount', '₹ 01,499.567');
    await press('Pay ₹ 1499.57', 'Google Pay', 'Approve');
    await reach('GiftCardSuccessPage');
    expect(charges()).toEqual([1499_57]);
  });

  test('Pay is ignored while an initiation runs, and an edit meanwhile discards that order', async () => {
    await fillForm();
    const release = backend.fail(initiatePath, { held: true, times: 1 });
    const pay = await find(/^Pay/);
    fireEvent.press(pay);
    fireEvent.press(pay);
    expect(pay).toBeBusy();
    fireEvent.press(screen.getByText('₹ 5,000'));
    await act(release);
    expect(pay).not.toBeBusy();
    expect([requestsTo(initiatePath), getRouteName()]).toEqual([1, 'GiftCardBuyPage']);
  });

  test.each([
    ['an outage', 500],
    ['no order id', { body: { order: { order: { id: '' } } } }],
    ['no payment methods', { body: { order: { order: { id: 'order_1' } } } }],
  ])('an initiation with %s says so and opens no payment', async (_, fault) => {
    await fillForm();
    backend.fail(initiatePath, fault);
    await press(/^Pay/);
    await alerted('We could not start your payment', /Nothing was charged/);
    expect(stack()).toEqual(['GiftCardBuyPage']);
  });

  test('saved cards show when the customer id comes after the page has opened', async () => {
    const store = signIn();
    backend.world.payments.saveCard(shopper.customer.id, { network: 'Visa', last4: '4242' });
    await fillForm(store);
    const release = backend.fail('/main/checkout/payment-info', { held: true });
    await press(/^Pay/, /^Credit/);
    await act(release);
    await press('Card ending in 4242', 'Approve');
    await reach('GiftCardSuccessPage');
    expect(backend.asked).toContain(`GET /main/checkout/card-token?customer_id=cust_${shopper.customer.id}`);
  });

  test('going back after an acceptance without a verdict closes the payment and points to Past Purchases', async () => {
    await fillForm();
    backend.fail(confirmationPath, 500);
    await press(/^Pay/, 'Google Pay', 'Approve');
    await waitFor(() => expect(requestsTo(confirmationPath)).toBeGreaterThan(0));
    expect(getRouteName()).toBe('GiftCardPaymentPendingPage');
    act(goBack);
    await alerted('Your payment is not confirmed yet', /Past Purchases/);
    expect(stack()).toEqual(['GiftCardBuyPage']);

    // As the browser's forward button would.
    act(() => navigate('GiftCardPaymentPage'));
    await reach('GiftCardBuyPage');
    expect(charges()).toEqual([2000_00]);
  });

  test('a "failed" verdict returns to the form with its reason', async () => {
    await fillForm();
    backend.fail(confirmationPath, { body: { payment_status: 'failed', message: 'The bank said no.' } });
    await press(/^Pay/, 'Google Pay', 'Approve');
    await alerted('Payment Failed. Please try again', /The bank said no/);
    expect(stack()).toEqual(['GiftCardBuyPage']);
  });

  test('a late decline closes no screen but the pending page', async () => {
    await fillForm();
    await press(/^Pay/, 'Google Pay');
    await reach('GiftCardPaymentPendingPage');
    act(() => navigate('GiftCardFaqsPage'));
    await press('Decline');
    await waitFor(() =>
      expect(stack()).toEqual(['GiftCardBuyPage', 'GiftCardPaymentPage', 'GiftCardFaqsPage']),
    );
  });

  test('a covered pending page closes on return once another purchase has replaced its attempt', async () => {
    await fillForm();
    await press(/^Pay/, 'Google Pay');
    await reach('GiftCardPaymentPendingPage');
    act(() => navigate('GiftCardFaqsPage'));
    const callbacks = { pollDelay: () => 3000, openPendingPage() {}, onLatePaid() {} };
    const other = { isPolled: true, unconfirmedAdvice: '', ...callbacks };
    await act(() => PaymentAttempt.run({ ...other, confirm: async () => 'paid' }));
    act(goBack);
    await reach('GiftCardPaymentPage');
  });

  test('an order that has expired takes no money', async () => {
    await fillForm();
    await press(/^Pay/, 'Google Pay');
    backend.world.clock.pass(2 * hour);
    await press('Approve');
    await screen.findByText(/This payment has expired/);
    expect([cards(), charges()]).toEqual([[], []]);
  });

  test('the waits between confirmations lengthen up to 30 s', () => {
    const waits = Array.from({ length: 7 }, lengtheningDelay());
    expect(waits).toEqual([4500, 6750, 10_125, 15_187.5, 22_781.25, 30_000, 30_000]);
  });

  test('the built-in styles stand in for a list that fails', async () => {
    backend.fail('/main/gift-card/list', 500);
    await open('GiftCardBuyPage');
    expect(await screen.findAllByRole('radio')).toHaveLength(5);
  });
});

describe('redeeming', () => {
  async function redeem([number, pin]: string[]) {
    await screen.findByText('Apply Gift Card');
    type(/Gift Card Number/, number);
    type(/Gift Card Pin/, pin);
    await press('Redeem');
  }

  test('fills the wallet once', async () => {
    await open('GiftCardRedeem');
    const card = issueCard(2000);
    await redeem(card);
    await press(/₹2000 Added to wallet/);
    await waitFor(() => expect(shopper.store.getState().cart.walletBalance).toBe(2000));
    await redeem(card);
    await screen.findByText(/already redeemed/);
  });

  test('a lost response says so, keeps the entries and refreshes the wallet', async () => {
    await open('GiftCardRedeem');
    const card = issueCard(700);
    backend.fail(redeemPath, { edit: () => ({}) });
    await redeem(card);
    await screen.findByText(/could not confirm/);
    expect(screen.getByLabelText(/Gift Card Number/).props.value).toBe(card[0]);
    await waitFor(() => expect(shopper.store.getState().cart.walletBalance).toBe(700));
  });
});

describe('pages', () => {
  test('past purchases load page by page, and a failed page is requested again', async () => {
    const store = signIn();
    for (let count = 0; count < 12; count++) issueCard(500 + count);
    await open('GiftCardPastPurchasesPage', store);
    await screen.findByText('Amount: ₹ 511');
    backend.fail('/main/gift-card/past-purchases', { status: 500, times: 1 });
    const reachEnd = () => fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached');
    reachEnd();
    await press('Try again');
    await screen.findByText('Amount: ₹ 500');
    reachEnd();
    expect(store.getState().giftCard.pastPurchasesPaging.status).toBe('ended');
    expect(requestsTo('past-purchases?page=2')).toBe(2);
  });

  test.each([
    ['GiftCardFaqsPage', 'faqs', 'How much can I give?'],
    ['GiftCardTnCPage', 'terms-and-conditions', 'Coupons do not apply to gift cards.'],
  ] as const)('%s offers a retry after a malformed response', async (route, path, text) => {
    backend.fail(`/main/gift-card/${path}`, { body: {}, times: 1 });
    await open(route);
    await press('Try again');
    await screen.findByText(text);
  });

  test('the details page has its back button while the card loads', async () => {
    backend.fail('/main/gift-card/details', 'hang');
    await open('GiftCardLandingPage');
    act(() => navigate('GiftCardDetailsPage', { id: 1 }));
    await screen.findByLabelText('Loading');
    await press('Go back');
    await reach('GiftCardLandingPage');
  });

  test('a guest is asked to sign in for what needs an account, and the target is remembered', async () => {
    const store = createStore();
    await open('GiftCardLandingPage', store);
    await press('Past Purchases');
    expect(store.getState().global).toMatchObject({
      showLoginModal: true,
      navigationAfterLogin: { name: 'GiftCardPastPurchasesPage' },
    });
    await press("FAQ's");
    await reach('GiftCardFaqsPage');
  });
});
