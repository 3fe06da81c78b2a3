/*
 * Checks whether and when a place is delivered to, and applies the answer. A check goes out with a
 * pincode, a position or both; its answer fills in what was missing, then updates the position,
 * the bag, the estimate and the promise in one run after the await. A check marked `isRepeat`
 * renews only the estimate of the present place and leaves storage and the area sheet alone.
 * Answers overtaken by a newer check are dropped, and failures are sorted by status into "not
 * served" and the rest.
 */
import { takeEvery } from 'redux-saga/effects';
import {
  setDeliveryPromise,
  setLocation,
  setMultiAreaModalData,
  setOpenMultiAreaModal,
  setPinCode,
} from '#/core/globalSlice';
import { setMultiItemToLocalStorage } from '#/core/storage';
import { backgroundTask, on, type RootState, type Worker } from '#/core/store';
import {
  addressInArea,
  type CurrentAddress,
  keepPosition,
  setCurrentAddressInLocalStorage,
} from '#/core/utils/places';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import type { DeliveryAddress } from '#/features/address/types';
import { markCartLines } from '#/features/cart/cartSlice';
import { apiEndPoints, send, statusOf } from '#/net';
import { recordsOf, required, withDefaults } from '#/net/shape';
import {
  type DeliveryCheck,
  fetchEstimatedDeliveryDate,
  fetchEstimatedDeliveryDateFailure,
  fetchEstimatedDeliveryDateSuccess,
  keepEstimate,
  setEdd,
  setQcStatus,
} from './clickPostSlice';
import { quickReach } from './quickDelivery';
import type { AreaInfo, DeliveryArea, DeliveryEstimate, Position } from './types';

/** Undefined unless both coordinates are present. */
export const positionOf = (lat?: number | null, lon?: number | null): Position | undefined =>
  lat == null || lon == null ? undefined : { lat, lon };

/**
 * Builds the query from what is known and rejects an answer without a usable `sla`. A check with
 * only a pincode asks for areas even if `isAreaInfoRequired` is false, because the position has to
 * come from them.
 */
async function fetchEstimate({ lat, long, pincode, isAreaInfoRequired = true }: DeliveryCheck) {
  const position = positionOf(lat, long);
  const query = new URLSearchParams({
    ...(position && { lat: String(position.lat), long: String(position.lon) }),
    ...(pincode && { pincode }),
    // The areas supply the position or the pincode when either is missing.
    area_info: String(isAreaInfoRequired || !position || !pincode),
  });
  const { data } = await send<{ data?: DeliveryEstimate }>({
    method: 'GET',
    url: `${apiEndPoints.deliverChecker}?${query}`,
  });
  const estimate = withDefaults(required(data, 'sla'), { qcServiceable: false, edd: '' });
  // Passes 0 and '4', but not '', -1 or 2.5. The saga's later `Number(data.sla)` relies on this.
  if (!/^\d+$/.test(String(estimate.sla))) throw new Error('malformed response: sla is not a number of days');
  return { ...estimate, area_info: recordsOf(estimate.area_info) };
}

const areaOf = ({ postalLocation, district, pincode, state }: AreaInfo): DeliveryArea => ({
  area: postalLocation,
  city: district,
  pincode,
  state,
});

/** The areas among which the shopper can choose, each place once. */
function choices(areas: AreaInfo[]): DeliveryArea[] {
  // A Map keeps insertion order, so the areas stay in the answer's order. Of two records for Agara
  // in Bengaluru the first stays, with its position.
  const places = new Map<string, DeliveryArea>();
  for (const info of areas) {
    const place = `${info.postalLocation}-${info.district}`;
    const location = { lat: info.latitude, lon: info.longitude };
    if (!places.has(place)) places.set(place, { ...areaOf(info), location });
  }
  return [...places.values()];
}

const currentAddress = (address: DeliveryAddress): CurrentAddress => ({
  address1: address.address1,
  address2: address.address2,
  city: address.city,
  default: address.default ?? false,
  name: address.name ?? '',
  phone: address.phone ?? '',
  zip: address.zip,
  province: address.province || address.state || '',
});

