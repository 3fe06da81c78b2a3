import { shallowEqual } from 'react-redux';
import { facebookEventName, logFacebookEvent } from '#/core/analytics';
import { dispatchAndWait, type Outcome, type TaskTools } from '#/core/store';
import { doubleVibrationHaptic } from '#/core/utils/haptics';
import { addWishlistItem } from '#/features/wishlist/wishListSlice';
import { showAlert } from '#/platform/showAlert';
import { addCartItem, deleteCartItem, mergeGuestBag, setSelectedProduct } from './cartSlice';
import { logAddToBag, logMoveToWishlist } from './events';
import { bagRefusalMessage, getCartItems } from './guestBag';
import { refreshPurchase } from './refreshPurchase';
import type { CartLine, SelectedProduct } from './types';

// The changes that a shopper makes on the bag screen. Each resolves to whether it succeeded, and says so when not.

type Changes = { underWay: Set<Promise<boolean>>; failures: number };
const byStore = new WeakMap<TaskTools['getState'], Changes>();

function changesOf({ getState }: Pick<TaskTools, 'getState'>) {
  const changes = byStore.get(getState) ?? { underWay: new Set(), failures: 0 };
  byStore.set(getState, changes);
  return changes;
}

/** Runs a change of the bag, for which an order waits. Every change of the lines passes here. */
export function changeBag(store: TaskTools, change: () => Promise<boolean>) {
  const changes = changesOf(store);
  async function run() {
    let hasSucceeded = false;
    try {
      hasSucceeded = await change();
      return hasSucceeded;
    } finally {
      changes.underWay.delete(outcome);
      if (!hasSucceeded) changes.failures += 1;
    }
  }
  const outcome = run();
  changes.underWay.add(outcome);
  return outcome;
}

/**
 * For a press that leads to an order. The returned function resolves once no line is changing any more, to whether every
 * change since the press has succeeded.
 */
export function watchBag(store: Pick<TaskTools, 'getState'>) {
  const changes = changesOf(store);
  const { failures } = changes;
  return async () => {
    while (changes.underWay.size) await Promise.allSettled(changes.underWay);
    return changes.failures === failures;
  };
}

const tokenOf = ({ getState }: TaskTools) => getState().login.loginAccessToken;

/** A failure names its product, because the shopper can be elsewhere by now. */
export function succeeded(outcome: Outcome, failureTitle: string, product = '') {
  if (outcome.status === 'failure') {
    const reason = bagRefusalMessage(outcome.error) ?? 'Please check your connection and try again.';
    showAlert(failureTitle, product ? `${product}: ${reason}` : reason);
  }
  return outcome.status === 'success';
}

/** `succeeded` for the bag. A refusal names something that the bag does not show yet. */
function isBagChanged(store: TaskTools, outcome: Outcome, failureTitle: string, product?: string) {
  if (outcome.status === 'failure' && bagRefusalMessage(outcome.error)) refreshPurchase(store);
  return succeeded(outcome, failureTitle, product);
}

type Variant = { variant_id: number | string; size: string | null };

/** Adds one unit or, with `quantity`, sets the line to it. */
export function putLine(
  store: TaskTools,
  { productId, productTitle }: Pick<SelectedProduct, 'productId' | 'productTitle'>,
  variant: Variant,
  quantity?: number,
) {
  const { variant_id, size } = variant;
  doubleVibrationHaptic();
  const request = addCartItem({
    method: quantity ? 'PUT' : 'POST',
    params: {
      product_id: productId,
      product_variant_id: Number(variant_id),
      quantity: quantity ?? 1,
      size,
      type: 'cart',
    },
    jwtToken: tokenOf(store),
  });
  return changeBag(store, async () => {
    const outcome = await dispatchAndWait(store.dispatch, request);
    // The units in the bag can be the last ones. Without a refusal, the press may still succeed when it is repeated.
    const isRefused = outcome.status === 'failure' && !!bagRefusalMessage(outcome.error);
    const isHeld = isRefused && !!store.getState().cart.unitsByVariant[variant_id];
    const addTitle = isHeld ? 'Already in your bag' : 'Not in your bag yet';
    return isBagChanged(store, outcome, quantity ? 'Quantity not changed' : addTitle, productTitle);
  });
}

/** A size has one line, and only a line of one unit can be free: a size that is being bought gets the advice instead. */
export function canBeGift({ getState }: TaskTools, { variant_id }: Variant, advice: string) {
  const isBought = !!getState().cart.unitsByVariant[variant_id];
  if (isBought) showAlert('Already in your bag', advice);
  return !isBought;
}

export async function addToBag(
  store: TaskTools,
  product: SelectedProduct,
  variant: Variant,
  quantity?: number,
) {
  store.dispatch(setSelectedProduct(null));
  const isAdded = await putLine(store, product, variant, quantity);
  if (isAdded) logAddToBag(product, variant.size, store.getState().global.isPlusStore, quantity);
  return isAdded;
}

export function removeLine(store: TaskTools, { product_variant_id, quantity, title }: CartLine) {
  const request = deleteCartItem({
    params: [{ type: 'cart', product_variant_id, quantity }],
    jwtToken: tokenOf(store),
  });
  return changeBag(store, async () =>
    isBagChanged(store, await dispatchAndWait(store.dispatch, request), 'Not removed from your bag', title),
  );
}

export function deleteLine(store: TaskTools, line: CartLine) {
  logFacebookEvent(facebookEventName.Remove_From_Cart);
  return removeLine(store, line);
}

export function moveToWishlist(store: TaskTools, line: CartLine) {
  store.dispatch(setSelectedProduct(null));
  const request = addWishlistItem({ params: { product_id: line.product_id }, jwtToken: tokenOf(store) });
  return changeBag(store, async () => {
    const outcome = await dispatchAndWait(store.dispatch, request);
    if (!succeeded(outcome, 'Not moved to your wishlist', line.title)) return false;
    logMoveToWishlist(line);
    return deleteLine(store, line);
  });
}

/**
 * Sends the guest lines again that failed to move at the sign-in, which has told the shopper. Not during a payment: see
 * `isPaying`.
 */
export async function moveGuestLinesLeft(store: TaskTools) {
  const jwtToken = tokenOf(store);
  if (!jwtToken || !(await getCartItems()).length) return;
  const { cart, newOrder } = store.getState();
  if (tokenOf(store) !== jwtToken || cart.isBagHeld || newOrder.isPaying) return;
  await changeBag(store, async () => {
    const { unitsByVariant } = store.getState().cart;
    await dispatchAndWait(store.dispatch, mergeGuestBag({ jwtToken, isRepeat: true }));
    // Lines that have come end a press on "Pay", which was for the bag without them.
    return shallowEqual(store.getState().cart.unitsByVariant, unitsByVariant);
  });
}
