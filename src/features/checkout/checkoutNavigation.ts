import { StackActions } from '@react-navigation/native';
import { getRouteName, goBack, navigate, navigationRef } from '#/core/navigation';
import { navigationRoutes as routes } from '#/core/vocabulary';

/** Cuts the root stack above the bag, or above the tab bar, and opens `then` there in the same step. */
function closeCheckout(then?: typeof routes.ThankYou) {
  const state = navigationRef.isReady() && navigationRef.getRootState();
  if (!state) return;
  const bag = state.routes.findLastIndex(({ name }) => name === routes.CartScreen);
  const kept = [...state.routes.slice(0, Math.max(bag, 0) + 1)];
  if (then) kept.push({ name: then, key: `${then}-${Date.now()}` });
  navigationRef.resetRoot({ ...state, routes: kept, index: kept.length - 1 });
}

export function returnToBag() {
  closeCheckout();
  if (getRouteName() !== routes.CartScreen) navigate(routes.CartScreen);
}

/** The bag never gains focus on the way: it would fetch itself empty while the thank-you page needs its lines. */
export const openThankYou = () => closeCheckout(routes.ThankYou);

/** Replaces the screen in front, so that every kind of back action on the payment page goes past that screen. */
export const replaceByPayment = () => navigationRef.dispatch(StackActions.replace(routes.Payment));

export const isPendingInFront = () => getRouteName() === routes.PaymentPending;

export function closePendingPage() {
  if (isPendingInFront()) goBack();
}
