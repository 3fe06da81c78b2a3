import { useMemo } from 'react';
import { setLocation } from '#/core/globalSlice';
import { requestPermissions } from '#/core/permissions';
import { setMultiItemToLocalStorage } from '#/core/storage';
import { type AppDispatch, type RootState, useAppStore } from '#/core/store';
import { getLocation as getKeptPosition } from '#/core/utils/places';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { logFailure } from '#/net/log';
import { findPosition } from '#/platform/position';
import { fetchEstimatedDeliveryDate } from './clickPostSlice';
import type { DeliveryArea, Position } from './types';

/** Delivery fields of the stored `app` record. */
export type StoredPromise = { area?: DeliveryArea | null; pinCode?: string; preference?: string };

type Store = { dispatch: AppDispatch; getState: () => RootState };

function checkDelivery(dispatch: AppDispatch, place: Position | { pincode: string }, record?: StoredPromise) {
  const asked = 'pincode' in place ? place : { lat: place.lat, long: place.lon };
  dispatch(fetchEstimatedDeliveryDate({ ...asked, showMultiAreaModal: false, defaultArea: record?.area }));
}

/** Falls back to the last known place when the device gives no position. */
async function takeLastPlace(dispatch: AppDispatch, record?: StoredPromise) {
  const { lat, lon } = await getKeptPosition();
  if (lat !== undefined && lon !== undefined) {
    dispatch(setLocation({ lat, lon }));
    checkDelivery(dispatch, { lat, lon }, record);
  } else if (record?.pinCode && !record.preference) {
    checkDelivery(dispatch, { pincode: record.pinCode }, record);
  }
}

async function devicePosition(prompt: boolean) {
  try {
    if (await requestPermissions('location', prompt)) return await findPosition();
  } catch (error) {
    logFailure('position', error);
  }
}

/** Uses the device's position for the delivery promise, also on later launches. */
async function followDevice({ dispatch, getState }: Store, prompt: boolean, record?: StoredPromise) {
  const { checks } = getState().clickPost;
  const position = await devicePosition(prompt);
  // A place that the shopper chose during the prompt or the search takes precedence.
  if (getState().clickPost.checks !== checks) return;
  if (!position) return takeLastPlace(dispatch, record);
  dispatch(setLocation(position));
  setMultiItemToLocalStorage(keysOfAsyncStorage.app, {
    preference: keysOfAsyncStorage.latLng,
    preferred_address_id: '',
  });
  checkDelivery(dispatch, position, record);
}

/** Turns the device's position into a delivery promise. */
export function useLocationService() {
  const store = useAppStore();
  return useMemo(
    () => ({
      /** Resolves once the delivery check is dispatched, or no place is known. */
      getLocation: (record?: StoredPromise, prompt = true) => followDevice(store, prompt, record),
    }),
    [store],
  );
}
