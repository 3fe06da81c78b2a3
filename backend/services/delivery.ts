import type { FastifyInstance } from 'fastify';
import type { DeliveryEstimate } from '#/features/delivery/types';
import type { World } from '../world';
import { Refusal } from '../world/refusal';

type Query = { Querystring: { pincode?: string; lat?: string; long?: string; area_info?: string } };

export function delivery(app: FastifyInstance, world: World) {
  app.get<Query>('/main/orders/delivery-checker/v1', ({ query }): { data: DeliveryEstimate } => {
    const position = { lat: Number(query.lat), lon: Number(query.long) };
    const promise = world.delivery.promise({
      pincode: query.pincode,
      // A position that the app does not know arrives as the text "null".
      position: position.lat && position.lon ? position : undefined,
    });
    if (!promise) throw new Refusal('We do not deliver there yet', 404);
    return { data: { ...promise, area_info: query.area_info === 'false' ? [] : promise.area_info } };
  });
}
