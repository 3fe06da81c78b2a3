import { useOnShown } from '#/core/hooks/useOnReturn';
import { type RootState, renew, useAppStore } from '#/core/store';
import { fetchCartItem, fetchWalletBalance } from '#/features/cart/cartSlice';
import { repeatedCheck } from '#/features/delivery/choosePlace';
import { fetchHomeStaticBanners } from '#/features/home/homeSlice';
import { fetchWishListItem } from '#/features/wishlist/wishListSlice';
import { fetchLaunchingSoonOffer } from '#/features/wtw/wtwSlice';

/** What any screen may show: sale and drop, quick delivery, the delivery estimate, and the shopper's own counts. */
function sharedFacts(state: RootState) {
  const jwtToken = state.login.loginAccessToken;
  const check = repeatedCheck(state);
  return [
    fetchLaunchingSoonOffer(true),
    fetchHomeStaticBanners(),
    // A count alone would leave a bag that failed to load as it is.
    fetchCartItem({ jwtToken, refetch: state.cart.isBagLoaded || state.cart.hasBagFailed }),
    ...(check ? [check] : []),
    ...(jwtToken ? [fetchWishListItem({ jwtToken }), fetchWalletBalance({ jwtToken })] : []),
  ];
}

/** Renews them when the screen, or the app on it, comes to the front with old or failed ones. */
export function useFreshFacts() {
  const store = useAppStore();
  useOnShown(() => renew(store, sharedFacts(store.getState())));
}
