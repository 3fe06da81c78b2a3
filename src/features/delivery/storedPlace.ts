import { changeLocalStorageItem, getLocalStorage, getLocalStorageItem } from '#/core/storage';
import { setCurrentAddressInLocalStorage } from '#/core/utils/places';
import { keysOfAsyncStorage as keys } from '#/core/vocabulary';
import type { AddressId } from '#/features/address/types';
import { logFailure } from '#/net/log';
import { orDefault, withDefaults } from '#/net/shape';
import type { DeliveryArea } from './types';

/** The delivery fields of the stored `app` record. */
export type StoredPlace = {
  pinCode?: string;
  area?: DeliveryArea | null;
  preference?: string;
  preferred_address_id?: AddressId;
};

/**
 * The place that is kept for the next start. Versions up to 3.49.85 stored a preference before its check succeeded. Such
 * a one counts as none: it has no pincode, or names a typed or found place beside a saved address, which has a name.
 */
export async function readStoredPlace(): Promise<StoredPlace> {
  const [stored = {}, name] = await Promise.all([
    getLocalStorageItem<StoredPlace>(keys.app),
    getLocalStorage(keys.address, 'name'),
  ]);
  const { area, preferred_address_id } = stored;
  const pinCode = orDefault(stored.pinCode, '') || undefined;
  const preference = orDefault(stored.preference, '') || undefined;
  const isWhole = !!pinCode && (preference === keys.default || !name);
  return {
    pinCode,
    area:
      typeof area?.area === 'string' ? withDefaults(area, { city: '', state: '', pincode: '' }) : undefined,
    preference: isWhole ? preference : undefined,
    preferred_address_id,
  };
}

/** Removes the current address and whatever was taken from a saved one. A typed pincode or the device's position stays. */
export function forgetSavedAddressPlace() {
  const keepsPlace = readStoredPlace().then(({ preference }) => !!preference && preference !== keys.default);
  const noPlace = { preference: undefined, pinCode: undefined, area: undefined };
  Promise.all([
    changeLocalStorageItem(keys.app, async (stored) => ({
      ...(stored as object),
      preferred_address_id: undefined,
      ...(!(await keepsPlace) && noPlace),
    })),
    changeLocalStorageItem(keys.location, async (stored) => ((await keepsPlace) ? stored : null)),
    setCurrentAddressInLocalStorage(null),
  ]).catch((error) => logFailure('stored place', error));
}
