/*
 * Starts the requests that fill the store for a signed-in shopper. They are dispatched one after
 * another without waiting, so their responses may arrive in another order, and the session event
 * does not depend on their success.
 */
import { addFirebaseEvent, eventName } from '#/core/analytics';
import type { AppDispatch } from '#/core/store';
import { fetchProfileDetails } from '#/features/account/profileUpdateSlice';
import { fetchCartItem, fetchWalletBalance } from '#/features/cart/cartSlice';
import { fetchWishListItem } from '#/features/wishlist/wishListSlice';

/** Fetches the signed-in shopper's data. */
export function onUserLogin(dispatch: AppDispatch, jwtToken: string) {
  dispatch(fetchCartItem({ jwtToken }));
  dispatch(fetchWishListItem({ jwtToken }));
  dispatch(fetchProfileDetails({ jwtToken, isOnUserLogin: true }));
  dispatch(fetchWalletBalance({ jwtToken, callV2: true }));
  addFirebaseEvent(eventName.session_start_loggedin);
}
