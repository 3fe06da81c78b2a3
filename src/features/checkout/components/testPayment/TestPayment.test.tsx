/*
 * Runs the test payment sheet against an in-process backend, from opening the gateway to the
 * recorded charge. `setUp` makes a fresh customer and order and renders the host; `open` then
 * starts a payment, `press` plays the shopper, and awaiting the returned function gives the
 * outcome. Most cases check both what the caller is told and how many charges the backend holds,
 * since the two must agree.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { emiKit } from '#/platform/emiKit';
import { type GatewayMethodOptions, paymentGateway } from '#/platform/paymentGateway';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../../../backend/testing';
import { Refusal } from '../../../../../backend/world/refusal';
import { TestPaymentHost } from './TestPaymentHost';

const backend = testBackend();
const reportPath = '/gateway/v1/payments';
const upi: GatewayMethodOptions = { method: 'upi', vpa: 'asha@bank' };
/**
 * Valid card details by default; a test overrides just the field it is about.
 */
const card = (change = {}): GatewayMethodOptions => ({
  method: 'card',
  customer_id: null,
  save: 1,
  'card[name]': 'Asha',
  'card[number]': '5555555555554444',
  'card[expiry_month]': '12',
  'card[expiry_year]': '99',
  'card[cvv]': '739',
  ...change,
});

/**
 * Raised before each use, so every `setUp` signs in with another number and charges of one test
 * don't count in the next.
 */
let phones = 9_730_000_000;

function setUp(fulfil = () => {}) {
  const { payments, signIn } = backend.world;
  const { customer } = signIn(String(++phones));
  // The amount is in hundredths of a rupee: 1249_50 is 124950, which the sheet shows as ₹1249.50.
  const order = payments.purpose('test', fulfil).open(customer, 1249_50, {});
  render(<TestPaymentHost />, { wrapper: InApp });

  /** Resolves to "accepted", or to the failure's reason. */
  function open(method = upi) {
    const common = { description: '', currency: 'INR', key_id: '', email: '', amount: '124950' } as const;
    // Replaced inside `act`; the first value only gives the variable a type and a start.
    let outcome = Promise.resolve('');
    act(() => {
      outcome = paymentGateway.open({ ...common, order_id: order.id, ...method }).then(
        () => 'accepted',
        ({ error }) => error.reason,
      );
    });
    // A function and not the promise, so that a test can press buttons between opening and
    // waiting. `act` covers the state updates made while the payment settles.
    return () => act(() => outcome);
  }
  // `charges` counts when called, so it has to be called after the outcome.
  return { open, order, customer, charges: () => payments.chargesOf(customer.id).length };
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test.each([
  ['Approve', 'accepted', 1],
  ['Decline', 'payment_failed', 0],
  ['Over the limit', 'credit_limit_exceeded', 0],
  ['Close test payment', 'payment_cancelled', 0],
])('%s ends as %s', async (button, expected, charged) => {
  const { open, charges } = setUp();
  const outcome = open();
  expect(screen.getByText('₹1249.50')).toBeTruthy();
  press(button);
  expect([await outcome(), charges()]).toEqual([expected, charged]);
  expect(screen.queryByText('Test payment')).toBeNull();
});

test('an approval without a verdict is sent again until there is one', async () => {
  const { open, charges } = setUp();
  backend.fail(reportPath, { status: 502, times: 1 });
  const outcome = open();
  press('Approve');
  await screen.findByText(/No response from the bank yet/);
  expect([await outcome(), charges()]).toEqual(['accepted', 1]);
});

test('while an approval may have arrived, neither closing nor a later decline reports a failure', async () => {
  const { open } = setUp();
  // Without `times`, unlike the test above: the reply has no verdict, so the approval remains open
  // when the sheet is closed.
  backend.fail(reportPath, { body: {} });
  const first = open();
  press('Approve');
  await screen.findByText(/No response from the bank yet/);
  press('Close test payment');
  expect(await first()).toBe('accepted');
  const second = open();
  press('Decline');
  expect(await second()).toBe('accepted');
});

test('a refused approval says why, and the EMI kit reports it as a failure', async () => {
  const { order, charges } = setUp(() => {
    throw new Refusal('The shirt has just sold out.');
  });
  const callback = jest.fn();
  const request = JSON.stringify({ finalData: { order_id: order.id, order_value: 1249.5 } });
  act(() => emiKit.openSnapmintMerchant(request, callback));
  press('Approve');
  await screen.findByText('The shirt has just sold out.');
  // The async `act` lets the pending promise callbacks run before the calls are checked.
  await act(async () => press('Close test payment'));
  expect([callback.mock.calls, charges()]).toEqual([[['{"statusCode":400}']], 0]);
});

test('of a card, only the network and the last four digits are sent', async () => {
  const { open, customer } = setUp();
  // Records everything serialised during the payment, request bodies included.
  const sent = jest.spyOn(JSON, 'stringify');
  const outcome = open(card());
  press('Approve');
  await outcome();
  const bodies = sent.mock.results.map(({ value }) => value).join();
  // Restored before the assertions, so that the spy doesn't outlive its purpose.
  sent.mockRestore();
  expect(bodies).toContain('"last4":"4444"');
  expect(bodies).not.toMatch(/5555555555554444|"739"/);
  expect(backend.world.payments.instrumentsOf(customer.id).cards).toMatchObject([
    { card: { network: 'MasterCard' } },
  ]);
});

// The first number differs from the valid one in its last digit only, which breaks the Luhn
// checksum.
test.each([
  [card({ 'card[number]': '5555555555554445' }), /card number is not valid/],
  [card({ 'card[expiry_year]': '20' }), /expired/],
  [card({ 'card[cvv]': '' }), /CVV/],
  [{ ...upi, vpa: 'asha' }, /UPI ID is not valid/],
])('wrong details cannot be approved (%#)', async (method, message) => {
  const outcome = setUp().open(method);
  expect(screen.getByText(message)).toBeTruthy();
  expect(screen.queryByText('Approve')).toBeNull();
  press('Close test payment');
  expect(await outcome()).toBe('input_validation_failed');
});
