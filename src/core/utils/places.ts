import { getLocalStorageItem, setLocalStorageItem, setMultiItemToLocalStorage } from '#/core/storage';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import type { DeliveryArea, Position } from '#/features/delivery/types';

type StorePlace = { state?: string | null; city?: string | null };

const distinct = (names: (string | null | undefined)[]) =>
  [...new Set(names.flatMap((name) => name?.trim() || []))].sort();

export const getStates = (stores: readonly StorePlace[]) => distinct(stores.map(({ state }) => state));
export const getCities = (stores: readonly StorePlace[]) => distinct(stores.map(({ city }) => city));

/** The delivery address for the next order; persisted across restarts. */
export type CurrentAddress = {
  address1: string;
  address2: string;
  city: string;
  default: boolean;
  name: string;
  phone: string;
  zip: string;
  province: string;
  /** The device told only its approximate position, which can be kilometres away from the door. */
  isApproximate?: boolean;
};

/** An address with only the area filled in. */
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

/** Persists the delivery pincode and area for the next start; not awaited. */
export function setDeliveryPromiseInLocalStorage(pinCode: string, area: DeliveryArea | null) {
  setMultiItemToLocalStorage(keysOfAsyncStorage.app, { pinCode, area });
}

type StoredPosition = { lat?: number | null; long?: number | null };

/** Persists the shopper's position for the next start. */
export const keepPosition = (position: Position | null) =>
  setLocalStorageItem(keysOfAsyncStorage.location, position && { lat: position.lat, long: position.lon });

/** The last stored position; an empty object if there is none. */
export async function getLocation(): Promise<Partial<Position>> {
  const { lat, long } = (await getLocalStorageItem<StoredPosition>(keysOfAsyncStorage.location)) ?? {};
  return typeof lat === 'number' && typeof long === 'number' ? { lat, lon: long } : {};
}
