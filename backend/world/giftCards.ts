import { randomInt, scryptSync } from 'node:crypto';
import { day, hour } from '#/core/utils/timeUnits';
import type { GiftCardDesign } from '#/features/giftCards/types';
import type { Clock } from './clock';
import type { Customer, createCustomers } from './customers';
import { endOfDay } from './dates';
import { inRupees } from './money';
import type { PaymentOrder, Payments, Settlement } from './payments';
import { Refusal } from './refusal';
import type { Saved } from './storage';
import type { Wallets } from './wallets';

/** What the buyer chose, besides the amount. */
type Gift = {
  style: GiftCardDesign;
  recipient: { name: string; email: string; phone: string };
  message: string;
};

export type GiftCard = Gift & {
  id: number;
  paymentOrderId: string;
  buyerId: number;
  number: string;
  pinHash: string;
  /** Paise. */
  amount: number;
  createdAt: number;
  /** The card is valid until the end of this day. */
  expiresAt: number;
  redeemedBy?: number;
};

type WrongTry = { customerId: number; number: string; at: number };

type Parts = {
  clock: Clock;
  saved: Saved;
  customers: ReturnType<typeof createCustomers>;
  wallets: Wallets;
  payments: Payments;
  send: (to: string, text: string, secret: string) => void;
};

const [leastAmount, mostAmount] = [499_00, 25_000_00];
const triesPerCardAndDay = 5;
const triesPerShopperAndHour = 10;

const digits = (count: number) => Array.from({ length: count }, () => randomInt(10)).join('');
const hashPin = (pin: string, number: string) => scryptSync(pin, number, 16).toString('hex');

function oneYearAfter(time: number) {
  const date = new Date(time);
  return date.setUTCFullYear(date.getUTCFullYear() + 1);
}

/** Gift cards from payment to wallet. A PIN leaves the shop once, in the messages to the recipient. */
export function createGiftCards({ clock, saved, customers, wallets, payments, send }: Parts) {
  const cards = saved<GiftCard[]>('giftCards', []);
  const tries = saved('giftCardTries', { wrong: [] as WrongTry[] });
  const byNumber = (number: string) => cards.find((card) => card.number === number);

  function newNumber(): string {
    const number = `6${digits(15)}`;
    return byNumber(number) ? newNumber() : number;
  }

  function issue({ id, customerId, amount, details }: PaymentOrder<Gift>, { at }: Settlement) {
    const buyer = customers.byId(customerId);
    if (!buyer) throw new Refusal('This account no longer exists.');
    const [number, pin] = [newNumber(), digits(4)];
    cards.push({
      ...details,
      id: cards.length + 1,
      paymentOrderId: id,
      buyerId: customerId,
      number,
      pinHash: hashPin(pin, number),
      amount,
      createdAt: at,
      expiresAt: oneYearAfter(at),
    });

    const { recipient, message } = details;
    const gift = `${buyer.name || 'A friend'} has sent you a Quelto gift card worth ${inRupees(amount)}.`;
    const secret = `${number}, PIN: ${pin}`;
    const text = `${gift} Card number: ${secret}. Redeem it in the app within a year.`;
    send(recipient.phone, text, secret);
    send(recipient.email, `Hey ${recipient.name}, ${text}${message && ` “${message}”`}`, secret);
  }

  const purchases = payments.purpose<Gift>('giftCard', issue);

  /** Unknown numbers count and are refused like wrong PINs, so that no response tells which numbers exist. */
  function unlock(customerId: number, number: string, pin: string) {
    const now = clock.now();
    tries.wrong = tries.wrong.filter(({ at }) => at > now - day);
    const byShopper = tries.wrong.filter((each) => each.customerId === customerId && each.at > now - hour);
    if (byShopper.length >= triesPerShopperAndHour) {
      throw new Refusal('Too many wrong tries. Please try again in an hour.', 429);
    }
    if (tries.wrong.filter((each) => each.number === number).length >= triesPerCardAndDay) {
      throw new Refusal('Too many wrong tries for this card. Please try again tomorrow.', 429);
    }
    const [card, pinHash] = [byNumber(number), hashPin(pin, number)];
    if (card?.pinHash === pinHash) return card;
    tries.wrong.push({ customerId, number, at: now });
    throw new Refusal('The gift card number or PIN is not right.');
  }

  return {
    /** Opens the payment whose approval issues the card. `amount` is in paise. */
    initiate(buyer: Customer, amount: number, gift: Gift) {
      if (amount < leastAmount || amount > mostAmount)
        throw new Refusal('Amount must be between 499 and 25000');
      return purchases.open(buyer, amount, gift);
    },

    /** Changes nothing. Without `card` and without `failure`, the payment is not decided yet. */
    confirm(buyer: Customer, paymentOrderId: string) {
      const payment = purchases.ownedBy(buyer, paymentOrderId);
      return {
        card: cards.find((card) => card.paymentOrderId === payment.id),
        failure: payment.closedBecause,
      };
    },

    /** Newest first. */
    boughtBy: ({ id }: Customer) => cards.filter(({ buyerId }) => buyerId === id).reverse(),

    /** Moves the card's whole value into the shopper's wallet, and returns it in paise. */
    redeem(customer: Customer, number: string, pin: string) {
      const card = unlock(customer.id, number, pin);
      if (card.redeemedBy === customer.id) {
        throw new Refusal('You have already redeemed this gift card into your wallet.', 409);
      }
      if (card.redeemedBy) throw new Refusal('This gift card has already been redeemed.', 409);
      if (endOfDay(card.expiresAt) < clock.now()) throw new Refusal('This gift card has expired.', 409);
      wallets.credit(customer, card.amount, `Gift card ending in ${number.slice(-4)}`, 'giftCard');
      card.redeemedBy = customer.id;
      return card.amount;
    },
  };
}
