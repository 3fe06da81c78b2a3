import { z } from 'zod';
import type { App } from '../app';
import type { World } from '../world';
import { text } from './schemas';
import { signedIn } from './signedIn';

const purchase = z.looseObject({ eventId: text, value: z.number() });

/** Records purchases for advertising attribution. */
export function marketing(app: App, world: World) {
  app.post('/admin/v1/marketing/capi', { schema: { body: purchase } }, (request) => {
    signedIn(world, request);
    world.conversions.push(request.body);
    return { message: 'Recorded' };
  });
}
