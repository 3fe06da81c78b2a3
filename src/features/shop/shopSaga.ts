import { backgroundTask, on, type Worker } from '#/core/store';
import { fetchShop } from './shopApi';
import { fetchShopList, fetchShopListFailure, fetchShopListSuccess, type ShopQuery } from './shopSlice';

const loadShop: Worker<ShopQuery> = async ({ isXUser, isPlusStore }, { getState }) => {
  const { data, category_rank } = await fetchShop(isPlusStore);
  // The wallet response may have marked the shopper as a member meanwhile.
  return fetchShopListSuccess({ data, category_rank, isXUser: isXUser || getState().global.isXUser });
};

export const shopSaga = backgroundTask(
  on(fetchShopList, loadShop, fetchShopListFailure, { query: (state) => state.shop.shopQuery }),
);
