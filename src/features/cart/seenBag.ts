import type { UnknownAction } from '@reduxjs/toolkit';
import type { RootState, TaskTools } from '#/core/store';
import { roundOff } from '#/core/utils/prices';
import { selectCartTotals } from './prices';

/** Units by variant id, and two amounts. */
type Offer = Record<string, number>;

/** What a shopper decides on in the bag. The delivery fee is not part of it: it is chosen later. */
function offerOf(state: RootState): Offer {
  const { payable, couponTotal, grandTotal, shippingFee, shippingWalletDiscount } = selectCartTotals(state);
  return {
    ...state.cart.unitsByVariant,
    price: roundOff(payable - couponTotal),
    leftToPay: roundOff(grandTotal - shippingFee + shippingWalletDiscount),
  };
}

const seenOffers = new WeakMap<TaskTools['getState'], Offer>();
const seenOffer = ({ getState }: Pick<TaskTools, 'getState'>) => seenOffers.get(getState) ?? {};

/** For a press that leads on from the bag: it stands for what the bag shows at that moment. */
export const rememberBag = ({ getState }: Pick<TaskTools, 'getState'>) =>
  void seenOffers.set(getState, offerOf(getState()));

/** Whether there is more of anything in the bag, or more to pay, than the shopper has seen there. */
export function hasBagGrown(store: Pick<TaskTools, 'getState'>) {
  const seen = seenOffer(store);
  return Object.entries(offerOf(store.getState())).some(([name, amount]) => amount > (seen[name] ?? 0));
}

/** Stores a change that the shopper has made. What it adds counts as seen, unlike what else has come meanwhile. */
export function storeOwnChange(store: TaskTools, change: UnknownAction) {
  const seen = { ...seenOffer(store) };
  const before = offerOf(store.getState());
  store.dispatch(change);
  const after = offerOf(store.getState());
  for (const name of Object.keys({ ...before, ...after })) {
    seen[name] = roundOff((seen[name] ?? 0) + (after[name] ?? 0) - (before[name] ?? 0));
  }
  seenOffers.set(store.getState, seen);
}
