import { getLocalStorage, setLocalStorage } from '#/core/storage';
import { backgroundTask, on, type RootState, type Worker, type WorkerTools } from '#/core/store';
import { keysOfAsyncStorage as keys } from '#/core/vocabulary';
import { isRefusal, logFailure, statusOf } from '#/net';
import { cartAPIs, putIntoBag, removeFromBag } from './cartApi';
import * as cart from './cartSlice';
import {
  addItemsToCart,
  deleteItemsFromCart,
  type GuestLine,
  getCartItems,
  setExpectedTotal,
} from './guestBag';
import { constructCartFromPDPData, hasPrice, readProduct } from './lines';
import { changeInSight, expectInBag } from './seenBag';
import { reachOf, stockOfLine } from './stock';
import type { CartAdd, CartDelete, CartLine, CartQuery, GuestBagMove } from './types';

/** Completes the lines that have no price, with one request for all of them. */
async function withProducts(lines: CartLine[]): Promise<CartLine[]> {
  const ids = lines.filter((line) => !hasPrice(line)).map((line) => line.product_id);
  const records = await cartAPIs.fetchCartProducts(ids);
  return lines.map((line) => {
    if (hasPrice(line)) return line;
    const record = records.find((each) => each.shopify_product_id === line.product_id);
    return record ? { ...line, ...readProduct(record) } : { ...line, isGone: true };
  });
}

async function fetchCartItemSaga({ jwtToken, productDetails, refetch }: CartQuery, tools: WorkerTools) {
  const lines = jwtToken
    ? (await cartAPIs.fetchCart(jwtToken, !!(productDetails || refetch))).items
    : await getCartItems();
  const items = refetch ? await withProducts(lines) : lines;
  const giftVariant = await getLocalStorage(keys.streaks, keys.freeGiftVariant);
  tools.dispatch(cart.setFreeGiftVariant(Number(giftVariant) || null));
  return cart.fetchCartItemSuccess({ refetch, data: { items }, ...reachOf(tools.getState()) });
}

/** A write that got no verdict may have happened, so the bag is fetched again after it. */
const orRefetch = <Result>(write: Promise<Result>, jwtToken: string, { dispatch, getState }: WorkerTools) =>
  write.catch((error) => {
    if (!isRefusal(error)) dispatch(cart.fetchCartItem({ jwtToken, refetch: getState().cart.isBagLoaded }));
    throw error;
  });

/** Never rejects: the add holds without the record, which the bag screen then fetches. */
async function productOf(productId: number, { getState }: WorkerTools) {
  const known = constructCartFromPDPData(getState(), productId);
  if (hasPrice(known)) return known;
  const records = await cartAPIs.fetchCartProducts([productId]).catch((error) => {
    logFailure('product of a bag line', error);
  });
  return readProduct(records?.[0] ?? {});
}

async function addLine(request: CartAdd, tools: WorkerTools): Promise<CartLine> {
  const { jwtToken, params, method } = request;
  const productId = Number(params.product_id);
  if (jwtToken) {
    const line = await orRefetch(putIntoBag(request), jwtToken, tools);
    return hasPrice(line) ? line : { ...line, ...(await productOf(productId, tools)) };
  }
  const product = await productOf(productId, tools);
  const stock = stockOfLine({ ...product, size: params.size }, reachOf(tools.getState()));
  return { ...(await addItemsToCart(params, method === 'PUT', stock)), ...product };
}

/** The streak-gift product that was added last is the gift. */
function rememberStreakGift(line: CartLine, tools: WorkerTools) {
  const { gift_eligibility, welcome_gift_flag, streak_gift_ids } = tools.getState().cart.xEligibility;
  if (!tools.isCurrent() || !gift_eligibility || welcome_gift_flag) return;
  if (!streak_gift_ids.includes(line.product_id)) return;
  setLocalStorage(keys.streaks, keys.freeGiftVariant, line.product_variant_id);
  changeInSight(tools, cart.setFreeGiftVariant(line.product_variant_id));
}

/** The line with the units that the shopper has asked for, at the price that the bag shows. */
function expectedLine({ method, params }: CartAdd, line: CartLine, { cart: bag }: RootState): CartLine {
  const shown = bag.cartProductList.find((each) => each.product_variant_id === line.product_variant_id);
  const before = method === 'PUT' ? 0 : (bag.unitsByVariant[line.product_variant_id] ?? 0);
  return { ...line, ...shown, quantity: before + params.quantity };
}

const addCartItemSaga: Worker<CartAdd> = async (request, tools) => {
  const data = await addLine(request, tools);
  if (request.method !== 'PUT') rememberStreakGift(data, tools);
  const state = tools.getState();
  const change = (line: CartLine) => cart.addCartItemSuccess({ data: line, ...reachOf(state) });
  expectInBag(tools, change(expectedLine(request, data, state)));
  return change(data);
};

