import { getLocalStorageItem, setLocalStorageItem, setMultiItemToLocalStorage } from '#/core/storage';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import type { DeliveryArea, Position } from '#/features/delivery/types';

type StorePlace = { state?: string | null; city?: string | null };

const distinct = (names: (string | null | undefined)[]) =>
  [...new Set(names.flatMap((name) => name?.trim() || []))].sort();

export const getStates = (stores: readonly StorePlace[]) => distinct(stores.map(({ state }) => state));
export const getCities = (stores: readonly StorePlace[]) => distinct(stores.map(({ city }) => city));

/** Where the next order would go to; it outlives the run. */
export type CurrentAddress = {
  address1: string;
  address2: string;
  city: string;
  default: boolean;
  name: string;
  phone: string;
  zip: string;
  province: string;
};

/** A place that the shopper has given no address for. */
export const addressInArea = ({ area, city, pincode, state }: DeliveryArea): CurrentAddress => ({
  address1: area,
  address2: '',
  city,
  default: false,
  name: '',
  phone: '',
  zip: pincode || '',
  province: state || '',
});

export const setCurrentAddressInLocalStorage = (address: CurrentAddress | null) =>
  setLocalStorageItem(keysOfAsyncStorage.address, address);

/** Keeps the place of the delivery promise for the next start. Nobody waits for it. */
export function setDeliveryPromiseInLocalStorage(pinCode: string, area: DeliveryArea | null) {
  setMultiItemToLocalStorage(keysOfAsyncStorage.app, { pinCode, area });
}

type StoredPosition = { lat?: number | null; long?: number | null };

/** Keeps where the shopper is for the next start. */
export const keepPosition = ({ lat, lon }: Position) =>
  setLocalStorageItem(keysOfAsyncStorage.location, { lat, long: lon });

/** The position that was kept last; empty when there is none. */
export async function getLocation(): Promise<Partial<Position>> {
  const { lat, long } = (await getLocalStorageItem<StoredPosition>(keysOfAsyncStorage.location)) ?? {};
  return typeof lat === 'number' && typeof long === 'number' ? { lat, lon: long } : {};
}
