import { backgroundTask, on, type Worker } from '#/core/store';
import { fetchShop } from './shopApi';
import { fetchShopList, fetchShopListFailure, fetchShopListSuccess, type ShopQuery } from './shopSlice';

const loadShop: Worker<ShopQuery> = async ({ isXUser, isPlusStore }, { getState }) => {
  const { data, category_rank } = await fetchShop(isPlusStore);
  if (!data || !category_rank) throw new Error('the answer is no list of the shop');
  // Meanwhile the wallet may have told that the shopper is a member.
  return fetchShopListSuccess({ data, category_rank, isXUser: isXUser || getState().global.isXUser });
};

export const shopSaga = backgroundTask(
  on(fetchShopList, loadShop, fetchShopListFailure, { query: (state) => state.shop.shopQuery }),
);
