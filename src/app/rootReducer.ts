import { combineReducers } from '@reduxjs/toolkit';
import { globalSlice } from '#/core/globalSlice';
import { themeSlice } from '#/core/theme';
import { homeSlice } from '#/features/home/homeSlice';

/** Holds the place of a feature that is not built yet: nothing in it, and no action changes it. */
const empty: Readonly<Record<string, never>> = {};
const notBuilt = () => empty;

/** The whole state of the app, one member a slice. */
export const rootReducer = combineReducers({
  theme: themeSlice.reducer,
  login: notBuilt,
  clickPost: notBuilt,
  global: globalSlice.reducer,
  plp: notBuilt,
  plpSearch: notBuilt,
  pdp: notBuilt,
  home: homeSlice.reducer,
  reels: notBuilt,
  search: notBuilt,
  cart: notBuilt,
  wishList: notBuilt,
  shop: notBuilt,
  coupon: notBuilt,
  newOrder: notBuilt,
  savedAddress: notBuilt,
  newAddress: notBuilt,
  profileLanding: notBuilt,
  profileUpdate: notBuilt,
  orders: notBuilt,
  storeLocator: notBuilt,
  orderDetails: notBuilt,
  userFeedback: notBuilt,
  reviews: notBuilt,
  wtw: notBuilt,
  SaleHome: notBuilt,
  queltoXHistory: notBuilt,
  Refunds: notBuilt,
  Nps: notBuilt,
  streaksInfo: notBuilt,
  ugc: notBuilt,
  giftCard: notBuilt,
  webView: notBuilt,
  creatorRegistration: notBuilt,
  creators: notBuilt,
  qcPLP: notBuilt,
  searchAddress: notBuilt,
  luckySize: notBuilt,
});
