import { useMemo } from 'react';
import { requestPermissions } from '#/core/permissions';
import { type Outcome, type TaskTools, useAppStore } from '#/core/store';
import { logFailure } from '#/net/log';
import { isLocationExact } from '#/platform/permissions';
import { findPosition } from '#/platform/position';
import { choosePlace, restorePlace, startChoice } from './choosePlace';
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
  // At the app's start nobody has pressed, and the search gives way to any check.
  const choice = prompt ? startChoice(store) : undefined;
  const { checks, lastPress } = getState().clickPost;
  const position = await devicePosition(prompt);
  const { clickPost } = getState();
  if (choice ? choice.isOutdated() : clickPost.checks !== checks) return { status: 'dropped' };
  if (!position) return clickPost.clickPostData === null ? restorePlace(store) : undefined;
  const { lat, lon: long, isApproximate } = position;
  const check = { lat, long, isApproximate, defaultArea: record?.area };
  return choosePlace(
    dispatch,
    'latLng',
    { ...check, showMultiAreaModal: false },
    '',
    choice?.press ?? lastPress,
  );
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
