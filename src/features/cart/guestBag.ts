import { changeLocalStorageItem, readLocalStorageItem } from '#/core/storage';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { refusalMessage } from '#/net';
import { readLines, sortCartList } from './lines';
import type { CartAdd, CartLine } from './types';

const { cart, cartItems } = keysOfAsyncStorage;

export type GuestLine = CartLine & {
  /** Set before the line is sent to a shopper's bag: the quantity that bag holds once it has taken the line. */
  expectedTotal?: number;
};

/** A guest asked for more than is in stock. The message is meant for the shopper. */
class StockRefusal extends Error {}

/** Why the services, or the guest bag, refused a change; undefined after any other failure. */
export const bagRefusalMessage = (error: unknown) =>
  error instanceof StockRefusal ? error.message : refusalMessage(error);

const linesOf = (stored: unknown): GuestLine[] =>
  readLines((stored as { cartItems?: GuestLine[] } | undefined)?.[cartItems]);

async function changeLines(change: (lines: GuestLine[]) => GuestLine[]) {
  const bag = await changeLocalStorageItem(cart, (stored) => {
    const lines = change(linesOf(stored));
    // Without a record, a full storage brings back no lines that have moved to an account.
    return lines.length ? { [cartItems]: lines } : null;
  });
  return linesOf(bag);
}

// All of these reject when the storage cannot be read.

/** A guest's bag, newest line first. */
export const getCartItems = async () => sortCartList(linesOf(await readLocalStorageItem(cart)));

/** Adds one unit to the guest's bag or, with `isSet`, sets the line's quantity. Rejects above `stock`. */
export async function addItemsToCart(
  { product_id, product_variant_id, size, quantity }: CartAdd['params'],
  isSet = false,
  stock = Number.POSITIVE_INFINITY,
): Promise<CartLine> {
  const [changed] = await changeLines((lines) => {
    const variantId = Number(product_variant_id);
    const before = lines.find((line) => line.product_variant_id === variantId);
    const line: CartLine = {
      product_id: Number(product_id),
      product_variant_id: variantId,
      size,
      created_at: before?.created_at ?? new Date().toISOString(),
      quantity: before ? (isSet ? quantity : before.quantity + 1) : 1,
    };
    if (line.quantity > stock) {
      throw new StockRefusal(stock ? `Only ${stock} left in this size` : 'This size is sold out');
    }
    return [line, ...lines.filter((each) => each !== before)];
  });
  return changed;
}

/** Changes local storage only; `deleteCartItem` without a token also updates the store. */
export const deleteItemsFromCart = (variantId: number | string) =>
  changeLines((lines) => lines.filter((line) => line.product_variant_id !== Number(variantId)));

export const setExpectedTotal = (variantId: number, expectedTotal: number | undefined) =>
  changeLines((lines) =>
    lines.map((line) => (line.product_variant_id === variantId ? { ...line, expectedTotal } : line)),
  );
