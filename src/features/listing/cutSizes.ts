import { getLocalStorageItem, setLocalStorageItem } from '#/core/storage';
import { keysOfAsyncStorage, sizeArray } from '#/core/vocabulary';
import { stringsOf } from '#/net/shape';

export const TOPWEAR_SIZES = sizeArray;
export const BOTTOMWEAR_SIZES = ['28', '30', '32', '34', '36', '38', '40', '42', '44', '46', '48', '50'];

const { luckySizes } = keysOfAsyncStorage;

export const getCutSize = async () => stringsOf(await getLocalStorageItem(luckySizes));

export const updateCutSize = (sizes: readonly string[]) => setLocalStorageItem(luckySizes, sizes);

export const clearCutSize = () => setLocalStorageItem(luckySizes, []);
