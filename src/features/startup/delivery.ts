import { getRouteName } from '#/core/navigation';
import type { TaskTools } from '#/core/store';
import { keysOfAsyncStorage, navigationRoutes } from '#/core/vocabulary';
import { deliverToAddressIfNoneChosen, restorePlace } from '#/features/delivery/choosePlace';
import { readStoredPlace } from '#/features/delivery/storedPlace';
import type { useLocationService } from '#/features/delivery/useLocationService';

type LocationService = ReturnType<typeof useLocationService>;

/** Checks delivery to the last chosen place, or to the device's position. */
export async function fetchDeliveryPromise(store: TaskTools, { getLocation }: LocationService) {
  const place = await readStoredPlace();
  // The shopper may have chosen a place during startup.
  if (store.getState().clickPost.loading) return;
  const isNamed =
    place.preference === keysOfAsyncStorage.default || place.preference === keysOfAsyncStorage.pinCode;
  await (isNamed ? restorePlace(store) : getLocation(place, false));
}

/** Falls back to a saved address when no place is chosen and the device has not given one. */
export async function getEDD(store: TaskTools) {
  const { savedAddressList: addresses } = store.getState().savedAddress;
  if (!addresses.length || getRouteName() !== navigationRoutes.Home) return;
  const { preferred_address_id } = await readStoredPlace();
  const address =
    addresses.find(({ id }) => id === preferred_address_id) ??
    addresses.find((each) => each.default) ??
    addresses[0];
  await deliverToAddressIfNoneChosen(store, address);
}
