import type { Customer } from './customers';
import type { Shop } from './goods';

/** The welcome gift's place in `giftsTaken`; a streak gift's is the number of its order. */
const welcome = 0;

/** The free gift on offer: the welcome gift first, then one with each order that reaches a step of the streak. */
export function giftOffer({ club }: Customer, gifts: Shop['gifts']) {
  const { isMember, since, streak = 0, giftsTaken = [] } = club;
  if (!isMember) return undefined;
  if (since && !giftsTaken.includes(welcome))
    return { step: welcome, isWelcome: true, productIds: gifts.gift_ids };
  const step = streak + 1;
  if (!gifts.streak_pattern.includes(step) || giftsTaken.includes(step)) return undefined;
  return { step, isWelcome: false, productIds: gifts.streak_gift_ids };
}

/** Call it when an order with a free gift is placed. */
export function markGiftTaken(customer: Customer, gifts: Shop['gifts']) {
  const offer = giftOffer(customer, gifts);
  if (offer) customer.club.giftsTaken = [...(customer.club.giftsTaken ?? []), offer.step];
}
