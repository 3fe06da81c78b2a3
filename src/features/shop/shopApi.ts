import { apiEndPoints, send } from '#/net';
import { orDefault, recordsOf, required } from '#/net/shape';
import type { ShopList } from './types';

export async function fetchShop(isPlusStore: boolean): Promise<ShopList> {
  const url = isPlusStore ? `${apiEndPoints.shop}?store=plus` : apiEndPoints.shop;
  const body = required(await send<ShopList>({ method: 'GET', url }), 'category_rank');
  return { data: recordsOf(body.data), category_rank: orDefault(body.category_rank, {}) };
}
