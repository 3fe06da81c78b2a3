import type { FastifyInstance } from 'fastify';
import type { World } from '../world';
import { signedIn } from './signedIn';

/** Purchases are reported here, so that advertising can be paid for what it brought. */
export function marketing(app: FastifyInstance, world: World) {
  app.post('/admin/v1/marketing/capi', (request) => {
    signedIn(world, request);
    world.conversions.push(request.body);
    return { message: 'Recorded' };
  });
}
