import { randomBytes } from 'node:crypto';
import { ownValue } from '#/core/utils/ownValue';
import { day, hour } from '#/core/utils/timeUnits';
import type { CardToken, PaymentGateway } from '#/features/checkout/types';
import type { Instrument } from '#/platform/testPayment';
import type { Clock } from './clock';
import type { Customer } from './customers';
import { Refusal } from './refusal';
import type { Saved } from './storage';

/** How a payment order was settled. `charged` is the paise taken: 0 for cash on delivery, wallet and coins. */
export type Settlement = {
  gateway: PaymentGateway;
  /** The shopper's name for what was charged: "UPI", "Card ending 1111". Absent when nothing was. */
  method?: string;
  charged: number;
  at: number;
};

/** An amount to collect for one purchase. Whoever knows its id may pay it, so the id cannot be guessed. */
export type PaymentOrder<Details = unknown> = {
  id: string;
  customerId: number;
  /** Names the fulfilment that a payment runs. */
  purpose: string;
  details: Details;
  /** Paise. */
  amount: number;
  createdAt: number;
  settlement?: Settlement;
  /** Why it can never be paid any more. */
  closedBecause?: string;
};

/** Delivers what was bought. To decline the payment, it throws a `Refusal` before it changes anything. */
type Fulfil<Details> = (order: PaymentOrder<Details>, settlement: Settlement) => void;

type SavedInstruments = { cards: CardToken[]; vpas: string[] };

const methodNames: Partial<Record<Instrument['method'] | PaymentGateway, string>> = {
  upi: 'UPI',
  netbanking: 'Net Banking',
  paylater: 'LazyPay',
  emi: 'Snapmint',
  simpl: 'Simpl',
  'simpl-pay-in-3': 'Simpl',
};

const payableFor = hour;
const unpaidKeptFor = day;

export const randomId = (prefix: string) => `${prefix}_${randomBytes(12).toString('hex')}`;

/** The gateway's books: payment orders, and the cards and UPI addresses that shoppers saved. */
export function createPayments(clock: Clock, saved: Saved) {
  const orders = saved<Record<string, PaymentOrder>>('paymentOrders', {});
  const instruments = saved<Record<number, SavedInstruments>>('paymentInstruments', {});
  const fulfilments = new Map<string, Fulfil<never>>();

  function instrumentsOf(customerId: number) {
    instruments[customerId] ??= { cards: [], vpas: [] };
    return instruments[customerId];
  }

  function saveCard(customerId: number, { network, last4 }: CardToken['card']) {
    const { cards } = instrumentsOf(customerId);
    if (cards.some(({ card }) => card.network === network && card.last4 === last4)) return;
    cards.push({ id: randomId('token'), card: { network, last4 } });
  }

  function methodOf(customerId: number, instrument: Instrument) {
    if (instrument.method === 'card') return `Card ending ${instrument.last4}`;
    if (instrument.method !== 'saved_card') return methodNames[instrument.method];
    const stored = instrumentsOf(customerId).cards.find(({ id }) => id === instrument.token);
    if (!stored) throw new Refusal('This card is no longer saved. Please choose another way to pay.');
    return `Card ending ${stored.card.last4}`;
  }

  function find(id: string): PaymentOrder | undefined {
    const order = ownValue(orders, id);
    if (order && !order.settlement && clock.now() - order.createdAt > payableFor) {
      order.closedBecause ??= 'This payment has expired. Please start again.';
    }
    return order;
  }

  /**
   * Fulfils the order and records its payment in one synchronous step, so neither exists without the other. Does
   * nothing for a settled order. A refused fulfilment closes the order: a "failed" that the app was told stays true.
   */
  function settle(order: PaymentOrder, gateway: PaymentGateway, method = methodNames[gateway]) {
    if (order.settlement || order.closedBecause) return;
    const fulfil = fulfilments.get(order.purpose);
    if (!fulfil) throw new Error(`No fulfilment for "${order.purpose}"`);
    const settlement = { gateway, method, charged: gateway === 'cod' ? 0 : order.amount, at: clock.now() };
    try {
      fulfil(order as PaymentOrder<never>, settlement);
      order.settlement = settlement;
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      order.closedBecause = error.message;
    }
  }

  return {
    find,
    settle,
    instrumentsOf,
    saveCard,

    /** Registers a kind of purchase, such as a bag or a gift card. */
    purpose<Details>(purpose: string, fulfil: Fulfil<Details>) {
      fulfilments.set(purpose, fulfil);
      return {
        open(customer: Customer, amount: number, details: Details) {
          const createdAt = clock.now();
          for (const old of Object.values(orders)) {
            if (!old.settlement && createdAt - old.createdAt > unpaidKeptFor) delete orders[old.id];
          }
          const order = {
            id: randomId('order'),
            customerId: customer.id,
            purpose,
            details,
            amount,
            createdAt,
          };
          orders[order.id] = order;
          return order as PaymentOrder<Details>;
        },
        /** The shopper's orders of this kind that can still be paid. */
        openOf: (customerId: number) =>
          Object.values(orders).filter(
            (order) =>
              order.customerId === customerId &&
              order.purpose === purpose &&
              !order.settlement &&
              !order.closedBecause,
          ) as PaymentOrder<Details>[],
        /** Another shopper's order is refused like one that does not exist. */
        ownedBy(customer: Customer, id: string) {
          const order = find(id);
          if (order?.customerId !== customer.id || order.purpose !== purpose) {
            throw new Refusal('We do not know this order', 404);
          }
          return order as PaymentOrder<Details>;
        },
      };
    },

    /** An approval on the gateway's or the EMI kit's sheet. `amount` is what the shopper saw there. */
    approve(order: PaymentOrder, amount: number, instrument: Instrument) {
      if (order.settlement) return;
      if (amount !== order.amount || !amount) {
        throw new Refusal('The amount of this order has changed. Please check your bag.');
      }
      const method = methodOf(order.customerId, instrument);
      settle(order, instrument.method === 'emi' ? 'snapmint' : 'razorpay', method);
      if (order.settlement && instrument.method === 'card' && instrument.save) {
        saveCard(order.customerId, instrument);
      }
    },

    /** For a deleted account. */
    forget(customerId: number) {
      delete instruments[customerId];
    },

    saveVpa(customerId: number, vpa: string) {
      const { vpas } = instrumentsOf(customerId);
      if (!vpas.includes(vpa)) vpas.push(vpa);
    },

    /** The payments that took money from this shopper, oldest first. */
    chargesOf: (customerId: number) =>
      Object.values(orders).flatMap(({ customerId: owner, settlement }) =>
        owner === customerId && settlement?.charged ? [settlement] : [],
      ),
  };
}

export type Payments = ReturnType<typeof createPayments>;
