import { addFirebaseEvent, eventName } from '#/core/analytics';
import { navigate } from '#/core/navigation';
import type { AppDispatch } from '#/core/store';
import { navigationRoutes } from '#/core/vocabulary';
import { setCurrentGigApplicationId } from './creatorsSlice';
import { isComingSoon } from './gigCardData';
import type { Gig, GigDetailsRoute } from './types';

export function openGigDetails(dispatch: AppDispatch, route: GigDetailsRoute) {
  dispatch(setCurrentGigApplicationId(route.gigApplicationId ?? ''));
  navigate(navigationRoutes.CreatorsGigDetails, route);
}

/** What a press on a gig's card does. */
export function openGig(dispatch: AppDispatch, gig: Gig, gigApplicationId?: string) {
  addFirebaseEvent(eventName.cp_home_tap_gig);
  if (isComingSoon(gig)) return;
  openGigDetails(dispatch, { gigId: gig.id, isNewGig: !gigApplicationId, gigApplicationId });
  if (gig.gigType === 'store_review') addFirebaseEvent(eventName.cp_home_tap_store_gig);
  if (gig.gigType === 'product_review') addFirebaseEvent(eventName.cp_home_tap_product_gig);
}
