import {
  addClevertapEvent,
  addFirebaseEvent,
  eventName,
  facebookEventName,
  logFacebookEvent,
} from '#/core/analytics';
import { setIsLoggedInInThisSession, setShowLoginModal, setUserId } from '#/core/globalSlice';
import { getRouteName, goBack, navigate, navigateToDestination } from '#/core/navigation';
import { dispatchAndWait, type RootState, type Worker, type WorkerTools } from '#/core/store';
import { navigationRoutes as routes, stringConstants } from '#/core/vocabulary';
import { fetchSavedAddressList } from '#/features/address/savedAddressSlice';
import { mergeGuestBag, setIsBagHeld } from '#/features/cart/cartSlice';
import { deleteItemsFromCart } from '#/features/cart/guestBag';
import { hasBagGrown } from '#/features/cart/seenBag';
import { showGrownBag } from '#/features/checkout/checkoutNavigation';
import { fetchPaymentInfo } from '#/features/checkout/newOrderSlice';
import { fetchCouponItem } from '#/features/coupons/couponSlice';
import { fetchOrdersListItem } from '#/features/orders/ordersSlice';
import { isLaunchingSoon } from '#/features/product/launchRequest';
import { postSaleNotifyRequest } from '#/features/sale/saleReminder';
import { onUserLogin } from '#/features/startup/login';
import { addWishlistItem } from '#/features/wishlist/wishListSlice';
import { logFailure } from '#/net';
import { showAlert } from '#/platform/showAlert';
import { storeLogin } from './credentials';
import type { Login } from './loginApi';
import { setLoginAccessToken } from './loginSlice';

async function addToWishlist({ cart, global }: RootState, jwtToken: string, tools: WorkerTools) {
  if (!cart.selectedProduct) return;
  const { productId, productType, productVariantId, productTitle: productName } = cart.selectedProduct;
  const params = { product_id: productId, type: 'wishlist' } as const;
  const request = addWishlistItem({ params, jwtToken, productName });
  const { status } = await dispatchAndWait(tools.dispatch, request);
  if (status === 'failure') showAlert('Not added to your wishlist', 'Please try again.');
  if (status !== 'success') return;
  if (isLaunchingSoon(tools.getState(), productId)) showAlert(stringConstants.toastWishlist);
  addClevertapEvent(eventName.Add_To_Wishlist, { productId, productType });
  if (global.actionBeforeLogin !== 'MOVE_TO_WISHLIST') return;
  await deleteItemsFromCart(Number(productVariantId)).catch((error) => logFailure('guest bag', error));
}

/** Resolves to whether the whole guest bag is in the shopper's bag, and that bag is loaded. */
async function fetchPostLoginData(jwtToken: string, { dispatch }: WorkerTools) {
  const merging = dispatchAndWait(dispatch, mergeGuestBag({ jwtToken }));
  onUserLogin(dispatch, jwtToken);
  dispatch(fetchCouponItem({ jwtToken }));
  dispatch(fetchPaymentInfo({ jwtToken }));
  logFacebookEvent(facebookEventName.Login);
  const { status } = await merging;
  if (status === 'failure') {
    showAlert('Please check your bag', 'You are signed in, but some items may not have moved to your bag.');
  }
  return status === 'success';
}

async function resumeCheckout(jwtToken: string, tools: WorkerTools) {
  // Sent first, because a browser answers equal requests one after another.
  const listing = dispatchAndWait(tools.dispatch, fetchSavedAddressList({ jwtToken }));
  const isBagComplete = await fetchPostLoginData(jwtToken, tools);
  const addresses = await listing;
  if (!tools.isCurrent()) return;
  const route = getRouteName();
  if (route === routes.Register) goBack();
  else if (route !== routes.CartScreen) return;
  if (!isBagComplete) return;
  // The account's own lines have joined those that the guest has seen.
  if (hasBagGrown(tools)) return showGrownBag();
  const hasNone = addresses.status === 'success' && !tools.getState().savedAddress.savedAddressList.length;
  navigate(hasNone ? routes.NewAddressPage : routes.SavedAddress);
}

/** `before` is the state at the moment of the sign-in. "NOTIFY_ME" is resumed by the product page itself. */
async function callActionBeforeLogin(before: RootState, jwtToken: string, tools: WorkerTools) {
  const { actionBeforeLogin, navigationAfterLogin } = before.global;
  // The line has to leave the guest bag before that bag moves.
  if (actionBeforeLogin === 'MOVE_TO_WISHLIST') await addToWishlist(before, jwtToken, tools);
  const fetchData = actionBeforeLogin === 'CHECKOUT' ? resumeCheckout : fetchPostLoginData;
  const fetching = fetchData(jwtToken, tools).finally(() => tools.dispatch(setIsBagHeld(false)));

  switch (actionBeforeLogin) {
    case 'WISHLIST':
      return addToWishlist(before, jwtToken, tools);
    case 'CHECKOUT':
      return void (await fetching);
    case 'PROFILE':
      return navigateToDestination(navigationAfterLogin ?? { name: routes.Profile });
    case 'ORDERS':
      return void tools.dispatch(fetchOrdersListItem({ jwtToken }));
    case 'COUPON':
      return navigate(routes.CouponsScreen);
    case 'UGC':
      navigate(routes.UGC);
      return addFirebaseEvent(eventName.view_rating_and_review_page);
    case 'SALE_NOTIFY_ME': {
      const phone = before.login.loginMobileNumber.slice(-10);
      return postSaleNotifyRequest({ jwtToken, dispatch: tools.dispatch, phone, fromLogin: true });
    }
  }
}

/** Signs in and resumes what the shopper was doing. A task, because the sheet unmounts once the user id is set. */
export const completeLoginSaga: Worker<Login> = async ({ userId, jwtToken }, tools) => {
  const { dispatch, getState, isCurrent } = tools;
  const before = getState();
  dispatch(setIsBagHeld(true));
  dispatch(setLoginAccessToken(jwtToken));
  dispatch(setUserId(userId));
  await storeLogin(userId, jwtToken);
  if (!isCurrent()) return undefined;
  dispatch(setShowLoginModal({ open: false, type: '' }));
  dispatch(setIsLoggedInInThisSession(true));
  await callActionBeforeLogin(before, jwtToken, tools);
  return undefined;
};
