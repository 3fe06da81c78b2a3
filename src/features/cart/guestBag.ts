import { changeLocalStorageItem, readLocalStorageItem } from '#/core/storage';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import type { CartAdd } from './cartSlice';
import type { CartLine } from './types';

const { cart, cartItems } = keysOfAsyncStorage;

function linesOf(stored: unknown): CartLine[] {
  const lines = (stored as { cartItems?: unknown } | undefined)?.[cartItems];
  return Array.isArray(lines) ? lines : [];
}

/** A guest's bag, newest line first. Rejects when the storage fails. */
export const getCartItems = async () =>
  linesOf(await readLocalStorageItem(cart)).sort(
    (a, b) => Date.parse(b.created_at) - Date.parse(a.created_at),
  );

/** Adds one unit to the guest's bag or, with `isSet`, sets the line's quantity. Rejects when the storage fails. */
export async function addItemsToCart(
  { product_id, product_variant_id, size, quantity }: CartAdd['params'],
  isSet = false,
): Promise<CartLine> {
  const record = await changeLocalStorageItem(cart, (stored) => {
    const lines = linesOf(stored);
    const variantId = Number(product_variant_id);
    const before = lines.find((line) => line.product_variant_id === variantId);
    const line: CartLine = {
      product_id: Number(product_id),
      product_variant_id: variantId,
      size,
      created_at: before?.created_at ?? new Date().toISOString(),
      quantity: before ? (isSet ? quantity : before.quantity + 1) : 1,
    };
    return { [cartItems]: [line, ...lines.filter((each) => each !== before)] };
  });
  return record[cartItems][0];
}
