/*
 * Starts the sagas of all features side by side from one root generator. Each entry of the list is
 * called without arguments, so a saga takes what it needs from the store and from actions. A new
 * feature's saga has to be added to the list, or nothing here starts it.
 */
import { all, call } from 'redux-saga/effects';
import { loginSaga } from '#/features/account/loginSaga';
import { profileLandingSaga } from '#/features/account/profileLandingSaga';
import { profileUpdateSaga } from '#/features/account/profileUpdateSaga';
import { newAddressSaga } from '#/features/address/newAddressSaga';
import { savedAddressSaga } from '#/features/address/savedAddressSaga';
import { cartSaga } from '#/features/cart/cartSaga';
import { luckySizeSaga } from '#/features/cart/luckySizeSaga';
import { postNewOrderSaga } from '#/features/checkout/postNewOrderSaga';
import { postUserFeedbackListSaga } from '#/features/checkout/userFeedbackSaga';
import { queltoXHistorySaga } from '#/features/club/queltoXHistorySaga';
import { streaksInfoSaga } from '#/features/club/streaksInfoSaga';
import { couponSage } from '#/features/coupons/couponSaga';
import { clickPostSaga } from '#/features/delivery/clickPostSaga';
import { giftCardSaga } from '#/features/giftCards/giftCardSaga';
import { homepageSaga } from '#/features/home/homeSaga';
import { plpSaga } from '#/features/listing/plpSaga';
import { NpsSaga } from '#/features/orders/npsSaga';
import { orderDetailsSaga } from '#/features/orders/orderDetailsSaga';
import { ordersSaga } from '#/features/orders/ordersSaga';
import { RefundsSaga } from '#/features/orders/refunds/refundsSaga';
import { ugcSaga } from '#/features/orders/ugcSaga';
import { pdpSaga } from '#/features/product/pdpSaga';
import { qcPLPSaga } from '#/features/quick/qcPLPSaga';
import { reviewsSaga } from '#/features/reviews/reviewsSaga';
import { SaleHomepageSaga } from '#/features/sale/SaleHomepageSaga';
import { plpSearchSaga } from '#/features/search/plpSearchSaga';
import { searchSaga } from '#/features/search/searchSaga';
import { shopSaga } from '#/features/shop/shopSaga';
import { storeLocatorSaga } from '#/features/stores/storeLocatorSaga';
import { wishListSaga } from '#/features/wishlist/wishListSaga';
import { wtwSaga } from '#/features/wtw/wtwSaga';
import { sessionSaga } from './sessionSaga';

/** One background task per feature that makes requests. */
const tasks = [
  sessionSaga,
  clickPostSaga,
  homepageSaga,
  cartSaga,
  luckySizeSaga,
  postNewOrderSaga,
  ordersSaga,
  orderDetailsSaga,
  couponSage,
  giftCardSaga,
  wishListSaga,
  shopSaga,
  SaleHomepageSaga,
  savedAddressSaga,
  newAddressSaga,
  loginSaga,
  profileUpdateSaga,
  profileLandingSaga,
  queltoXHistorySaga,
  streaksInfoSaga,
  postUserFeedbackListSaga,
  wtwSaga,
  plpSaga,
  plpSearchSaga,
  qcPLPSaga,
  storeLocatorSaga,
  RefundsSaga,
  searchSaga,
  ugcSaga,
  NpsSaga,
  pdpSaga,
  reviewsSaga,
];

export function* rootSaga() {
  // `call` only describes a start; `all` then starts the tasks in list order without waiting for
  // one to finish before the next, and completes when the last one does. An error that escapes a
  // task aborts the whole `all`: the tasks still running are cancelled and the error leaves the
  // root saga. A feature therefore has to catch its request errors itself, or one failed request
  // would stop the background work of the others.
  yield all(tasks.map((task) => call(task)));
}
