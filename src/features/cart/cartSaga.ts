import { addFirebaseEvent, eventName } from '#/core/analytics';
import { setIsXUser } from '#/core/globalSlice';
import { backgroundTask, on, type Worker } from '#/core/store';
import { quickReach } from '#/features/delivery/quickDelivery';
import { updateHeroCarouselData } from '#/features/home/homeSlice';
import { updateSaleHeroCarouselData } from '#/features/sale/SaleHomeSlice';
import { updateShopList } from '#/features/shop/shopSlice';
import { fetchBag, fetchWallet, putIntoBag } from './cartApi';
import {
  addCartItem,
  addCartItemFailure,
  addCartItemSuccess,
  type CartAdd,
  type CartQuery,
  fetchCartItem,
  fetchCartItemFailure,
  fetchCartItemSuccess,
  fetchWalletBalance,
  fetchWalletBalanceFailure,
  fetchWalletBalanceSuccess,
  type WalletQuery,
} from './cartSlice';
import { addItemsToCart } from './guestBag';

const add: Worker<CartAdd> = async (request, { getState }) => {
  const { cartProductList } = getState().cart;
  const data = await (request.jwtToken
    ? putIntoBag(request)
    : addItemsToCart(request.params, request.method === 'PUT'));
  const before = cartProductList.find((line) => line.product_variant_id === data.product_variant_id);
  const added = before ? data.quantity - before.quantity : request.params.quantity;
  return addCartItemSuccess({
    data,
    added,
    addToList: request.addToList,
    needSuccess: request.needSuccess,
  });
};

const loadBag: Worker<CartQuery> = async (query, { getState }) => {
  const data = await fetchBag(query);
  const state = getState();
  return fetchCartItemSuccess({
    refetch: query.refetch,
    data,
    isQCEligible: state.clickPost.qcServiceable,
    eligibleDistanceInKm: quickReach(state),
  });
};

/** The wallet also says who is a member of the club, and members see other tiles. */
const loadWallet: Worker<WalletQuery> = async (query, { dispatch, getState }) => {
  const data = await fetchWallet(query);
  const { is_active, is_eligible } = data.x_info;
  dispatch(fetchWalletBalanceSuccess(data));
  if (is_eligible && is_active) addFirebaseEvent(eventName.session_start_loggedin_x);
  dispatch(setIsXUser(is_active));
  if (!is_active || !query.updateXBanner) return;
  dispatch(updateHeroCarouselData({ isXUser: true, isQCEligible: getState().clickPost.qcServiceable }));
  dispatch(updateSaleHeroCarouselData(true));
  return updateShopList(true);
};

/** Each change counts from the bag that the previous one left, and a fetch sees them all. */
const inBagQueue = { queue: 'bag' };

export const cartSaga = backgroundTask(
  on(addCartItem, add, ({ params }: CartAdd) => addCartItemFailure(params.product_id), inBagQueue),
  on(fetchCartItem, loadBag, fetchCartItemFailure, inBagQueue),
  on(fetchWalletBalance, loadWallet, fetchWalletBalanceFailure),
);
