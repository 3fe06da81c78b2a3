import type { StoreList } from '#/features/stores/types';
import type { App } from '../app';
import type { World } from '../world';

/** The store locator's list. */
export function stores(app: App, { shop }: World) {
  app.get(
    '/admin/v1/stores/public',
    (): StoreList => ({
      stores: shop.stores.map(({ id, name, address, city, state, poc, maps_link }) => ({
        id,
        name,
        address,
        city,
        state,
        poc,
        maps_link,
      })),
      total: shop.stores.length,
    }),
  );
}
