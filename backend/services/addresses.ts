import { z } from 'zod';
import type { AddressSaved, AreaRecord } from '#/features/address/types';
import type { App } from '../app';
import type { World } from '../world';
import { id, maybe, numeric, phone, pincode, text } from './schemas';
import { signedIn } from './signedIn';

const line = (length: number) => z.string().trim().min(1).max(length);

const address = z.object({
  name: line(100),
  phone,
  address1: line(300),
  address2: line(100),
  city: line(100),
  province: line(100),
  zip: pincode,
  default: z.boolean().default(false),
  lat: maybe(numeric.pipe(z.number().min(-90).max(90))),
  long: maybe(numeric.pipe(z.number().min(-180).max(180))),
});

/** Writes to the address book, which is read with the customer's details, and the localities of a pincode. */
export function addresses(app: App, world: World) {
  app.post(
    '/main/users/address/v3',
    { schema: { body: address } },
    (request): AddressSaved => ({
      address_id: world.addresses.save(signedIn(world, request), request.body),
    }),
  );

  app.post(
    '/main/users/address/v4',
    { schema: { body: address.extend({ id: maybe(id) }) } },
    (request): AddressSaved => {
      const { id: addressId, ...fields } = request.body;
      return { address_id: world.addresses.save(signedIn(world, request), fields, addressId) };
    },
  );

  app.delete(
    '/main/users/address/v2',
    { schema: { querystring: z.object({ address_id: id }) } },
    (request) => {
      world.addresses.remove(signedIn(world, request), request.query.address_id);
      return {};
    },
  );

  app.get(
    '/main/users/area-info',
    { schema: { querystring: z.object({ postalcode: text }) } },
    ({ query }): AreaRecord[] => world.addresses.servedArea(query.postalcode).area_info,
  );
}
