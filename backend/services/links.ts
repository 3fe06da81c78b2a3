import { z } from 'zod';
import type { App } from '../app';
import type { World } from '../world';
import { Refusal } from '../world/refusal';
import { text } from './schemas';

/** Resolves a slug of the web site to a listing. */
export function links(app: App, { catalogue, shop }: World) {
  const addressOf = (type: string) => `men-${type.toLowerCase().replace(/[^a-z]+/g, '-')}`;
  const types = new Set(catalogue.products.map((product) => product.shopify_product_type));
  const pages = new Map<string, { type: string; target_id: string; title: string }>();
  for (const type of types)
    pages.set(addressOf(type), { type: 'product_type', target_id: type, title: type });
  for (const { slug, collection_id, title } of shop.collections) {
    pages.set(slug, { type: 'collection', target_id: collection_id, title });
  }

  app.get('/admin/v1/slugs', { schema: { querystring: z.object({ slug: text }) } }, ({ query: { slug } }) => {
    const page = pages.get(slug);
    if (!page) throw new Refusal('There is no such page', 404);
    return { ...page, filters: {} };
  });
}
