import { dispatchAndWait, expire, isOld, type RootState, type TaskTools } from '#/core/store';
import { fetchSavedAddressList } from '#/features/address/savedAddressSlice';
import { fetchCouponItem } from '#/features/coupons/couponSlice';
import { recheckCoupon } from '#/features/coupons/recheckCoupon';
import { repeatedCheck } from '#/features/delivery/choosePlace';
import { fetchHomeStaticBanners } from '#/features/home/homeSlice';
import { fetchSizeInfo } from '#/features/product/pdpSlice';
import { fetchLaunchingSoonOffer } from '#/features/wtw/wtwSlice';
import { fetchCartItem, fetchWalletBalance } from './cartSlice';

/** Sale and drop, lines with their stock, wallet and coins, saved addresses, coupons, delivery. */
function requestsOf(state: RootState) {
  const jwtToken = state.login.loginAccessToken;
  return [
    fetchLaunchingSoonOffer(true),
    fetchCartItem({ jwtToken, refetch: true }),
    jwtToken && fetchWalletBalance({ jwtToken }),
    jwtToken && fetchSavedAddressList({ jwtToken }),
    jwtToken && fetchCouponItem({ jwtToken }),
    repeatedCheck(state),
  ].filter((request) => typeof request === 'object');
}

async function refresh(store: TaskTools, isDue: (request: { type: string }) => boolean) {
  // The thank-you page and the purchase report read the ordered lines, which the services take out of the bag.
  if (store.getState().newOrder.isPaying) return;
  const due = requestsOf(store.getState()).filter(isDue);
  if (!due.length) return;
  await Promise.all(due.map((request) => dispatchAndWait(store.dispatch, request)));
  await recheckCoupon(store);
}

/**
 * Brings everything that a purchase rests on up to date, after the services have refused a purchase or a change of the
 * bag. The shipments follow the lines. What is on screen stays meanwhile.
 */
export function refreshPurchase(store: TaskTools) {
  // A product page asks for its stock again when it is next shown.
  expire(store, fetchSizeInfo);
  const { cart, newOrder } = store.getState();
  // Brings the fee. Nothing waits for it, since an order with another fee than was shown is not placed.
  if (cart.isQuickComSelected && !newOrder.isPaying) store.dispatch(fetchHomeStaticBanners());
  return refresh(store, () => true);
}

/** `refreshPurchase` for those facts alone that are old, or whose last request failed. */
export const renewPurchase = (store: TaskTools) => refresh(store, (request) => isOld(store, request));
