/*
 * Takes the shopper home, has openStore load the other store, and then records how the switch was
 * asked for.
 */
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { navigate } from '#/core/navigation';
import { useAppDispatch, useAppSelector } from '#/core/store';
import { navigationRoutes } from '#/core/vocabulary';
import { openStore } from './openStore';

/** Switches between the regular store and the plus store. */
export function usePlusStore(fromProfile = false) {
  const dispatch = useAppDispatch();
  const isPlusStore = useAppSelector((state) => state.global.isPlusStore);

  async function switchStore() {
    navigate(navigationRoutes.Home);
    await openStore(dispatch, !isPlusStore);
    // isPlusStore still holds the value from the render that created this function, so true here
    // means the shopper was leaving the plus store.
    const tapped = isPlusStore ? eventName.tap_exit_plus_store : eventName.tap_enter_plus_store;
    addFirebaseEvent(fromProfile ? eventName.profile_enter_plus_store : tapped);
  }
  return { switchStore };
}
