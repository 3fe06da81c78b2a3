import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyInstance } from 'fastify';

/** How a path misbehaves: a status alone, "hang" for an answer that never comes, or the parts put together. */
export type Fault =
  | number
  | 'hang'
  | {
      status?: number;
      body?: unknown;
      /** Milliseconds until the answer; without `status` and `body` the right one. */
      late?: number;
      /** So many times only, then the path is well again. */
      times?: number;
    };

type Entry = { matches(method: string, path: string): boolean; fault: Exclude<Fault, number>; left: number };

/**
 * `path` is a path as the app's endpoint table has it ("/v5/home/carousel/") or with the service in front
 * ("/admin/v5/home/carousel/"). A method may stand before it ("POST /carts/cart-items/v2"); `*` stands for
 * anything, `{id}` for one part.
 */
function matcher(pattern: string): Entry['matches'] {
  const [, method, path] = /^(?:([A-Z]+) )?([^?]*)/.exec(pattern) ?? [];
  const source = path
    .replace(/\/$/, '')
    .replace(/[.+^$()[\]\\|]/g, '\\$&')
    .replace(/\{\w+\}/g, '[^/]+')
    .replace(/\*/g, '.*');
  const wanted = new RegExp(`^(?:/[a-z-]+)?${source}/?$`);
  return (actualMethod, actualPath) => (!method || method === actualMethod) && wanted.test(actualPath);
}

/** Lets tests see the app with services that are down, slow or wrong. */
export function faults(app: FastifyInstance) {
  let entries: Entry[] = [];

  app.addHook('onRequest', async (request, reply) => {
    const path = request.url.split('?')[0];
    const entry = entries.find((each) => each.matches(request.method, path));
    if (!entry || request.method === 'OPTIONS') return;
    entry.left -= 1;
    if (!entry.left) entries = entries.filter((each) => each !== entry);
    if (entry.fault === 'hang') {
      reply.hijack();
      return;
    }
    const { status, body, late } = entry.fault;
    if (late) await wait(late, undefined, { ref: false });
    if (status || body !== undefined) {
      return reply.code(status ?? 200).send(body ?? { message: 'Something went wrong' });
    }
  });

  return {
    /** Makes a path misbehave until the function that comes back is called, or so many times. */
    fail(path: string, fault: Fault) {
      const full = typeof fault === 'number' ? { status: fault } : fault;
      const times = full === 'hang' ? undefined : full.times;
      const entry: Entry = { matches: matcher(path), fault: full, left: times ?? Number.POSITIVE_INFINITY };
      entries.unshift(entry);
      return () => {
        entries = entries.filter((each) => each !== entry);
      };
    },
    /** Everything answers as it should again. */
    heal() {
      entries = [];
    },
  };
}
