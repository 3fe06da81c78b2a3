import type { FastifyInstance } from 'fastify';
import { searchProductTypes } from '#/core/remoteConfig/defaults';
import type { World } from '../world';

/** Settings that change without a new version of the app. Every value goes out as text, records as JSON text. */
export function remoteConfig(app: FastifyInstance, { shop }: World) {
  const values = {
    ...shop.remote_config,
    SearchProductTypes: { ...searchProductTypes, ...shop.search.product_types },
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
