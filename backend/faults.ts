import { setTimeout as wait } from 'node:timers/promises';
import type { App } from './app';

/** How a path misbehaves: a status, "hang" for no response at all, or a combination. */
export type Fault =
  | number
  | 'hang'
  | {
      status?: number;
      body?: unknown;
      /** Delay in milliseconds. Without `status` and `body`, the normal response follows. */
      late?: number;
      /** Changes the body of the normal response. */
      edit?: (body: unknown) => unknown;
      /** Number of requests that fail before the path recovers. */
      times?: number;
    };

type Entry = { matches(method: string, path: string): boolean; fault: Exclude<Fault, number>; left: number };

/**
 * `path` is a path as the app's endpoint table has it ("/v5/home/carousel/") or with the service in front
 * ("/admin/v5/home/carousel/"). A method may precede it ("POST /carts/cart-items/v2"); `*` stands for
 * anything, `{id}` for one segment.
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

/** Fault injection: lets tests make endpoints fail, respond slowly or return wrong data. */
export function faults(app: App) {
  let entries: Entry[] = [];
  const edits = new WeakMap<object, (body: unknown) => unknown>();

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
    const { status, body, late, edit } = entry.fault;
    if (edit) edits.set(request, edit);
    if (late) await wait(late, undefined, { ref: false });
    if (status || body !== undefined) {
      return reply.code(status ?? 200).send(body ?? { message: 'Something went wrong' });
    }
  });

  app.addHook('preSerialization', async (request, _, body) => {
    const edit = edits.get(request);
    return edit ? edit(body) : body;
  });

  return {
    /** Makes a path misbehave until the returned function is called, or for `times` requests. */
    fail(path: string, fault: Fault) {
      const full = typeof fault === 'number' ? { status: fault } : fault;
      const times = full === 'hang' ? undefined : full.times;
      const entry: Entry = { matches: matcher(path), fault: full, left: times ?? Number.POSITIVE_INFINITY };
      entries.unshift(entry);
      return () => {
        entries = entries.filter((each) => each !== entry);
      };
    },
    /** Removes all faults. */
    heal() {
      entries = [];
    },
  };
}
