import AsyncStorage from '@react-native-async-storage/async-storage';
import { Alert } from 'react-native';
import { tellOfLostPayment } from './lostPayment';
import { type AttemptPlan, PaymentAttempt, type PaymentStatus, type Verdict } from './paymentAttempt';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
const after = <Value>(seconds: number, value: Value) =>
  new Promise<Value>((resolve) => setTimeout(() => resolve(value), seconds * 1000));

/** The confirmation requests get `responses` in turn, and "undecided" after those. */
function start(given: Partial<AttemptPlan>, ...responses: (PaymentStatus | Promise<PaymentStatus>)[]) {
  const confirm = jest.fn(async () => responses.shift() ?? 'undecided');
  const plan = {
    confirm,
    openPendingPage: jest.fn(),
    onLatePaid: jest.fn(),
    unconfirmedAdvice: 'Check first.',
  };
  const result: { verdict?: Verdict['kind'] } = {};
  PaymentAttempt.run({ isPolled: true, pollDelay: () => 3000, ...plan, ...given }).then(({ kind }) => {
    result.verdict = kind;
  });
  return Object.assign(result, plan, { attempt: PaymentAttempt.running as PaymentAttempt });
}

test.each<[boolean, PaymentStatus[], Verdict['kind'], number]>([
  [true, ['undecided', 'undecided', 'paid'], 'paid', 3],
  [true, ['undecided', 'failed'], 'failed', 2],
  [false, ['failed', 'paid'], 'paid', 2],
  [false, ['failed', 'undecided', 'undecided', 'failed'], 'failed', 4],
  [false, ['failed'], 'unconfirmed', 41],
  [true, ['undecided', 'closed'], 'closed', 2],
  [false, ['closed'], 'closed', 1],
])('polled %s, responses %j: %s after %i requests', async (isPolled, responses, verdict, requests) => {
  const run = start({ isPolled }, ...responses);
  await pass(119);
  expect(run.confirm).toHaveBeenCalledTimes(requests);
  await pass(60);
  expect(run.verdict).toBe(verdict);
  expect(jest.getTimerCount()).toBe(0);
});

test('the countdown waits for an approval that takes three minutes', async () => {
  const run = start({ handOver: () => after(180, undefined) });
  await pass(180);
  expect([run.verdict, run.attempt.view.seconds]).toEqual([undefined, 120]);
  await pass(1);
  expect(run.attempt.view.seconds).toBe(119);
  run.confirm.mockResolvedValue('paid');
  await pass(3);
  expect(run.verdict).toBe('paid');
});

test('a confirmation that charges is not sent again while one is in flight', async () => {
  const run = start({ isPolled: false }, after(14, 'paid'));
  await pass(14);
  expect([run.verdict, run.confirm.mock.calls.length]).toEqual(['paid', 1]);
});

test.each<[PaymentStatus, Verdict['kind']]>([
  ['paid', 'paid'],
  ['failed', 'refused'],
  ['closed', 'closed'],
  ['undecided', 'refused'],
])('a refusal by the gateway of an order that is %s ends as %s', async (status, verdict) => {
  const run = start({ handOver: () => Promise.reject(new Error('refused')) }, status);
  await pass(0);
  expect(run.verdict).toBe(verdict);
});

test('under a provider’s page the time stands, and an earlier failure is ignored', async () => {
  const run = start({ providerPage: 'page' }, 'failed');
  await pass(200);
  expect([run.verdict, run.attempt.view]).toEqual([undefined, { seconds: 120, providerPage: 'page' }]);
  run.attempt.closeProviderPage();
  await pass(120);
  expect(run.verdict).toBe('unconfirmed');
});

test('when the time is up, a gateway’s payment is asked about once more', async () => {
  const run = start({});
  await pass(119);
  const asked = run.confirm.mock.calls.length;
  run.confirm.mockResolvedValue('paid');
  await pass(1);
  expect([run.verdict, run.confirm.mock.calls.length]).toEqual(['paid', asked + 1]);
});

test('when the time is up, a confirmation that charges is not sent again; the one under way counts', async () => {
  const run = start({ isPolled: false });
  await pass(116);
  const asked = run.confirm.mock.calls.length;
  run.confirm.mockImplementation(() => after(10, 'paid'));
  await pass(9);
  expect(run.verdict).toBeUndefined();
  await pass(5);
  expect([run.verdict, run.confirm.mock.calls.length]).toEqual(['paid', asked + 1]);
});

test('leaving stops the requests, and a late "paid" is still reported, once', async () => {
  const run = start({}, after(10, 'paid'), after(11, 'paid'));
  await pass(4);
  run.attempt.leave();
  await pass(60);
  expect(run.verdict).toBe('unconfirmed');
  expect(run.confirm).toHaveBeenCalledTimes(2);
  expect(run.onLatePaid).toHaveBeenCalledTimes(1);
});

test('an approval after leaving reopens the pending page', async () => {
  const run = start({ handOver: () => after(5, undefined) }, 'paid');
  run.attempt.leave();
  await pass(5);
  expect(run.openPendingPage).toHaveBeenCalledTimes(2);
  expect(run.verdict).toBe('paid');
});

test('another purchase cannot start while an accepted payment awaits its verdict', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation();
  const first = start({}, 'undecided', 'paid');
  await pass(1);
  const handOver = jest.fn();
  const second = start({ handOver });
  await pass(3);
  expect([first.verdict, second.verdict]).toEqual(['paid', 'abandoned']);
  expect(handOver).not.toHaveBeenCalled();
  expect(alert).toHaveBeenCalledTimes(1);
});

test('nothing is charged for a shopper who left before the charging confirmation', async () => {
  const run = start({ isPolled: false, handOver: () => after(5, undefined) });
  run.attempt.leave();
  await pass(10);
  expect(run.verdict).toBe('abandoned');
  expect(run.confirm).not.toHaveBeenCalled();
});

test('an app that was ended during a payment says once, within the hour, that it is not confirmed', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
  const startApp = () => {
    tellOfLostPayment();
    return pass(4);
  };
  const run = start({});
  await pass(1);
  const left = (await AsyncStorage.getItem('payment')) ?? '';
  // Android has only thrown the window away.
  await startApp();
  run.confirm.mockResolvedValue('paid');
  await pass(6);
  await startApp();
  expect([run.verdict, alert.mock.calls]).toEqual(['paid', []]);

  await AsyncStorage.setItem('payment', left);
  tellOfLostPayment();
  await startApp();
  await startApp();
  expect(alert.mock.calls).toEqual([['Your payment is not confirmed yet', 'Check first.', undefined]]);

  await AsyncStorage.setItem('payment', left);
  jest.setSystemTime(Date.now() + 3_600_000);
  await startApp();
  expect(alert).toHaveBeenCalledTimes(1);
});
