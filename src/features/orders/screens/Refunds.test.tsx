/*
 * Runs the refunds screen in the app against a test backend, from the request to what the shopper
 * sees and presses. The tests cover the display of a refund, a failed load with its retry, and the
 * transfer of wallet money to a bank. Each one prepares its customer in the backend's world first
 * and then opens the screen, because the screen loads its data on opening. Faults set with fail
 * are lifted with heal before the step that should succeed.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';
import { Linking } from 'react-native';
import { openApp } from '#/app/flowTesting';
import { signedInStore } from '#/app/testing';
import { navigate } from '#/core/navigation';
import { testBackend } from '../../../../backend/testing';
import { addPastOrder, lineFor } from '../../../../backend/world/pastOrders';

// Jest moves this call above the imports, so the factory has to load what it needs with require
// calls of its own.
jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({ Refunds: () => require('./Refunds').Refunds }),
);
jest.mock('expo-clipboard', () => ({ setStringAsync: jest.fn(async () => true) }));

const backend = testBackend();
const payoutPath = '/admin/v1/wallet/customer/create-payout-link';
const transferButton = () => screen.getByRole('button', { name: 'Transfer to Bank Account' });

async function openRefunds(phone: string) {
  await openApp(signedInStore(backend, phone).store);
  act(() => navigate('Refunds'));
}

test('a refund shows where the money went, its items and its reference', async () => {
  const { world } = backend;
  const { customer } = world.signIn('9811700011');
  const lines = world.catalogue
    .list()
    .slice(0, 3)
    .map((product) => ({ ...lineFor(product), price: 50_050 }));
  // Prices are in hundredths of a rupee: three lines of 50,050 make 150,150, or ₹1501.50. The two
  // payments below, 25,000 by UPI and 125,150 from the wallet, add up to the same sum.
  const order = addPastOrder(world, customer, { lines });
  order.transactions[0].amount = 25_000;
  order.transactions.push({ gateway: 'wallet', kind: 'sale', amount: 125_150, at: order.createdAt });
  world.afterSales.cancel(order);
  const [{ reference }] = world.refunds.of(customer);
  await openRefunds(customer.phone);

  // The pattern ends before the date, which depends on the day of the run. The card writes the
  // total as 1501.5, while the sheet writes the wallet part with two decimals.
  fireEvent.press(await screen.findByText(/^₹ 1501\.5 refunded to UPI \+ Wallet on /));
  for (const text of ['Refund to Wallet', '₹ 1251.50', 'Refund to UPI', '₹ 250'])
    expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryByText(/Return Fees|Coins Amount/)).toBeNull();
  fireEvent.press(screen.getByText('CLOSE'));

  fireEvent.press(await screen.findByText(reference));
  await screen.findByText('Successfully copied!');
  expect(setStringAsync).toHaveBeenCalledWith(reference);
  // Three products were refunded, so the card counts two beyond the first, and the gallery must
  // show the last of them.
  fireEvent.press(screen.getByText('+2'));
  await screen.findByLabelText(lines[2].title);
});

test.each([500, { body: {} }] as const)(
  'a failed load (%j) offers a retry; gift-card money cannot be transferred',
  async (fault) => {
    const { customer } = backend.world.signIn('9811700012');
    // The whole balance of 500 is gift-card money, which leaves nothing to transfer and keeps the
    // button disabled.
    Object.assign(customer, { wallet: 500, giftCardMoney: 500 });
    backend.fail('/admin/v2/refunds', fault);
    await openRefunds(customer.phone);
    const retry = await screen.findByText('Try again');
    // A failure must not look like an empty list of refunds.
    expect(screen.queryByText('NO ACTIVE REFUNDS')).toBeNull();

    backend.heal();
    fireEvent.press(retry);
    await screen.findByText('NO ACTIVE REFUNDS');
    expect(screen.getByText('₹500.00')).toBeTruthy();
    expect(transferButton()).toBeDisabled();
  },
);

test('a transfer says why it failed, and opens the payout page once, and only over this page', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  backend.world.signIn('9811700013').customer.wallet = 120;
  await openRefunds('9811700013');
  await screen.findByText('Wallet Balance : ₹120.00');

  // The first answer brings its own message, which is shown as it is. The second claims success
  // but holds nothing to open, so the general message appears.
  for (const [body, toast] of [
    [{ success: false, message: 'Not today' }, 'Not today'],
    [{ success: true }, 'Failed to create payout link. Please try again.'],
  ] as const) {
    backend.fail(payoutPath, { body });
    fireEvent.press(transferButton());
    await screen.findByText(toast);
    // The button has to be enabled again first, or the next press would have no effect.
    await waitFor(() => expect(transferButton()).toBeEnabled());
    backend.heal();
  }
  // Emptied here so that the exact comparison below sees only the requests caused by the double
  // press: one for the link and one reload of the refunds.
  backend.asked.length = 0;
  fireEvent.press(transferButton());
  fireEvent.press(transferButton());
  await waitFor(() => expect(backend.asked).toEqual([`POST ${payoutPath}`, 'GET /admin/v2/refunds']));
  expect(openURL.mock.calls).toEqual([[expect.stringContaining('/payout/')]]);
  await screen.findByText('Wallet Balance : ₹120.00');

  // The answer is held back until the shopper has gone to another screen. The count stays at 1
  // from the double press above, so the late link was not opened.
  const release = backend.fail(payoutPath, { held: true });
  fireEvent.press(transferButton());
  act(() => navigate('home'));
  await act(release);
  expect(openURL).toHaveBeenCalledTimes(1);
});
