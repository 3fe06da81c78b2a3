import { dirname } from 'node:path';
import { z } from 'zod';
import type { App } from '../app';
import { numeric } from '../services/schemas';
import type { World } from '../world';
import { drawTile } from './tiles';

const index = numeric.pipe(
  z
    .int()
    .min(0)
    .max(2 ** 19),
);
const params = z.object({
  mode: z.enum(['light', 'dark']),
  z: numeric.pipe(z.int().min(12).max(19)),
  x: index,
  y: index,
});

/** The map page that the app shows where it has no Google map, and its tiles. */
export function map(app: App, world: World) {
  const localities = world.shop.pincodes.flatMap((area) => area.area_info);

  app.get('/map', (_, reply) => reply.sendFile('map/index.html', { maxAge: 0 }));
  app.get('/map/map.js', (_, reply) => reply.sendFile('map/map.js', { maxAge: 0 }));
  for (const file of ['leaflet.js', 'leaflet.css']) {
    app.get(`/map/${file}`, (_, reply) => reply.sendFile(file, dirname(require.resolve('leaflet'))));
  }

  // A Buffer, because the services' serializer would turn a string into JSON.
  app.get('/map/:mode/:z/:x/:y', { schema: { params } }, (request, reply) =>
    reply
      .type('image/svg+xml')
      .header('cache-control', 'public, max-age=86400')
      .send(Buffer.from(drawTile(request.params, localities))),
  );
}