/** The place shown in the delivery promise, and the address for the next order. */
export function placeOf(
  { prevAddress, defaultArea }: DeliveryCheck,
  pincode: string,
  first?: AreaInfo,
): { area: DeliveryArea | null; address: CurrentAddress | null } {
  // A saved address outranks the areas of the answer. With `address2` '1' and `address1` 'Fort'
  // the area reads "1, Fort".
  if (prevAddress) {
    const { address1, address2, city, zip, province } = prevAddress;
    const area = { area: `${address2}, ${address1 ?? ''}`, city, pincode: zip, state: province };
    return { area, address: currentAddress(prevAddress) };
  }
  // The shopper may have moved on from the area that was chosen last.
  const isStillThere = defaultArea && String(defaultArea.pincode) === String(pincode);
  // An area chosen for 560034 survives a renewed check of 560034; for 400053 the first area of the
  // answer replaces it. With neither, both results are null.
  const area = isStillThere ? defaultArea : first && areaOf(first);
  return area ? { area, address: addressInArea(area) } : { area: null, address: null };
}

const newestCheck = (state: RootState) => state.clickPost.checks;

/** Fetches the estimate and only then updates the promise, the stored place and the bag, all together. */
const estimatedDeliveryDateSaga: Worker<DeliveryCheck> = async (check, { dispatch, getState, isCurrent }) => {
  // Nothing is dispatched before this succeeds, so a failed check leaves the former place whole.
  const data = await fetchEstimate(check);
  // A newer check may have started during the request; its place must not be overwritten.
  if (!isCurrent()) return;

  const areas = data.area_info;
  const [first] = areas;
  const pincode = check.pincode || first?.pincode;
  // A check by position whose answer has no areas yields no pincode, and so no place to store.
  if (!pincode) return keepEstimate();
  // The check's own coordinates win over those of the first area.
  const position = positionOf(check.lat, check.long) ?? positionOf(first?.latitude, first?.longitude);

  dispatch(setQcStatus(data.qcServiceable));
  if (position) dispatch(setLocation(position));
  // An unset `showMultiAreaModal` counts as true. A single area is no choice and is taken as it
  // is.
  const hasChoice = areas.length > 1 && (check.showMultiAreaModal ?? true);
  if (hasChoice) dispatch(setMultiAreaModalData(choices(areas)));
  // Otherwise it may still show the areas of the former place.
  if (!check.isRepeat) dispatch(setOpenMultiAreaModal(hasChoice));

  dispatch(
    markCartLines({
      location: position ?? {},
      isQCEligible: data.qcServiceable,
      eligibleDistanceInKm: quickReach(getState()),
    }),
  );

  dispatch(fetchEstimatedDeliveryDateSuccess({ data, pincode }));
  const { area, address } = placeOf(check, pincode, first);
  // The place of a repeated check was stored when it was chosen. Writing it again could replace
  // the full saved address with an approximate one.
  if (!check.isRepeat) {
    setCurrentAddressInLocalStorage(address && { ...address, isApproximate: check.isApproximate });
    setMultiItemToLocalStorage(keysOfAsyncStorage.app, { ...check.choice, pinCode: pincode, area });
  }
  dispatch(setPinCode(pincode));
  dispatch(setDeliveryPromise({ pincode, areaObj: area, sla: Number(data.sla), edd: data.edd }));
  return setEdd(data);
};

/** The statuses that mean "no delivery there". Others, such as 403 and 429, say nothing about the place. */
const unservedStatuses: unknown[] = [400, 404, 422];

/**
 * A 404 marks the pincode as unserved; a 503 does not, so the shopper can be told to try again.
 */
const failure = ({ pincode }: DeliveryCheck, error: unknown) =>
  fetchEstimatedDeliveryDateFailure({ pincode, isUnserved: unservedStatuses.includes(statusOf(error)) });

const checks = backgroundTask(
  on(fetchEstimatedDeliveryDate, estimatedDeliveryDateSaga, failure, { query: newestCheck }),
);

export function* clickPostSaga() {
  // Stores every position for the next start.
  yield takeEvery(setLocation, ({ payload }) => void keepPosition(payload));
  // `takeEvery` forks and does not block, so the checks start right away and the positions they
  // dispatch are stored too.
  yield* checks();
}
