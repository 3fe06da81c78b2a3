import { addFirebaseEvent, eventName } from '#/core/analytics';
import { setUserId } from '#/core/globalSlice';
import type { AppDispatch } from '#/core/store';
import { fetchCustomerDetails, setLoginAccessToken } from '#/features/account/loginSlice';
import { fetchProfileDetails } from '#/features/account/profileUpdateSlice';
import { fetchCartItem, fetchWalletBalance } from '#/features/cart/cartSlice';
import { fetchToken } from '#/features/links';
import { fetchWishListItem } from '#/features/wishlist/wishListSlice';

/** Signs in whoever was signed in when the app was closed; gives their token. */
export async function restoreLogin(dispatch: AppDispatch): Promise<string | undefined> {
  const credentials = await fetchToken();
  if (!credentials) return undefined;
  dispatch(setLoginAccessToken(credentials.password));
  dispatch(setUserId(credentials.username));
  return credentials.password;
}

/** Asks for all that belongs to the shopper. */
export function onUserLogin(dispatch: AppDispatch, jwtToken: string) {
  dispatch(fetchCustomerDetails({ jwtToken }));
  dispatch(fetchCartItem({ jwtToken }));
  dispatch(fetchWishListItem({ jwtToken }));
  dispatch(fetchProfileDetails({ jwtToken, isOnUserLogin: true }));
  dispatch(fetchWalletBalance({ jwtToken, callV2: true, updateXBanner: true }));
  addFirebaseEvent(eventName.session_start_loggedin);
}
