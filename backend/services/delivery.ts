import { z } from 'zod';
import type { DeliveryEstimate } from '#/features/delivery/types';
import type { App } from '../app';
import type { World } from '../world';
import { Refusal } from '../world/refusal';
import { flag, maybe, numeric, pincode } from './schemas';

const querystring = z.object({
  pincode: maybe(pincode),
  lat: maybe(numeric),
  long: maybe(numeric),
  area_info: flag.default(true),
});

/** The delivery estimate for a pincode or a position. */
export function delivery(app: App, world: World) {
  app.get(
    '/main/orders/delivery-checker/v1',
    { schema: { querystring } },
    ({ query }): { data: DeliveryEstimate } => {
      const { pincode, lat, long } = query;
      const estimate = world.delivery.promise({
        pincode,
        position: lat && long ? { lat, lon: long } : undefined,
      });
      if (!estimate) throw new Refusal('We do not deliver there yet', 404);
      return { data: { ...estimate, area_info: query.area_info ? estimate.area_info : [] } };
    },
  );
}
