import { day } from '#/core/utils/timeUnits';
import type { Clock } from './clock';
import type { Customer } from './customers';
import { type PaymentOrder, type Payments, randomId } from './payments';
import type { Saved } from './storage';

/** The provider's view of one payment order of a pre-approved shopper. */
type Session = {
  /** The pre-approval that the app sent with the order. */
  approval: string;
  phone: string;
  token: string | null;
  /** Final, so that the "failed" which the app is then told stays true. */
  isPayIn3Declined: boolean;
};

/** Paise. */
const creditLimit = 10_000_00;
/** A bill counts as paid after this time. */
const billingPeriod = 15 * day;

/** The pay-later provider: a credit line that is linked once, and pay in 3. */
export function createPayLater(clock: Clock, payments: Payments, saved: Saved) {
  const linked = saved<number[]>('payLaterLinks', []);
  const sessions = saved<Record<string, Session | undefined>>('payLaterSessions', {});

  function creditOf(customerId: number) {
    const billed = payments
      .chargesOf(customerId)
      .filter(({ gateway, at }) => gateway === 'simpl' && clock.now() - at < billingPeriod);
    return billed.reduce((credit, { charged }) => credit - charged, creditLimit);
  }

  return {
    creditOf,
    sessionOf: (order: PaymentOrder) => sessions[order.id],

    /** Starts a session. A linked shopper with enough credit gets the charge token at once. */
    offer(order: PaymentOrder, customer: Customer, approval: string) {
      for (const id of Object.keys(sessions)) if (!payments.find(id)) delete sessions[id];
      const credit = creditOf(customer.id);
      let errorCode: 'insufficient_credit' | 'linking_required' | null = null;
      if (credit < order.amount) errorCode = 'insufficient_credit';
      else if (!linked.includes(customer.id)) errorCode = 'linking_required';
      const token = errorCode ? null : randomId('simpl');
      sessions[order.id] = { approval, phone: customer.phone, token, isPayIn3Declined: false };
      return { credit, errorCode, token };
    },

    /** The shopper's decision on the linking page. It takes no money. */
    link(order: PaymentOrder, isApproved: boolean) {
      const session = sessions[order.id];
      if (!session || order.settlement) return;
      session.token = isApproved ? (session.token ?? randomId('simpl')) : null;
      if (isApproved && !linked.includes(order.customerId)) linked.push(order.customerId);
    },

    /** The token is of use only together with its owner's login. */
    tokenFor(approval: string | undefined, phone: string, amount: number) {
      const found = Object.entries(sessions).findLast(
        ([id, session]) =>
          session?.approval === approval && session?.phone === phone && payments.find(id)?.amount === amount,
      );
      const closedBecause = found && payments.find(found[0])?.closedBecause;
      return { token: (!closedBecause && found?.[1]?.token) || null, closedBecause };
    },

    /** Why this token cannot pay the order; undefined if it can. */
    objectionTo(order: PaymentOrder, token: string | undefined) {
      if (!token || sessions[order.id]?.token !== token) return 'Simpl has not approved this payment.';
      if (creditOf(order.customerId) < order.amount) return 'Your Simpl credit does not cover this order.';
    },

    /** The shopper's decision on the pay-in-3 page. */
    payIn3(order: PaymentOrder, isApproved: boolean) {
      const session = sessions[order.id];
      if (!session || session.isPayIn3Declined) return;
      if (isApproved) payments.settle(order, 'simpl-pay-in-3');
      else session.isPayIn3Declined = true;
    },
  };
}

export type PayLater = ReturnType<typeof createPayLater>;
