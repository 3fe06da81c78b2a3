import { getLocalStorageItem, setLocalStorage } from '#/core/storage';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import type { CartAdd } from './cartSlice';
import type { CartLine } from './types';

const { cart, cartItems } = keysOfAsyncStorage;

/** The bag of a shopper who has not signed in, kept on the phone; the newest line first. */
export async function getCartItems(): Promise<CartLine[]> {
  const record = await getLocalStorageItem<{ cartItems?: CartLine[] }>(cart);
  return [...(record?.[cartItems] ?? [])].sort((a, b) => Date.parse(b.created_at) - Date.parse(a.created_at));
}

/** One change at a time: each reads the whole bag and writes it back. */
let last: Promise<unknown> = Promise.resolve();

/** Puts a size into the guest's bag, on top of what is there or, with `isSet`, as the number that there is to be. */
export function addItemsToCart(
  { product_id, product_variant_id, size, quantity }: CartAdd['params'],
  isSet = false,
): Promise<CartLine> {
  const change = last.then(async () => {
    const lines = await getCartItems();
    const variantId = Number(product_variant_id);
    const before = lines.find((line) => line.product_variant_id === variantId);
    const line: CartLine = {
      product_id: Number(product_id),
      product_variant_id: variantId,
      size,
      created_at: before?.created_at ?? new Date().toISOString(),
      quantity: before ? (isSet ? quantity : before.quantity + 1) : 1,
    };
    await setLocalStorage(cart, cartItems, [line, ...lines.filter((each) => each !== before)]);
    return line;
  });
  last = change.catch(() => {});
  return change;
}
