/*
 * Joins the reducers of the core and feature slices into the one state tree of the app. Each
 * reducer is given only the state under its own key and returns the next value for it, so no slice
 * can read or change another one here. Every action still reaches all of them, which is how a
 * single action such as the end of a session can change many slices in one dispatch. If no slice
 * changes, the previous state object is returned as it is.
 */
import { combineReducers } from '@reduxjs/toolkit';
import { globalSlice } from '#/core/globalSlice';
import { themeSlice } from '#/core/theme';
import { loginSlice } from '#/features/account/loginSlice';
import { profileSlice } from '#/features/account/profileSlice';
import { profileUpdateSlice } from '#/features/account/profileUpdateSlice';
import { webViewSlice } from '#/features/account/webViewSlice';
import { newAddressSlice } from '#/features/address/newAddressSlice';
import { savedAddressSlice } from '#/features/address/savedAddressSlice';
import { searchAddressSlice } from '#/features/address/searchAddressSlice';
import { cartSlice } from '#/features/cart/cartSlice';
import { luckySizeSlice } from '#/features/cart/luckySizeSlice';
import { newOrderSlice } from '#/features/checkout/newOrderSlice';
import { userFeedbackSlice } from '#/features/checkout/userFeedbackSlice';
import { queltoXHistorySlice } from '#/features/club/queltoXHistorySlice';
import { streaksInfoSlice } from '#/features/club/streaksInfoSlice';
import { couponSlice } from '#/features/coupons/couponSlice';
import { creatorRegistrationSlice } from '#/features/creatorOnboarding/creatorRegistrationSlice';
import { creatorsSlice } from '#/features/creators/creatorsSlice';
import { clickPostSlice } from '#/features/delivery/clickPostSlice';
import { giftCardSlice } from '#/features/giftCards/giftCardSlice';
import { homeSlice } from '#/features/home/homeSlice';
import { plpSlice } from '#/features/listing/plpSlice';
import { npsSlice } from '#/features/orders/npsSlice';
import { orderDetailsSlice } from '#/features/orders/orderDetailsSlice';
import { ordersSlice } from '#/features/orders/ordersSlice';
import { refundsSlice } from '#/features/orders/refunds/refundsSlice';
import { ugcSlice } from '#/features/orders/ugcSlice';
import { PDPSlice } from '#/features/product/pdpSlice';
import { qcPLPSlice } from '#/features/quick/qcPLPSlice';
import { reelsSlice } from '#/features/reels/reelsSlice';
import { reviewsSlice } from '#/features/reviews/reviewsSlice';
import { SaleHomeSlice } from '#/features/sale/SaleHomeSlice';
import { plpSearchSlice } from '#/features/search/plpSearchSlice';
import { searchSlice } from '#/features/search/searchSlice';
import { shopSlice } from '#/features/shop/shopSlice';
import { storeLocatorSlice } from '#/features/stores/storeLocatorSlice';
import { wishListSlice } from '#/features/wishlist/wishListSlice';
import { wtwSlice } from '#/features/wtw/wtwSlice';

/**
 * The keys, not the slices' own names, are what selectors read, as in `state.cart.xEligibility`,
 * and what the keep-list is looked up by. They do not all follow the import names: `profileSlice`
 * lies under `profileLanding`, and `SaleHome`, `Refunds` and `Nps` start with a capital. Rename a
 * key together with its readers. A store created without preloaded state passes undefined to each
 * reducer, which then answers with its slice's initial state. The session test expects a slice
 * added here to be reset at log-out, except for fields that the keep-list names.
 */
export const rootReducer = combineReducers({
  theme: themeSlice.reducer,
  login: loginSlice.reducer,
  clickPost: clickPostSlice.reducer,
  global: globalSlice.reducer,
  plp: plpSlice.reducer,
  plpSearch: plpSearchSlice.reducer,
  pdp: PDPSlice.reducer,
  home: homeSlice.reducer,
  reels: reelsSlice.reducer,
  search: searchSlice.reducer,
  cart: cartSlice.reducer,
  wishList: wishListSlice.reducer,
  shop: shopSlice.reducer,
  coupon: couponSlice.reducer,
  newOrder: newOrderSlice.reducer,
  savedAddress: savedAddressSlice.reducer,
  newAddress: newAddressSlice.reducer,
  profileLanding: profileSlice.reducer,
  profileUpdate: profileUpdateSlice.reducer,
  orders: ordersSlice.reducer,
  storeLocator: storeLocatorSlice.reducer,
  orderDetails: orderDetailsSlice.reducer,
  userFeedback: userFeedbackSlice.reducer,
  reviews: reviewsSlice.reducer,
  wtw: wtwSlice.reducer,
  SaleHome: SaleHomeSlice.reducer,
  queltoXHistory: queltoXHistorySlice.reducer,
  Refunds: refundsSlice.reducer,
  Nps: npsSlice.reducer,
  streaksInfo: streaksInfoSlice.reducer,
  ugc: ugcSlice.reducer,
  giftCard: giftCardSlice.reducer,
  webView: webViewSlice.reducer,
  creatorRegistration: creatorRegistrationSlice.reducer,
  creators: creatorsSlice.reducer,
  qcPLP: qcPLPSlice.reducer,
  searchAddress: searchAddressSlice.reducer,
  luckySize: luckySizeSlice.reducer,
});
