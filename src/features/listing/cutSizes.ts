import { getLocalStorageItem, setLocalStorageItem } from '#/core/storage';
import { keysOfAsyncStorage } from '#/core/vocabulary';

export const TOPWEAR_SIZES = ['XS', 'S', 'M', 'L', 'XL', 'XXL', '3XL', '4XL', '5XL', '6XL'];
export const BOTTOMWEAR_SIZES = ['28', '30', '32', '34', '36', '38', '40', '42', '44', '46', '48', '50'];

const { luckySizes } = keysOfAsyncStorage;

/** The sizes that the shopper has ever chosen, until they are cleared. */
export const getCutSize = () => getLocalStorageItem<string[]>(luckySizes, []);

export async function updateCutSize(sizes: readonly string[]) {
  const saved = await getCutSize();
  if (saved) await setLocalStorageItem(luckySizes, [...new Set([...saved, ...sizes])]);
}

export const clearCutSize = () => setLocalStorageItem(luckySizes, []);
