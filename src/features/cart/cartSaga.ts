import { addFirebaseEvent, eventName } from '#/core/analytics';
import { setIsXUser } from '#/core/globalSlice';
import { backgroundTask, on, type Worker } from '#/core/store';
import { updateHeroCarouselData } from '#/features/home/homeSlice';
import { updateSaleHeroCarouselData } from '#/features/home/SaleHomeSlice';
import { updateShopList } from '#/features/home/shopSlice';
import { apiEndPoints, send } from '#/net';
import {
  type CartQuery,
  fetchCartItem,
  fetchCartItemFailure,
  fetchCartItemSuccess,
  fetchWalletBalance,
  fetchWalletBalanceFailure,
  fetchWalletBalanceSuccess,
  type WalletQuery,
} from './cartSlice';
import { type CartLine, type LoyaltyStatus } from './types';

const loadBag: Worker<CartQuery> = async ({ jwtToken, productDetails = false, refetch }, { getState }) => {
  const { data } = await send<{ data: { items: CartLine[] } }>({
    method: 'GET',
    url: `${apiEndPoints.cart}?product_details=${productDetails}`,
    jwtToken,
  });
  const { clickPost, home } = getState();
  return fetchCartItemSuccess({
    refetch,
    data,
    isQCEligible: clickPost.qcServiceable,
    eligibleDistanceInKm: home.homeStaticBanners.quick_com_info?.eligibleDistanceInKm,
  });
};

/** The wallet also says who is a member of the club, and members see other tiles. */
const loadWallet: Worker<WalletQuery> = async (query, { dispatch, getState }) => {
  const { data } = await send<{ data: LoyaltyStatus }>({
    method: 'GET',
    url: query.callV2 ? apiEndPoints.walletV2 : apiEndPoints.wallet,
    jwtToken: query.jwtToken,
  });
  const { is_active, is_eligible } = data.x_info;
  dispatch(fetchWalletBalanceSuccess(data));
  if (is_eligible && is_active) addFirebaseEvent(eventName.session_start_loggedin_x);
  dispatch(setIsXUser(is_active));
  if (!is_active || !query.updateXBanner) return;
  dispatch(updateHeroCarouselData({ isXUser: true, isQCEligible: getState().clickPost.qcServiceable }));
  dispatch(updateSaleHeroCarouselData(true));
  return updateShopList(true);
};

export const cartSaga = backgroundTask(
  on(fetchCartItem, loadBag, fetchCartItemFailure),
  on(fetchWalletBalance, loadWallet, fetchWalletBalanceFailure),
);
