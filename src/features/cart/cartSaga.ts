import { all, call } from 'redux-saga/effects';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { setIsXUser } from '#/core/globalSlice';
import { backgroundTask, on, type Worker } from '#/core/store';
import { onPage } from '#/core/store/paging';
import { globalPageLimit } from '#/core/vocabulary';
import { fetchTrending } from '#/features/search/searchApi';
import { cartAPIs, fetchAddOns, readListing } from './cartApi';
import * as cart from './cartSlice';
import { linesSaga } from './linesSaga';
import type { AddOnsQuery, ProductsQuery, RecommendationsQuery } from './productsState';
import type { WalletQuery } from './types';

/** The wallet response also says who is a member of the club. */
const fetchWallet: Worker<WalletQuery> = async (query, { dispatch }) => {
  const data = await cartAPIs.fetchWalletBalance(query.jwtToken, query.callV2);
  dispatch(cart.fetchWalletBalanceSuccess(data));
  if (!data.x_info) return;
  const { is_active, is_eligible } = data.x_info;
  if (is_eligible && is_active) addFirebaseEvent(eventName.session_start_loggedin_x);
  return setIsXUser(is_active);
};

const fetchCartProductsSaga: Worker<ProductsQuery> = async ({ productIds }) =>
  cart.fetchCartProductsSuccess({ productIds, data: await cartAPIs.fetchCartProducts(productIds) });

const fetchFreeGiftProductListSaga: Worker<ProductsQuery> = async ({ productIds }) =>
  cart.fetchFreeGiftProductListSuccess(await cartAPIs.fetchCartProducts(productIds));

const cartRecommendationSaga: Worker<RecommendationsQuery & { page: number }> = async (query) =>
  cart.fetchCartRecommendationsSuccess(
    readListing(await fetchTrending({ ...query, limit: globalPageLimit })),
  );

const cartAddOnSaga: Worker<AddOnsQuery & { page: number }> = async ({ page, productTypes }) =>
  cart.fetchAddOnWidgetDataSuccess(readListing(await fetchAddOns(page, globalPageLimit, productTypes)));

const readsSaga = backgroundTask(
  on(cart.fetchWalletBalance, fetchWallet, cart.fetchWalletBalanceFailure, { queue: 'wallet' }),
  on(cart.fetchCartProducts, fetchCartProductsSaga, cart.fetchCartProductsFailure),
  on(cart.fetchFreeGiftProductList, fetchFreeGiftProductListSaga, cart.fetchFreeGiftProductListFailure),
  onPage(
    cart.fetchCartRecommendations,
    cartRecommendationSaga,
    cart.fetchCartRecommendationsFailure,
    (state) => state.cart.recommendationsPaging,
  ),
  onPage(
    cart.fetchAddOnWidgetData,
    cartAddOnSaga,
    cart.fetchAddOnWidgetDataFailure,
    (state) => state.cart.addOnsPaging,
  ),
);

export function* cartSaga(): Generator {
  yield all([call(linesSaga), call(readsSaga)]);
}
