import { isIP } from 'node:net';
import { hostname } from 'node:os';
import type { App } from './app';
import { Refusal } from './world/refusal';

declare module 'fastify' {
  interface FastifyContextConfig {
    /** No other origin may read this route's responses. True by default for routes under `/phone/api`. */
    sameOrigin?: boolean;
  }
}

/** Names that nobody can register: those without a dot, and the domains of home and office networks. */
const localName = /^[^.]+$|[^.]\.(local|internal|home\.arpa)$/;

/** Any other name can be pointed at this machine by a web page's owner, which gives that page the same origin. */
const isOwnName = (name: string) =>
  localName.test(name) || name === hostname().toLowerCase() || isIP(name.replace(/[[\]]/g, '')) > 0;

/**
 * Opens the routes to every origin, because the app runs on another port in development; the phone page's API
 * shows one-time codes and stays closed. The matched route decides, since many URLs lead to it ("//phone/api").
 */
export function cors(app: App) {
  app.addHook('onRoute', (route) => {
    const { url, method } = route;
    const config = { sameOrigin: /^\/phone\/api(\/|$)/.test(url), ...route.config };
    route.config = config;
    // A preflight has to match a closed route too, or it would be allowed below.
    if (config.sameOrigin && method !== 'OPTIONS' && !app.hasRoute({ method: 'OPTIONS', url })) {
      app.options(url, { config: { sameOrigin: true } }, (_, reply) => reply.code(204).send());
    }
  });

  app.addHook('onRequest', async (request, reply) => {
    if (request.routeOptions.config.sameOrigin) {
      // The `Host` header alone: a foreign page can send any other one, such as "X-Forwarded-Host: localhost".
      if (isOwnName(request.hostname.toLowerCase().replace(/\.$/, ''))) return;
      throw new Refusal(
        "The codes are in the terminal. This page shows them, and the staff's desks, only at localhost or at the address of this machine.",
        403,
      );
    }
    reply.header('access-control-allow-origin', '*');
    if (request.method !== 'OPTIONS') return;
    return reply
      .headers({
        'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE',
        'access-control-allow-headers': request.headers['access-control-request-headers'] ?? '*',
        'access-control-max-age': '600',
      })
      .code(204)
      .send();
  });
}
