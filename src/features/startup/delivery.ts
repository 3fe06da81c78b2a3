import { getRouteName } from '#/core/navigation';
import { checkPermissions } from '#/core/permissions';
import type { AppDispatch, TaskTools } from '#/core/store';
import { keysOfAsyncStorage, navigationRoutes } from '#/core/vocabulary';
import type { DeliveryAddress } from '#/features/address/types';
import { deliverToAddress } from '#/features/delivery/deliverToAddress';
import { checkStoredPlace } from '#/features/delivery/storedPlace';
import type { useLocationService } from '#/features/delivery/useLocationService';
import { readChoices } from './choices';

type LocationService = ReturnType<typeof useLocationService>;

/** Checks delivery to the last chosen place, or to the device's position. */
export async function fetchDeliveryPromise(
  { dispatch, getState }: TaskTools,
  { getLocation }: LocationService,
) {
  const choices = await readChoices();
  // The shopper may have chosen a place during startup.
  if (getState().clickPost.loading) return;
  const { preference, pinCode } = choices;
  const isNamed = preference === keysOfAsyncStorage.default || preference === keysOfAsyncStorage.pinCode;
  // An unserviceable place leaves no stored pincode.
  if (!isNamed || !pinCode) return getLocation(choices, false);
  await checkStoredPlace(dispatch);
}

/** Falls back to a saved address when no place is chosen and location access is not granted. */
export async function getEDD(dispatch: AppDispatch, addresses: DeliveryAddress[]) {
  if (!addresses.length || getRouteName() !== navigationRoutes.Home) return;
  const { preference, preferred_address_id } = await readChoices();
  if (preference || (await checkPermissions('location'))) return;
  const address =
    addresses.find(({ id }) => id === preferred_address_id) ??
    addresses.find((each) => each.default) ??
    addresses[0];
  deliverToAddress(dispatch, address);
}
