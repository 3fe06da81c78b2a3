import type { UnknownAction } from '@reduxjs/toolkit';
import type { RootState, TaskTools } from '#/core/store';
import { roundOff } from '#/core/utils/prices';
import { couponSlice } from '#/features/coupons/couponSlice';
import { cartSlice, setAreCoinsApplied } from './cartSlice';
import { selectCartTotals } from './prices';

/** Units by variant id, two amounts, and 1 unless coins are applied. */
type Offer = Record<string, number>;
type Store = Pick<TaskTools, 'getState'>;

/** What a shopper decides on in the bag. The delivery fee is not part of it: it is chosen later. */
export function selectOffer(state: RootState): Offer {
  const { payable, couponTotal, grandTotal, shippingFee, shippingWalletDiscount } = selectCartTotals(state);
  const units = state.cart.cartProductList.map((line) => [line.product_variant_id, line.quantity]);
  return {
    ...Object.fromEntries(units),
    price: roundOff(payable - couponTotal),
    leftToPay: roundOff(grandTotal - shippingFee + shippingWalletDiscount),
    withoutCoins: Number(!state.cart.areCoinsApplied),
  };
}

const seenOffers = new WeakMap<TaskTools['getState'], Offer>();
const emptyBag: Offer = { withoutCoins: 1 };
const seenIn = ({ getState }: Store) => seenOffers.get(getState) ?? emptyBag;

/** For the bag screen, and for a message in its place: what it shows now has been seen. */
export const rememberBag = ({ getState }: Store) => void seenOffers.set(getState, selectOffer(getState()));

/** Whether other hands have put more into the bag, or made it dearer, than the bag screen has shown. */
export function hasBagGrown(store: Store) {
  const seen = seenIn(store);
  return Object.entries(selectOffer(store.getState())).some(([name, amount]) => amount > (seen[name] ?? 0));
}

/** Whether wallet and coins pay for everything, the delivery fee aside, and the bag screen has not shown it. */
export const isCoverUnseen = (store: Store) =>
  selectOffer(store.getState()).leftToPay === 0 && seenIn(store).leftToPay !== 0;

/**
 * For a change that the shopper makes, before it is stored: what it alone does to the bag counts as seen. Coins that it
 * releases do not, unless that is the change.
 */
export function expectInBag(store: Store, change: UnknownAction) {
  const state = store.getState();
  const cart = cartSlice.reducer(state.cart, change);
  const coupon = couponSlice.reducer(state.coupon, change);
  const before = selectOffer(state);
  const { areCoinsApplied } = setAreCoinsApplied.match(change) ? cart : state.cart;
  const after = selectOffer({ ...state, cart: { ...cart, areCoinsApplied }, coupon });
  const seen = { ...seenIn(store) };
  for (const name of Object.keys({ ...before, ...after })) {
    seen[name] = roundOff((seen[name] ?? 0) + (after[name] ?? 0) - (before[name] ?? 0));
  }
  seenOffers.set(store.getState, seen);
}

/** Stores a change that the shopper makes on the bag screen. */
export function changeInSight(store: TaskTools, change: UnknownAction) {
  expectInBag(store, change);
  store.dispatch(change);
}