const variantIdsOf = ({ params }: CartDelete) => params.map((line) => line.product_variant_id);

const deleteCartItemSaga: Worker<CartDelete> = async (request, tools) => {
  if (request.jwtToken) await orRefetch(removeFromBag(request), request.jwtToken, tools);
  else await Promise.all(variantIdsOf(request).map(deleteItemsFromCart));
  const change = cart.deleteCartItemSuccess(variantIdsOf(request));
  expectInBag(tools, change);
  return change;
};

const unitsIn = (lines: CartLine[], { product_variant_id }: CartLine) =>
  lines.find((line) => line.product_variant_id === product_variant_id)?.quantity ?? 0;

/** Records the expected total first, so that a line whose response was lost is recognised and not added twice. */
async function moveGuestLine(line: GuestLine, heldUnits: number, jwtToken: string) {
  const { product_id, product_variant_id, quantity, size } = line;
  await setExpectedTotal(product_variant_id, heldUnits + quantity);
  await putIntoBag({ params: { product_id, product_variant_id, quantity, size, type: 'cart' }, jwtToken });
  await deleteItemsFromCart(product_variant_id);
}

/** The statuses that refuse the line itself. Others, such as 401 and 429, say nothing about it. */
const refusedStatuses: unknown[] = [400, 404, 409, 410, 422];

const mergeGuestBagSaga: Worker<GuestBagMove> = async ({ jwtToken }, tools) => {
  const giftWrapId = tools.getState().cart.giftWrapData.data?.productId;
  let refused = 0;

  /** Deletes the guest lines that the shopper's bag has taken already, and returns the others. */
  async function settle(held: CartLine[]) {
    for (const line of await getCartItems()) {
      const units = unitsIn(held, line);
      const isTaken = units === line.expectedTotal || (line.product_id === giftWrapId && units > 0);
      if (isTaken) await deleteItemsFromCart(line.product_variant_id);
    }
    return getCartItems();
  }

  async function moveLines() {
    if (!(await getCartItems()).length) return;
    const { items } = await cartAPIs.fetchCart(jwtToken, false);
    // Oldest first, which keeps their order in the bag.
    for (const line of (await settle(items)).reverse()) {
      if (!tools.isCurrent()) return;
      await moveGuestLine(line, unitsIn(items, line), jwtToken).catch(async (error) => {
        logFailure('moving a guest line', error);
        if (!refusedStatuses.includes(statusOf(error))) return;
        // Sold out, for example. It must not turn up in the bag once it is in stock again.
        refused += 1;
        await deleteItemsFromCart(line.product_variant_id);
      });
    }
  }

  await moveLines().catch((error) => logFailure('moving the guest bag', error));
  const loaded = await fetchCartItemSaga({ jwtToken, refetch: true }, tools);
  const { items } = loaded.payload.data;
  // An empty bag would deny the goods that are still on the phone.
  if (items.length || !(await settle(items)).length) tools.dispatch(loaded);
  const missing = refused + (await settle(items)).length;
  if (missing) throw new Error(`${missing} guest lines were not moved`);
  return undefined;
};

/** A response that arrives during a payment may lack the ordered lines, which the thank-you page reads. */
const loadBag: Worker<CartQuery> = async (query, tools) => {
  const { jwtToken, refetch } = query;
  if (jwtToken && refetch && !tools.getState().cart.isBagLoaded) {
    // Without the guest lines that a failure at the sign-in has left on the phone, the bag could look empty.
    const left = await getCartItems().catch(() => []);
    if (left.length) return mergeGuestBagSaga({ jwtToken }, tools);
  }
  const loaded = await fetchCartItemSaga(query, tools);
  return tools.getState().newOrder.isPaying ? undefined : loaded;
};

const addFailure = ({ params }: CartAdd) => cart.addCartItemFailure(params.product_id);
const deleteFailure = (request: CartDelete) => cart.deleteCartItemFailure(variantIdsOf(request));
const fetchFailure = ({ refetch }: CartQuery) => cart.fetchCartItemFailure({ refetch });

/** Each change counts from the bag that the previous one left, and a fetch sees them all. */
const inBagQueue = { queue: 'bag' };

export const linesSaga = backgroundTask(
  on(cart.addCartItem, addCartItemSaga, addFailure, inBagQueue),
  on(cart.deleteCartItem, deleteCartItemSaga, deleteFailure, inBagQueue),
  on(cart.fetchCartItem, loadBag, fetchFailure, inBagQueue),
  on(cart.mergeGuestBag, mergeGuestBagSaga, cart.mergeGuestBagFailure, inBagQueue),
);
