import { setDeliveryPromise, setLocation, setOpenMultiAreaModal } from '#/core/globalSlice';
import { setMultiItemToLocalStorage } from '#/core/storage';
import { type AppDispatch, dispatchAndWait, type RootState, type TaskTools } from '#/core/store';
import {
  addressInArea,
  getLocation,
  setCurrentAddressInLocalStorage,
  setDeliveryPromiseInLocalStorage,
} from '#/core/utils/places';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import type { AddressId, DeliveryAddress } from '#/features/address/types';
import { placeOf, positionOf } from './clickPostSaga';
import {
  type DeliveryCheck,
  fetchEstimatedDeliveryDate,
  forgetEstimate,
  type PlaceChoice,
  placeChosen,
  placePressed,
} from './clickPostSlice';
import { readStoredPlace } from './storedPlace';
import type { DeliveryArea } from './types';

type PlaceCheck = Omit<DeliveryCheck, 'choice' | 'isRepeat'>;

/** Stores and shows a place whose estimate is still to come. */
function takePlace(dispatch: AppDispatch, check: PlaceCheck, choice: PlaceChoice) {
  const { pincode = '', lat, long } = check;
  const { area, address } = placeOf(check, pincode);
  setCurrentAddressInLocalStorage(address);
  setMultiItemToLocalStorage(keysOfAsyncStorage.app, { ...choice, pinCode: pincode, area });
  dispatch(setLocation(positionOf(lat, long) ?? null));
  dispatch(setDeliveryPromise({ pincode, areaObj: area, sla: '', edd: '' }));
  dispatch(forgetEstimate());
  dispatch(setOpenMultiAreaModal(false));
}

/**
 * The one way to choose where to deliver. A saved address is taken at once, since the services have accepted its pincode:
 * its check only brings the estimate. Any other place, and what it was chosen by, are stored once its check has succeeded;
 * a refused, failed or interrupted one changes nothing. `press` comes from `startChoice`.
 */
export function choosePlace(
  dispatch: AppDispatch,
  preference: PlaceChoice['preference'],
  check: PlaceCheck,
  addressId: AddressId = '',
  press?: number,
) {
  const choice = { preference, preferred_address_id: addressId };
  const isSaved = preference === 'default';
  dispatch(placeChosen({ addressId, press }));
  if (isSaved) takePlace(dispatch, check, choice);
  return dispatchAndWait(dispatch, fetchEstimatedDeliveryDate({ ...check, choice, isRepeat: isSaved }));
}

/** Chooses one of the areas of the pincode that is the place. Their estimate is the same. */
export function chooseArea({ dispatch, getState }: TaskTools, area: DeliveryArea) {
  const { pinCode, deliverySla: sla, deliveryEdd: edd } = getState().global;
  setDeliveryPromiseInLocalStorage(pinCode, area);
  setCurrentAddressInLocalStorage(addressInArea(area));
  dispatch(placeChosen({}));
  dispatch(setDeliveryPromise({ pincode: pinCode, areaObj: area, sla, edd }));
  if (area.location) dispatch(setLocation(area.location));
  dispatch(setOpenMultiAreaModal(false));
  // A check that is running would bring the former area back.
  const { clickPost, global } = getState();
  if (clickPost.loading) dispatch(checkAgain(global));
}

const isOther = ({ clickPost }: RootState, addressId: AddressId) =>
  !addressId || String(clickPost.chosenAddressId) !== String(addressId);

/**
 * For a press whose place is still to be saved or found: `choosePlace` takes the number `press`. The choice is outdated
 * once a later press has chosen another place. The address `editedId`, which this one replaces, is none.
 */
export function startChoice({ dispatch, getState }: TaskTools, editedId: AddressId = '') {
  dispatch(placePressed());
  const { presses: press } = getState().clickPost;
  const isOutdated = () => getState().clickPost.lastPress > press && isOther(getState(), editedId);
  return { press, isOutdated };
}

/** For a press that rests on the place. The returned function tells whether another than `addressId` was chosen since. */
export function watchPlace({ getState }: Pick<TaskTools, 'getState'>, addressId: AddressId = '') {
  const { lastPress } = getState().clickPost;
  return () => getState().clickPost.lastPress !== lastPress && isOther(getState(), addressId);
}

const checkOf = (address: DeliveryAddress): PlaceCheck => ({
  pincode: address.zip,
  lat: address.lat,
  long: address.long,
  prevAddress: address,
  showMultiAreaModal: false,
  isAreaInfoRequired: false,
});

export const deliverToAddress = (dispatch: AppDispatch, address: DeliveryAddress, press?: number) =>
  choosePlace(dispatch, 'default', checkOf(address), address.id, press);

/** Asks for the estimate of the address that is the place already. What is known of it stays meanwhile. */
export const renewEstimate = (dispatch: AppDispatch, address: DeliveryAddress) =>
  dispatchAndWait(dispatch, fetchEstimatedDeliveryDate({ ...checkOf(address), isRepeat: true }));

/**
 * For an address that the app picks itself: it is stored once its check has succeeded. Leaves a stored preference, and a
 * check that is running, alone.
 */
export async function deliverToAddressIfNoneChosen(
  { dispatch, getState }: TaskTools,
  address: DeliveryAddress,
) {
  const { preference } = await readStoredPlace();
  const { clickPost, global } = getState();
  if (preference || clickPost.loading || !global.userId) return;
  const choice = { preference: 'default', preferred_address_id: address.id } as const;
  dispatch(fetchEstimatedDeliveryDate({ ...checkOf(address), choice }));
}

const checkAgain = ({ pinCode, location, deliveryPromiseArea }: RootState['global']) =>
  fetchEstimatedDeliveryDate({
    pincode: pinCode,
    lat: location?.lat,
    long: location?.lon,
    defaultArea: deliveryPromiseArea,
    isAreaInfoRequired: !deliveryPromiseArea,
    showMultiAreaModal: false,
    isRepeat: true,
  });

/**
 * Asks for the current place's estimate again; the place itself stays. Undefined without a place, and while a check runs,
 * which this one would replace.
 */
export const repeatedCheck = ({ global, clickPost }: RootState) =>
  clickPost.loading || !(global.pinCode || global.location) ? undefined : checkAgain(global);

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
