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

/** Promises a delivery to the place that the shopper chose last, or to where the device is. */
export async function fetchDeliveryPromise(
  { dispatch, getState }: TaskTools,
  { getLocation }: LocationService,
) {
  const choices = await readChoices();
  // The start can take a while, and the shopper may have named a place since.
  if (getState().clickPost.loading) return;
  const { preference, pinCode } = choices;
  const isNamed = preference === keysOfAsyncStorage.default || preference === keysOfAsyncStorage.pinCode;
  // Nothing is kept of a place that was named but is not delivered to.
  if (!isNamed || !pinCode) return getLocation(choices, false);
  await checkStoredPlace(dispatch);
}

/** Until the shopper chooses a place, a saved address is the best guess where the device may not say where it is. */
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
