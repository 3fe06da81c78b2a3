import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import {
  addClevertapEvent,
  addFirebaseEvent,
  addFirebaseScreen,
  eventName,
  logFacebookEvent,
  screenName,
} from '#/core/analytics';
import { setIsLoggedInInThisSession } from '#/core/globalSlice';
import { useOnShown } from '#/core/hooks/useOnReturn';
import { useAppSelector, useAppStore } from '#/core/store';
import { needCustomer } from '#/features/account/needCustomer';
import { fetchCouponItem } from '#/features/coupons/couponSlice';
import { logFailure } from '#/net';
import { moveGuestLinesLeft } from './bagChanges';
import {
  callWalletDataOnProfile,
  fetchCartItem,
  fetchWalletBalance,
  setIsQuickComSelected,
} from './cartSlice';
import { hasPrice } from './lines';
import { selectCartTotals } from './prices';
import { renewPurchase } from './refreshPurchase';

/** Keeps the bag, and what checkout will need, current while the bag screen is in front. */
export function useFetchCart(fromDeepLinking = false) {
  const store = useAppStore();
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  const isLoaded = useAppSelector(({ cart }) => cart.isBagLoaded && !cart.isBagHeld);
  const lacksPrice = useAppSelector(({ cart }) =>
    cart.cartProductList.some((line) => !hasPrice(line) && !line.isGone),
  );

  const fetchCart = useCallback(() => {
    // Read from the store: a screen that was covered during the sign-in regains focus before it renders the token.
    store.dispatch(fetchCartItem({ jwtToken: store.getState().login.loginAccessToken, refetch: true }));
  }, [store]);

  useEffect(() => {
    addFirebaseScreen(screenName.Cart);
  }, []);

  // A signed-in bag does not list guest lines, so those that failed to move at the sign-in are sent again.
  useOnShown(() => void moveGuestLinesLeft(store).catch((error) => logFailure('guest bag', error)));

  useFocusEffect(
    useCallback(() => {
      const { dispatch } = store;
      const { cart, coupon, global } = store.getState();
      if (jwtToken) {
        dispatch(fetchWalletBalance({ jwtToken }));
        dispatch(callWalletDataOnProfile(false));
        if (!coupon.couponItemList.length) dispatch(fetchCouponItem({ jwtToken }));
      }
      addFirebaseEvent(eventName.View_Cart);
      logFacebookEvent(eventName.View_Cart);
      dispatch(setIsQuickComSelected(null));
      if (fromDeepLinking || !cart.cartProductList.length || global.isLoggedInInThisSession) fetchCart();
      if (global.isLoggedInInThisSession) dispatch(setIsLoggedInInThisSession(false));
    }, [store, jwtToken, fromDeepLinking, fetchCart]),
  );

  // After the requests above, which are sent at each opening.
  useOnShown(() => void renewPurchase(store));

  useFocusEffect(
    useCallback(() => {
      if (lacksPrice) fetchCart();
    }, [lacksPrice, fetchCart]),
  );

  // For the saved addresses.
  useEffect(() => {
    if (jwtToken && isLoaded) needCustomer(store);
  }, [store, jwtToken, isLoaded]);

  return { isLoading: !isLoaded, lacksPrice, fetchCart };
}

/** Logs the bag's value whenever the grand total changes. */
export function useViewCartEvent() {
  const store = useAppStore();
  const value = useAppSelector((state) => selectCartTotals(state).grandTotal);
  useEffect(() => {
    const { totalCartValue, couponDiscount: discount, pricedLines } = selectCartTotals(store.getState());
    if (totalCartValue > 0)
      addClevertapEvent(eventName.View_Cart, { quantity: pricedLines.length, value, discount });
  }, [store, value]);
}
