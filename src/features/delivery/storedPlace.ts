import { setPinCode } from '#/core/globalSlice';
import { changeLocalStorageItem, getLocalStorage, getLocalStorageItem } from '#/core/storage';
import type { AppDispatch } from '#/core/store';
import { getLocation, setCurrentAddressInLocalStorage } from '#/core/utils/places';
import { keysOfAsyncStorage as keys } from '#/core/vocabulary';
import { logFailure } from '#/net/log';
import { orDefault, withDefaults } from '#/net/shape';
import { fetchEstimatedDeliveryDate } from './clickPostSlice';
import type { StoredPromise } from './useLocationService';

/** The delivery fields of the stored `app` record; one of the wrong kind counts as absent. */
export const shapeStoredPromise = ({ pinCode, preference, area }: StoredPromise): StoredPromise => ({
  pinCode: orDefault(pinCode, '') || undefined,
  preference: orDefault(preference, '') || undefined,
  area: typeof area?.area === 'string' ? withDefaults(area, { city: '', state: '', pincode: '' }) : undefined,
});

/** Repeats the delivery check for the stored pincode, if there is one. */
export async function checkStoredPlace(dispatch: AppDispatch) {
  const [stored, { lat, lon }] = await Promise.all([
    getLocalStorageItem<StoredPromise>(keys.app).then((record = {}) => shapeStoredPromise(record)),
    getLocation(),
  ]);
  if (!stored.pinCode) return;
  dispatch(setPinCode(stored.pinCode));
  dispatch(
    fetchEstimatedDeliveryDate({
      pincode: stored.pinCode,
      lat,
      long: lon,
      defaultArea: stored.area,
      showMultiAreaModal: false,
      isAreaInfoRequired: false,
    }),
  );
}

/** The preference is written before its check succeeds, so the stored place can still be a saved address, with a name. */
async function isOwnChoice() {
  const [preference, name] = await Promise.all([
    getLocalStorage(keys.app, keys.preference),
    getLocalStorage(keys.address, 'name'),
  ]);
  return !name && (preference === keys.pinCode || preference === keys.latLng);
}

/** Removes the current address and whatever was taken from a saved one. A typed pincode or the device's position stays. */
export function forgetSavedAddressPlace() {
  const keepsPlace = isOwnChoice();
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
