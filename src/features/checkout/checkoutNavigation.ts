import { type NavigationState, StackActions } from '@react-navigation/native';
import { getRouteName, goBack, navigate, navigationRef, rebuildRoot } from '#/core/navigation';
import { navigationRoutes as routes } from '#/core/vocabulary';
import { showAlert } from '#/platform/showAlert';
import { checkoutTexts } from './checkoutTexts';

/**
 * The root stack's screens up to the bag; only the tab bar if the bag is a tab. A payment page below a bag that a link has
 * opened goes, too: its order is forgotten or paid.
 */
function upToBag({ routes: open }: NavigationState) {
  const bag = open.findLastIndex(({ name }) => name === routes.CartScreen);
  return open.slice(0, Math.max(bag, 0) + 1).filter(({ name }) => name !== routes.Payment);
}

export function returnToBag() {
  rebuildRoot(upToBag);
  if (getRouteName() !== routes.CartScreen) navigate(routes.CartScreen);
}

/** For a bag that has grown by other hands: see `hasBagGrown`. */
export function showGrownBag() {
  returnToBag();
  showAlert(checkoutTexts.checkBag, checkoutTexts.bagGrown);
}

/** The bag never gains focus on the way: it would fetch itself empty while the thank-you page needs its lines. */
export const openThankYou = () => rebuildRoot(upToBag, { name: routes.ThankYou });

/** Replaces the screen in front, so that every kind of back action on the payment page goes past that screen. */
export const replaceByPayment = () => navigationRef.dispatch(StackActions.replace(routes.Payment));

export const isPendingInFront = () => getRouteName() === routes.PaymentPending;

export function closePendingPage() {
  if (isPendingInFront()) goBack();
}
