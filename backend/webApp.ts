import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';

/** The app built for the browser. All files but the page itself bear a hash in their names and are kept for ever. */
export function webApp(app: FastifyInstance, folder: string) {
  app.register(fastifyStatic, {
    root: folder,
    decorateReply: false,
    preCompressed: true,
    cacheControl: false,
    setHeaders(response, path) {
      const isPage = /\.html(\.\w+)?$/.test(path);
      response.setHeader('cache-control', isPage ? 'no-cache' : 'public, max-age=31536000, immutable');
      response.setHeader('vary', 'accept-encoding');
    },
  });
}
