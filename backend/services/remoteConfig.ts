import { searchProductTypes, searchRedirection } from '#/core/remoteConfig/defaults';
import type { App } from '../app';
import type { World } from '../world';

/** Settings that change without a new version of the app. Every value is a string; objects are JSON. */
export function remoteConfig(app: App, { shop }: World) {
  const values = {
    ...shop.remote_config,
    SearchProductTypes: { ...searchProductTypes, ...shop.search.product_types },
    SearchRedirection: { ...searchRedirection, ...shop.search.redirections },
    TopSearches: shop.search.top_searches,
  };
  app.get('/remote-config', () =>
    Object.fromEntries(
      Object.entries(values).map(([key, value]) => [
        key,
        typeof value === 'string' ? value : JSON.stringify(value),
      ]),
    ),
  );
}
