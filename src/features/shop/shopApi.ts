/*
 * Requests the shop's cards, from the plus address if asked, and passes the body through the shape
 * helpers, so that the slice gets defaults for category, filters and category_rank.
 */
import { apiEndPoints, send } from '#/net';
import { orDefault, recordsOf, required, stringsOf, withDefaults } from '#/net/shape';
import type { ShopList } from './types';

export async function fetchShop(isPlusStore: boolean): Promise<ShopList> {
  const url = isPlusStore ? `${apiEndPoints.shop}?store=plus` : apiEndPoints.shop;
  const body = required(await send<ShopList>({ method: 'GET', url }), 'category_rank');
  const data = recordsOf(body.data).map((card) => ({
    ...withDefaults(card, { category: '', filters: {} }),
    super_category: stringsOf(card.super_category),
  }));
  return { data, category_rank: orDefault(body.category_rank, {}) };
}
