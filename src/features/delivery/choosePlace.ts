import { setDeliveryPromise, setLocation } from '#/core/globalSlice';
import { type AppDispatch, dispatchAndWait, type RootState, type TaskTools } from '#/core/store';
import { getLocation } from '#/core/utils/places';
import type { AddressId, DeliveryAddress } from '#/features/address/types';
import { type DeliveryCheck, fetchEstimatedDeliveryDate, type PlaceChoice } from './clickPostSlice';
import { readStoredPlace } from './storedPlace';

/**
 * The one way to choose where to deliver. The place, and what it was chosen by, are stored once its check has succeeded;
 * a refused, failed or interrupted check changes nothing.
 */
export const choosePlace = (
  dispatch: AppDispatch,
  preference: PlaceChoice['preference'],
  check: Omit<DeliveryCheck, 'choice' | 'isRepeat'>,
  addressId: AddressId = '',
) =>
  dispatchAndWait(
    dispatch,
    fetchEstimatedDeliveryDate({ ...check, choice: { preference, preferred_address_id: addressId } }),
  );

export const deliverToAddress = (dispatch: AppDispatch, address: DeliveryAddress) =>
  choosePlace(
    dispatch,
    'default',
    {
      pincode: address.zip,
      lat: address.lat,
      long: address.long,
      prevAddress: address,
      showMultiAreaModal: false,
      isAreaInfoRequired: false,
    },
    address.id,
  );

/** Leaves a stored preference, and a check that is running, alone. */
export async function deliverToAddressIfNoneChosen(
  { dispatch, getState }: TaskTools,
  address: DeliveryAddress,
) {
  const { preference } = await readStoredPlace();
  const { clickPost, global } = getState();
  if (!preference && !clickPost.loading && global.userId) deliverToAddress(dispatch, address);
}

/**
 * Asks for the current place's estimate again; the place itself stays. Undefined without a place, and while a check runs,
 * which this one would replace.
 */
export function repeatedCheck({ global, clickPost }: RootState) {
  const { pinCode, location, deliveryPromiseArea } = global;
  if (clickPost.loading || !(pinCode || location)) return undefined;
  return fetchEstimatedDeliveryDate({
    pincode: pinCode,
    lat: location?.lat,
    long: location?.lon,
    defaultArea: deliveryPromiseArea,
    isAreaInfoRequired: !deliveryPromiseArea,
    showMultiAreaModal: false,
    isRepeat: true,
  });
}

/** Takes up the place of the last start and asks for its estimate, unless the shopper has chosen another meanwhile. */
export async function restorePlace({ dispatch, getState }: TaskTools) {
  const { checks } = getState().clickPost;
  const [{ pinCode, area }, { lat, lon }] = await Promise.all([readStoredPlace(), getLocation()]);
  if (getState().clickPost.checks !== checks) return undefined;
  if (lat !== undefined && lon !== undefined) dispatch(setLocation({ lat, lon }));
  if (pinCode) dispatch(setDeliveryPromise({ pincode: pinCode, areaObj: area ?? null, sla: '', edd: '' }));
  const check = repeatedCheck(getState());
  return check && dispatchAndWait(dispatch, check);
}
