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

/** What the record `app` remembers of the last delivery promise. */
export type StoredPromise = { area?: DeliveryArea | null; pinCode?: string; preference?: string };

type Store = { dispatch: AppDispatch; getState: () => RootState };

/** Asks what the shop delivers here, and how fast. */
function checkDelivery(dispatch: AppDispatch, place: Position | { pincode: string }, record?: StoredPromise) {
  const asked = 'pincode' in place ? place : { lat: place.lat, long: place.lon };
  dispatch(fetchEstimatedDeliveryDate({ ...asked, showMultiAreaModal: false, defaultArea: record?.area }));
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

/** From now on the device's position decides what is promised, at the next start too. */
async function followDevice({ dispatch, getState }: Store, record?: StoredPromise) {
  const { checks } = getState().clickPost;
  const position = await findPosition().catch((error) => logFailure('position', error));
  // It can take a while, and the shopper may have named a place since.
  if (getState().clickPost.checks !== checks) return;
  if (!position) return takeLastPlace(dispatch, record);
  dispatch(setLocation(position));
  setMultiItemToLocalStorage(keysOfAsyncStorage.app, {
    preference: keysOfAsyncStorage.latLng,
    preferred_address_id: '',
  });
  checkDelivery(dispatch, position, record);
}

/** Turns the place where the device is into a delivery promise. */
export function useLocationService() {
  const store = useAppStore();
  return useMemo(
    () => ({
      /** Done once the place is known and asked about, or nobody can tell it. */
      async getLocation(record?: StoredPromise, prompt = true) {
        const isAllowed = await requestPermissions('location', prompt).catch((error) => {
          logFailure('location permission', error);
          return false;
        });
        await (isAllowed ? followDevice(store, record) : takeLastPlace(store.dispatch, record));
      },
    }),
    [store],
  );
}
