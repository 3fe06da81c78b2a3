import { type FastifyInstance } from 'fastify';
import { type World } from '../world';

/** Every value goes out as text; records and lists as JSON text. */
export function remoteConfig(app: FastifyInstance, world: World) {
  app.get('/remote-config', () =>
    Object.fromEntries(
      Object.entries(world.shop.remote_config).map(([key, value]) => [
        key,
        typeof value === 'string' ? value : JSON.stringify(value),
      ]),
    ),
  );
}
