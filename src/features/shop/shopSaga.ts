/*
 * Connects fetchShopList to the request and its success or failure action, with shopQuery as the
 * counter that tells stale responses apart.
 */
import { backgroundTask, on, type Worker } from '#/core/store';
import { fetchShop } from './shopApi';
import { fetchShopList, fetchShopListFailure, fetchShopListSuccess, type ShopQuery } from './shopSlice';

const loadShop: Worker<ShopQuery> = async ({ isPlusStore }) =>
  fetchShopListSuccess(await fetchShop(isPlusStore));

export const shopSaga = backgroundTask(
  on(fetchShopList, loadShop, fetchShopListFailure, { query: (state) => state.shop.shopQuery }),
);
