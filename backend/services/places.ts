import { z } from 'zod';
import type { PincodePosition } from '#/features/address/types';
import type { App } from '../app';
import type { World } from '../world';
import { Refusal } from '../world/refusal';
import { numeric, pincode, text } from './schemas';
import { signedIn } from './signedIn';

/** Reverse geocoding, place search and the position of a pincode. */
export function places(app: App, world: World) {
  app.post(
    '/main/users/get-address',
    { schema: { body: z.object({ lat: numeric, long: numeric }) } },
    (request) => {
      signedIn(world, request);
      return { data: world.geography.addressAt({ lat: request.body.lat, lon: request.body.long }) };
    },
  );

  app.post('/main/users/search-address', { schema: { body: z.object({ query: text }) } }, (request) => {
    signedIn(world, request);
    return { data: world.geography.search(request.body.query) };
  });

  app.post('/main/users/place-details', { schema: { body: z.object({ place_id: text }) } }, (request) => {
    signedIn(world, request);
    return { data: world.geography.details(request.body.place_id) };
  });

  app.get(
    '/main/users/get-location-info',
    { schema: { querystring: z.object({ pincode }) } },
    ({ query }): PincodePosition => {
      const [info] = world.delivery.area(query.pincode)?.area_info ?? [];
      if (!info) throw new Refusal('This pincode is not known', 404);
      return { latitude: info.latitude, longitude: info.longitude };
    },
  );
}
