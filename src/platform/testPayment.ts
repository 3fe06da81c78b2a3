import { useSyncExternalStore } from 'react';
import { send } from '#/net/client';
import { isRefusal, refusalMessage } from '#/net/errors';
import { logFailure } from '#/net/log';
import { gatewayUrl } from '#/net/settings';

// The test payment behind the stand-ins of the gateway kit and the EMI kit. `TestPaymentHost` renders its sheet.

/** How the shopper pays, as the services learn it: never a card's number or CVV. */
export type Instrument =
  | { method: 'upi' | 'netbanking' | 'paylater' | 'emi' }
  | { method: 'card'; network: string; last4: string; save: boolean }
  | { method: 'saved_card'; token: string };

export type Decision = 'approve' | 'decline' | 'over_limit';

export type PaymentReport = {
  order_id: string;
  /** Paise. */
  amount: number;
  instrument: Instrument;
  decision: Decision;
};

export type PaymentError = { code: string; reason: string; description: string };

/** Any report about an order that was paid before gets "paid". An approval that cannot be taken gets a 4xx. */
export type PaymentVerdict = { status: 'paid' | 'declined' };

export type TestPayment = {
  orderId: string;
  /** Paise. */
  amount: number;
  /** The method as the sheet names it. */
  label: string;
  instrument: Instrument;
  /** What is wrong with the details that the shopper typed; such a payment can only be closed. */
  problem?: string;
};

export type PaymentSheet = Pick<TestPayment, 'amount' | 'label'> & {
  /** "checking": an approval got no verdict and is being sent again. */
  step: 'choosing' | 'sending' | 'checking' | 'refused';
  /** Why it was refused. */
  message?: string;
};

type Attempt = {
  payment: TestPayment;
  sheet: PaymentSheet;
  error?: PaymentError;
  outcome: Promise<PaymentError | undefined>;
  settle(error?: PaymentError): void;
};

const retryDelay = 2000;

const errorOf = (reason: string, description: string, code = 'BAD_REQUEST_ERROR') => ({
  code,
  reason,
  description,
});

/** The errors of the shopper's own refusals. */
const declineErrors = {
  decline: errorOf('payment_failed', 'The payment was declined.'),
  over_limit: errorOf('credit_limit_exceeded', 'The payment is over the limit.'),
};

let current: Attempt | undefined;
/** Orders with an approval that the services have not refused. The money may be taken, so no attempt reports failure. */
const approvedOrders = new Set<string>();
const listeners = new Set<() => void>();

function notify() {
  for (const listener of listeners) listener();
}

function show(attempt: Attempt, step: PaymentSheet['step'], error?: PaymentError) {
  attempt.error = error;
  attempt.sheet = { ...attempt.sheet, step, message: error?.description };
  notify();
}

function finish(attempt: Attempt, error?: PaymentError) {
  if (current !== attempt) return;
  current = undefined;
  notify();
  attempt.settle(approvedOrders.has(attempt.payment.orderId) ? undefined : error);
}

/** Resolves to undefined unless the order is paid or the report refused. Safe to repeat: an order takes one payment. */
async function report(payment: TestPayment, decision: Decision): Promise<'paid' | PaymentError | undefined> {
  const { orderId, amount, instrument } = payment;
  try {
    const { data } = await send<PaymentVerdict>({
      method: 'POST',
      baseUrl: gatewayUrl,
      url: '/v1/payments',
      params: { order_id: orderId, amount, instrument, decision } satisfies PaymentReport,
    });
    if (data.status === 'paid') return 'paid';
  } catch (error) {
    logFailure('Test payment', error);
    // The gateway's refusals carry a message; a 4xx without one comes from something in between.
    const message = isRefusal(error) && refusalMessage(error);
    if (message) return errorOf('payment_refused', message);
  }
}

async function approve(attempt: Attempt) {
  const { orderId } = attempt.payment;
  const isFirstApproval = !approvedOrders.has(orderId);
  approvedOrders.add(orderId);
  while (current === attempt) {
    const verdict = await report(attempt.payment, 'approve');
    if (verdict === 'paid') return finish(attempt);
    if (current !== attempt) return;
    if (verdict) {
      // An earlier attempt's approval may still be on its way.
      if (isFirstApproval) approvedOrders.delete(orderId);
      return show(attempt, 'refused', verdict);
    }
    show(attempt, 'checking');
    await new Promise<void>((resolve) => setTimeout(resolve, retryDelay));
  }
}

/** The shopper's choice on the sheet. Only the first one counts. */
export async function decidePayment(decision: Decision) {
  const attempt = current;
  if (attempt?.sheet.step !== 'choosing') return;
  show(attempt, 'sending');
  if (decision === 'approve') return approve(attempt);
  attempt.error = declineErrors[decision];
  const verdict = await report(attempt.payment, decision);
  finish(attempt, verdict === 'paid' ? undefined : declineErrors[decision]);
}

/** Always possible. After an approval without a verdict it counts as accepted, and the order's confirmation decides. */
export function closePaymentSheet() {
  if (current) finish(current, current.error ?? errorOf('payment_cancelled', 'The payment was cancelled.'));
}

/** Opens the sheet. Resolves to an error only if no money was taken. */
export function startTestPayment(payment: TestPayment): Promise<PaymentError | undefined> {
  if (current?.payment.orderId === payment.orderId) return current.outcome;
  closePaymentSheet();
  const { amount, label, problem } = payment;
  let settle: Attempt['settle'] = () => {};
  const outcome = new Promise<PaymentError | undefined>((resolve) => {
    settle = resolve;
  });
  current = { payment, outcome, settle, sheet: { amount, label, step: 'choosing' } };
  if (problem) show(current, 'refused', errorOf('input_validation_failed', problem));
  else notify();
  return outcome;
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** The open sheet, if any. */
export const usePaymentSheet = () => useSyncExternalStore(subscribe, () => current?.sheet);
