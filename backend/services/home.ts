import { z } from 'zod';
import type { AppUpdate, HomeBanners, PromoTile } from '#/features/home/types';
import type { ListingResponse } from '#/features/listing/types';
import type { ShopList } from '#/features/shop/types';
import type { App } from '../app';
import type { World } from '../world';
import { listRoute, pageOf } from './lists';

/** The home tab and the shop tab. */
export function home(app: App, world: World) {
  const { catalogue, sale, shop } = world;

  /** Drops the sale's tiles once the sale is over. */
  const current = (tiles: PromoTile[]) =>
    tiles.filter((tile) => !tile.is_sale_banner || sale.phase() !== 'over');

  const withCountdown = (tiles: PromoTile[]) =>
    current(tiles).map((tile) => (tile.is_sale_banner ? { ...tile, ...sale.countdownFor(false) } : tile));

  app.get('/admin/v5/home/carousel/', () => withCountdown(shop.hero));
  app.get('/admin/v1/home/plus-store/carousel/', () => withCountdown(shop.hero_plus));
  app.get('/admin/v4/home/featured-category/', () => current(shop.categories));
  app.get('/admin/v1/home/plus-store/featured-category/', () => current(shop.categories_plus));
  app.get('/admin/v1/public/message-bar', () => ({ data: shop.message_bar }));

  app.get('/admin/v1/home/static/banners', (): { data: HomeBanners } => ({
    data: { ...shop.banners, quick_com_info: shop.quick_com_info },
  }));

  app.get('/main/home/app-update/v2', (): { data: Record<'android' | 'ios', AppUpdate> } => {
    const { newest, oldest } = world.appVersion;
    const versions = { hard: { update_version: oldest }, soft: { update_version: newest } };
    return { data: { android: versions, ios: versions } };
  });

  app.get('/main/products/new-and-popular/v2', listRoute, ({ query }): { data: ListingResponse } => ({
    data: pageOf(catalogue.list({ ...query.filters, sort_by: 'new_and_popular' }), query),
  }));

  app.get(
    '/main/search/shop/v6',
    { schema: { querystring: z.object({ store: z.string().optional() }) } },
    ({ query }): ShopList => (query.store === 'plus' ? shop.shop_tab_plus : shop.shop_tab),
  );
}
