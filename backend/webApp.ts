import fastifyStatic from '@fastify/static';
import type { App } from './app';

/** The app built for the browser. Every file but the page has a hash in its name, so it is cached for good. */
export function webApp(app: App, folder: string) {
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
