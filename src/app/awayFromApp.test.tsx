/*
 * Checks that countdowns, sale prices and payment polling catch up when the app comes back to the
 * front. `pass` moves the fake clock and the timers together, while `lookIntoAnotherApp` moves the
 * clock alone between a background and an active state. Code that merely counts ticks therefore
 * falls behind in these tests, and code that reads the clock on return does not.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { second } from '#/core/utils/timeUnits';
import { ResendCountdown } from '#/features/account/components/login/CodeEntry';
import { usePriceClock } from '#/features/cart/usePriceClock';
import { PaymentAttempt } from '#/features/checkout/paymentAttempt';
import { lengtheningDelay } from '#/features/giftCards/useGiftCardPayment';
import { setSaleInfo } from '#/features/sale/SaleHomeSlice';
import { useSale } from '#/features/sale/useSale';
import { DropCountdown } from '#/features/wtw/components/DropCountdown';
import { fetchLaunchingSoonOfferSuccess } from '#/features/wtw/wtwSlice';
import { Timer, Toast } from '#/ui';
import { inApp, setAppState } from '#/ui/testing';
import { createStore } from './store';

/**
 * This is 15:30 in India, so a sale start written as 15:32 falls at 10:02 UTC, two minutes later.
 */
const now = Date.parse('2026-03-05T10:00:00Z');
beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

/**
 * The async variant also lets promise callbacks run between timers, so `pass(0)` settles pending
 * promises without moving the clock.
 */
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * second));

/** The phone stops the timers meanwhile, but not the clock. */
function lookIntoAnotherApp(seconds: number) {
  setAppState('background');
  // Setting the system time fires no timer, even one that would have been due in the skipped span.
  jest.setSystemTime(Date.now() + seconds * second);
  setAppState('active');
}

function Countdowns({ onDrop }: { onDrop: () => void }) {
  usePriceClock();
  return (
    <>
      <ResendCountdown seconds={60}>
        <Text>Resend</Text>
      </ResendCountdown>
      <Text>{useSale().isSaleLive ? 'Sale prices' : 'List prices'}</Text>
      <Timer endDate={now + 3600 * second} />
      <DropCountdown onEnd={onDrop} />
    </>
  );
}

test('resend, sale and drop are right at once after three minutes in another app', async () => {
  const store = createStore();
  // Both start in two minutes; the times of a sale are Indian ones.
  store.dispatch(
    setSaleInfo({ sale_start_time: '2026-03-05T15:32:00Z', sale_end_time: '2026-03-07T15:32:00Z' }),
  );
  const offer_details = {
    start_time: now + 120 * second,
    end_time: now + 7200 * second,
    offer_text: 'Linen',
  };
  store.dispatch(fetchLaunchingSoonOfferSuccess({ sku_list: [], offer_details }));
  // Spied on after the setup dispatches and before the render, so it records only what the mounted
  // components send.
  const dispatch = jest.spyOn(store, 'dispatch');
  const onDrop = jest.fn();
  render(<Countdowns onDrop={onDrop} />, { wrapper: inApp(store) });
  await pass(1);
  for (const text of ['00:59', 'List prices', 'Linen']) expect(screen.getByText(text)).toBeOnTheScreen();

  // With the second before it, 181 seconds are gone: past the 60 of the resend and the 120 until
  // sale and drop. No timer runs before the checks, so the return itself has to update the screen.
  lookIntoAnotherApp(180);
  for (const text of ['Resend', 'Sale prices', /^New styles going live/])
    expect(screen.getByText(text)).toBeOnTheScreen();
  // 3600 - 181 leaves 3419 seconds, which is 56 minutes and 59 seconds.
  expect(screen.getByRole('timer')).toHaveAccessibleName(/0 hours 56 minutes/);
  expect(onDrop).toHaveBeenCalledTimes(1);
  expect(dispatch).toHaveBeenCalledWith({ type: 'cart/priceRulesChanged' });
});

test.each([
  ['bag', () => 3000],
  ['gift card', lengtheningDelay()],
])(
  'the payment of a %s asks at once after a minute away, and ends at once after three',
  async (_, pollDelay) => {
    // An undecided answer keeps the attempt open, so only the time limit can end it.
    const confirm = jest.fn(async () => 'undecided' as const);
    const onVerdict = jest.fn();
    const callbacks = { confirm, pollDelay, openPendingPage() {}, onLatePaid() {} };
    PaymentAttempt.run({ isPolled: true, unconfirmedAdvice: '', ...callbacks }).then(onVerdict);
    const attempt = PaymentAttempt.running;
    await pass(1);
    lookIntoAnotherApp(60);
    expect(confirm).toHaveBeenCalledTimes(2);
    // 61 seconds have passed and 59 remain, so an attempt lasts 120. The next absence brings the
    // total to 181, and the view has to stop at 0 instead of going negative.
    expect(attempt?.view.seconds).toBe(59);
    lookIntoAnotherApp(120);
    // The verdict arrives through a promise, which needs a turn to reach `onVerdict`.
    await pass(0);
    expect(attempt?.view.seconds).toBe(0);
    expect(onVerdict).toHaveBeenCalledWith({ kind: 'unconfirmed' });
  },
);

test('a message that appeared while another app was in front is still there on return', async () => {
  render(<Toast isVisible message="Coupon removed" />, { wrapper: inApp(createStore()) });
  // The time away must not use up the message's display time: it is still there two seconds after
  // the return and gone after five.
  lookIntoAnotherApp(180);
  await pass(2);
  expect(screen.getByText('Coupon removed')).toBeOnTheScreen();
  await pass(3);
  expect(screen.queryByText('Coupon removed')).toBeNull();
});
