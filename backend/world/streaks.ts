import { day } from '#/core/utils/timeUnits';
import type { Clock } from './clock';
import type { Customer } from './customers';
import { endOfDay } from './dates';
import type { Shop } from './goods';
import type { Order } from './orders';
import type { Saved } from './storage';

/** The welcome gift's key in `giftsTaken`. A streak gift's key is its order's position in the streak. */
const welcome = 0;
const daysForNextOrder = 60;

/** Order streaks and the free gifts that they unlock. */
export function createStreaks(clock: Clock, { gifts }: Shop, saved: Saved) {
  const giftOrders = saved<{ customerId: number; orderId: number; step: number }[]>('giftOrders', []);
  const countedPurchases = saved<string[]>('streakPurchases', []);

  /** A streak that has run out starts again, and so do its gifts. */
  function current({ club }: Customer) {
    const { streak = 0, giftsTaken = [], streakUntil = Number.POSITIVE_INFINITY } = club;
    if (clock.now() <= streakUntil) return { streak, giftsTaken };
    return { streak: 0, giftsTaken: giftsTaken.filter((step) => step === welcome) };
  }

  function extend(customer: Customer) {
    Object.assign(customer.club, current(customer), {
      streakUntil: endOfDay(clock.now() + daysForNextOrder * day),
    });
  }

  /** The welcome gift first. A streak gift is on offer with the order that reaches its step, and until the next one is. */
  function giftOffer(customer: Customer) {
    const { isMember, since } = customer.club;
    const { streak, giftsTaken } = current(customer);
    if (!isMember) return undefined;
    if (since && !giftsTaken.includes(welcome))
      return { step: welcome, isWelcome: true, productIds: gifts.gift_ids };
    const step = gifts.streak_pattern.findLast((each) => each <= streak + 1);
    if (!step || giftsTaken.includes(step)) return undefined;
    return { step, isWelcome: false, productIds: gifts.streak_gift_ids };
  }

  return {
    current,
    giftOffer,
    /** Restarts the streak's expiry period. */
    extend,

    /** Records whether a purchase counts towards the streak. Safe to repeat. */
    count(customer: Customer, purchaseId: string, counts: boolean) {
      const position = countedPurchases.indexOf(purchaseId);
      if (counts === position >= 0) return;
      if (counts) {
        countedPurchases.push(purchaseId);
        extend(customer);
      } else countedPurchases.splice(position, 1);
      customer.club.streak = Math.max(0, current(customer).streak + (counts ? 1 : -1));
    },

    /** Call it with the order that carries the gift on offer. */
    takeGift(customer: Customer, order: Pick<Order, 'id'>) {
      const offer = giftOffer(customer);
      if (!offer) return;
      extend(customer);
      customer.club.giftsTaken = [...current(customer).giftsTaken, offer.step];
      giftOrders.push({ customerId: customer.id, orderId: order.id, step: offer.step });
    },

    /** Offers the gift of a cancelled order again. */
    releaseGift(customer: Customer, order: Order) {
      const position = giftOrders.findIndex(({ orderId }) => orderId === order.id);
      if (position < 0) return;
      const [{ step }] = giftOrders.splice(position, 1);
      customer.club.giftsTaken = current(customer).giftsTaken.filter((taken) => taken !== step);
    },

    /** The orders that carried a streak gift, newest first. */
    giftOrdersOf: ({ id }: Customer) =>
      giftOrders.filter(({ customerId, step }) => customerId === id && step !== welcome).reverse(),
  };
}

export type Streaks = ReturnType<typeof createStreaks>;
