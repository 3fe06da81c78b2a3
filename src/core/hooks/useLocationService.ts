import { useMemo } from 'react';
import { fetchEstimatedDeliveryDate } from '#/core/delivery/clickPostSlice';
import { type DeliveryArea, type Position } from '#/core/delivery/types';
import { setLocation } from '#/core/globalSlice';
import { requestPermissions } from '#/core/permissions';
import { setMultiItemToLocalStorage } from '#/core/storage';
import { type AppDispatch, useAppDispatch } from '#/core/store';
import { getLocation as getKeptPosition } from '#/core/utils/places';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { logFailure } from '#/net/log';
import { findPosition } from '#/platform/position';

/** What the record `app` remembers of the last delivery promise. */
export type StoredPromise = { area?: DeliveryArea | null; pinCode?: string; preference?: string };

/** Asks what the shop delivers here, and how fast. */
function checkDelivery(dispatch: AppDispatch, place: Position | { pincode: string }, record?: StoredPromise) {
  const asked = 'pincode' in place ? place : { lat: place.lat, long: place.lon };
  dispatch(fetchEstimatedDeliveryDate({ ...asked, showMultiAreaModal: false, defaultArea: record?.area }));
}

/** From now on the device's position decides what is promised, at the next start too. */
async function followDevice(dispatch: AppDispatch, record?: StoredPromise) {
  const position = await findPosition();
  dispatch(setLocation(position));
  setMultiItemToLocalStorage(keysOfAsyncStorage.app, {
    preference: keysOfAsyncStorage.latLng,
    preferred_address_id: '',
  });
  checkDelivery(dispatch, position, record);
}

/** Where nobody can say where the device is, the last known place is the best guess. */
async function takeLastPlace(dispatch: AppDispatch, record?: StoredPromise) {
  const { lat, lon } = await getKeptPosition();
  if (lat !== undefined && lon !== undefined) {
    dispatch(setLocation({ lat, lon }));
    checkDelivery(dispatch, { lat, lon }, record);
  } else if (record?.pinCode && !record.preference) {
    checkDelivery(dispatch, { pincode: record.pinCode }, record);
  }
}

/** Turns the place where the device is into a delivery promise. */
export function useLocationService() {
  const dispatch = useAppDispatch();
  return useMemo(
    () => ({
      /** Done once the shopper has decided; the position itself may take a while longer. */
      async getLocation(record?: StoredPromise, prompt = true) {
        const isAllowed = await requestPermissions('location', prompt).catch((error) => {
          logFailure('location permission', error);
          return false;
        });
        if (!isAllowed) return takeLastPlace(dispatch, record);
        followDevice(dispatch, record).catch((error) => {
          logFailure('position', error);
          return takeLastPlace(dispatch, record);
        });
      },
    }),
    [dispatch],
  );
}
