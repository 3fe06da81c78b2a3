import { getLocalStorage, setMultiItemToLocalStorage } from '#/core/storage';
import { type AppDispatch, dispatchAndWait, type TaskTools } from '#/core/store';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import type { DeliveryAddress } from '#/features/address/types';
import { fetchEstimatedDeliveryDate } from './clickPostSlice';

/** Checks delivery to a saved address and stores it as the preference for later launches. */
export function deliverToAddress(dispatch: AppDispatch, address: DeliveryAddress) {
  setMultiItemToLocalStorage(keysOfAsyncStorage.app, {
    preference: keysOfAsyncStorage.default,
    preferred_address_id: address.id,
  });
  return dispatchAndWait(
    dispatch,
    fetchEstimatedDeliveryDate({
      pincode: address.zip,
      lat: address.lat,
      long: address.long,
      prevAddress: address,
      showMultiAreaModal: false,
      isAreaInfoRequired: false,
    }),
  );
}

/** Leaves a stored preference, and a check that is running, alone. */
export async function deliverToAddressIfNoneChosen(
  { dispatch, getState }: Pick<TaskTools, 'dispatch' | 'getState'>,
  address: DeliveryAddress,
) {
  const preference = await getLocalStorage(keysOfAsyncStorage.app, keysOfAsyncStorage.preference);
  const { clickPost, global } = getState();
  if (!preference && !clickPost.loading && global.userId) deliverToAddress(dispatch, address);
}
