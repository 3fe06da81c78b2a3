import { useMemo } from 'react';
import { requestPermissions } from '#/core/permissions';
import { dispatchAndWait, type Outcome, type TaskTools, useAppStore } from '#/core/store';
import { logFailure } from '#/net/log';
import { isLocationExact } from '#/platform/permissions';
import { findPosition } from '#/platform/position';
import { restorePlace } from './choosePlace';
import { fetchEstimatedDeliveryDate, placeChosen } from './clickPostSlice';
import type { StoredPlace } from './storedPlace';

async function devicePosition(prompt: boolean) {
  try {
    if (!(await requestPermissions('location', prompt))) return;
    return { ...(await findPosition(prompt)), isApproximate: !(await isLocationExact()) };
  } catch (error) {
    logFailure('position', error);
  }
}

/** Uses the device's position for the delivery promise, also on later launches. Without one, the last place stays. */
async function followDevice(
  store: TaskTools,
  prompt: boolean,
  record?: StoredPlace,
): Promise<Outcome | undefined> {
  const { dispatch, getState } = store;
  // A tap is the shopper's newest choice from its start on. The search at the app's start gives way to any check.
  if (prompt) dispatch(placeChosen(''));
  const newest = () => getState().clickPost[prompt ? 'choices' : 'checks'];
  const own = newest();
  const position = await devicePosition(prompt);
  if (newest() !== own) return { status: 'dropped' };
  if (!position) return getState().clickPost.clickPostData === null ? restorePlace(store) : undefined;
  const { lat, lon: long, isApproximate } = position;
  const choice = { preference: 'latLng', preferred_address_id: '' } as const;
  const check = { lat, long, isApproximate, defaultArea: record?.area, showMultiAreaModal: false, choice };
  return dispatchAndWait(dispatch, fetchEstimatedDeliveryDate(check));
}

/** Turns the device's position into a delivery promise. */
export function useLocationService() {
  const store = useAppStore();
  return useMemo(
    () => ({
      /** Resolves to the outcome of the delivery check, or to undefined when there was nothing to check. */
      getLocation: (record?: StoredPlace, prompt = true) => followDevice(store, prompt, record),
    }),
    [store],
  );
}
