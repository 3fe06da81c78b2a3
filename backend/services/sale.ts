import { indianOffset } from '#/core/utils/timeUnits';
import type { PromoTile } from '#/features/home/types';
import type { ListingResponse } from '#/features/listing/types';
import type { LaunchingSoonOffer } from '#/features/wtw/types';
import type { App } from '../app';
import type { World } from '../world';
import { isoTime } from '../world/dates';
import { listRoute, pageOf } from './lists';
import { signedIn } from './signedIn';

/** Sale times are sent in Indian local time, formatted as if they were UTC. */
const indianClock = (time: number) => isoTime(time + indianOffset);

/** Sale, drop and new-arrivals endpoints. */
export function sale(app: App, world: World) {
  const { catalogue, shop } = world;

  /**
   * Until the sale ends, the first tile counts down, for members to their earlier opening. It does so without
   * `is_sale_banner`, with which a tap would open the page that it stands on.
   */
  app.get('/admin/v2/sale/carousel/', (): PromoTile[] => {
    const [first, ...rest] = shop.sale.carousel;
    if (world.sale.phase() === 'over') return shop.sale.carousel;
    return [
      { ...first, ...world.sale.countdownFor(true), x_visibility: 'x_only' },
      { ...first, ...world.sale.countdownFor(false), x_visibility: 'non_x_only', id: `${first.id}-non-x` },
      ...rest,
    ];
  });
  app.get('/admin/v1/sale/offers/', () => {
    const now = world.clock.now();
    // The names quote sale prices, which apply to everyone only while the sale runs.
    if (now > world.sale.end()) return shop.sale.offers.map((tile) => ({ ...tile, name: tile.cta }));
    if (now >= world.sale.start()) return shop.sale.offers;
    return shop.sale.offers.map((tile) => ({ ...tile, name: `${tile.cta} in the sale` }));
  });
  app.get('/admin/v1/wtw/new-arrivals/carousel/', () => shop.new_arrivals.carousel);

  app.get('/main/search/sale-feed', listRoute, ({ query }): { data: ListingResponse } => ({
    data: pageOf(
      catalogue.list(query.filters).filter((product) => world.sale.has(product.shopify_product_id)),
      query,
    ),
  }));

  app.get('/main/search/new-feed', listRoute, ({ query }): { data: ListingResponse } => {
    const { days, new_feed_sting } = shop.new_arrivals;
    const products = catalogue.list({
      published_at: String(days),
      sort_by: 'published_at',
      ...query.filters,
    });
    return { data: { ...pageOf(products, query), new_feed_sting, recent_published_count: products.length } };
  });

  app.get('/admin/v1/public/launching_soon', (): { data: LaunchingSoonOffer } => ({
    data: {
      sku_list: world.drop.skus(),
      offer_details: {
        ...shop.drop.offer_details,
        start_time: world.drop.start(),
        end_time: world.drop.end(),
      },
      saleInfo: {
        ...shop.sale.info,
        sale_start_time: indianClock(world.sale.start()),
        sale_end_time: indianClock(world.sale.end()),
      },
    },
  }));

  app.get('/admin/v1/public/launching_soon/products', listRoute, ({ query }): { data: ListingResponse } => ({
    data: pageOf(catalogue.launching(query.filters), query),
  }));

  /** Released products of the same types as the drop's. */
  app.get(
    '/admin/v1/public/launching_soon/similar-products',
    listRoute,
    ({ query }): { data: ListingResponse } => {
      const types = catalogue.launching().map((product) => product.shopify_product_type);
      const products = catalogue.list({ product_type: types.join(), ...query.filters });
      return { data: { ...pageOf(products, query), query: { page: query.page ?? 1 } } };
    },
  );

  app.post('/main/tasks/notify', (request) => {
    world.remindOfSale(signedIn(world, request).phone);
    return { message: 'We will wake you' };
  });
}
