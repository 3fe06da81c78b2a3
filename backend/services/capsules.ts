import { z } from 'zod';
import type { CapsuleFeedPage, CapsuleFeedRequest, MediaClickEvent } from '#/features/reels/types';
import type { App } from '../app';
import type { World } from '../world';
import { summaryOf } from './lists';
import { id, text } from './schemas';

const capsuleId = z.union([text, z.number()]).transform(String);

const feedRequest = z.object({
  limit: z.int().min(1).max(100),
  viewed_ids: z.string().max(10_000),
  include: z.boolean().optional(),
  // A link can hold any id. A malformed one is ignored, like an unknown one.
  collection_id: capsuleId.optional().catch(undefined),
}) satisfies z.ZodType<CapsuleFeedRequest>;

const clickEvent = z.object({
  reference_id: capsuleId,
  media_type: z.literal('collection'),
  event: z.enum(['likes', 'shares', 'product_clicks', 'view_through']),
  media_url: text,
  thumbnail_url: text,
  products: z.array(id).max(100),
}) satisfies z.ZodType<MediaClickEvent>;

/** The short-video feed and its click stream. */
export function capsules(app: App, world: World) {
  const summaries = (ids: number[]) => ids.flatMap((each) => world.catalogue.byId(each) ?? []).map(summaryOf);

  app.post('/admin/v5/home/quelto-it/', { schema: { body: feedRequest } }, ({ body }): CapsuleFeedPage => {
    const firstId = body.include ? body.collection_id : undefined;
    const collections = world.capsules
      .next(body.limit, body.viewed_ids.split(','), firstId)
      .map((capsule) => ({
        ...capsule,
        pinned_product_ids: summaries(capsule.pinned_product_ids),
        plp_product_ids: summaries(capsule.plp_product_ids),
      }));
    return { collections, lastKey: collections.at(-1)?.id ?? null };
  });

  app.post('/main/products/clickstream/media/v1', { schema: { body: clickEvent } }, ({ body }) => {
    world.capsules.record(body.reference_id, body.event);
    return { message: 'Recorded' };
  });
}
