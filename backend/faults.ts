import { subscribe, unsubscribe } from 'node:diagnostics_channel';
import type { ClientRequest, IncomingMessage } from 'node:http';
import { setImmediate } from 'node:timers';
import { setTimeout as wait } from 'node:timers/promises';
import type { App } from './app';

/** How a path misbehaves: a status, "hang" for no response (short for `held`), or a combination. */
export type Fault =
  | number
  | 'hang'
  | {
      status?: number;
      body?: unknown;
      /** No response until the test ends the fault. Without `status` and `body`, the normal one follows. */
      held?: boolean;
      /** Delay in milliseconds, with the same responses. */
      late?: number;
      /** Changes the body of the normal response. */
      edit?: (body: unknown) => unknown;
      /** Number of requests that fail before the path recovers. */
      times?: number;
    };

type Entry = {
  matches(method: string, path: string): boolean;
  fault: Extract<Fault, object>;
  left: number;
  /** One promise for each held response, resolved when the client has it. */
  received: Promise<void>[];
  arrived: ReturnType<typeof signal>;
  released: ReturnType<typeof signal>;
};

function signal() {
  let give = () => {};
  const given = new Promise<void>((resolve) => {
    give = resolve;
  });
  return { give, given };
}

/** Resolves when a client in this process has read the whole response and its callbacks have run, or has gone. */
function clientHasResponse({ socket }: IncomingMessage) {
  const { give, given } = signal();
  const port = socket.remotePort;
  const listen = (message: unknown) => {
    const { request, response } = message as { request: ClientRequest; response: IncomingMessage };
    if (request.socket?.localPort === port) response.once('close', () => setImmediate(give));
  };
  subscribe('http.client.response.finish', listen);
  socket.once('close', give);
  return given.finally(() => unsubscribe('http.client.response.finish', listen));
}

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
    const { status, body, held, late, edit } = entry.fault;
    if (edit) edits.set(request, edit);
    if (held) {
      entry.received.push(clientHasResponse(request.raw));
      entry.arrived.give();
      await entry.released.given;
    }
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
    /**
     * Makes a path misbehave until the returned function is called, or for `times` requests. That function also
     * releases held responses: it waits for the first such request, and resolves when the app has dealt with them all.
     * (A journey must not wait for that, since its app runs in another process.) `arrived` resolves when the first held
     * request is there: wait for it before sending another to the same path, since either could arrive first.
     */
    fail(path: string, fault: Fault) {
      const full = fault === 'hang' ? { held: true } : typeof fault === 'number' ? { status: fault } : fault;
      const entry: Entry = {
        matches: matcher(path),
        fault: full,
        left: full.times ?? Number.POSITIVE_INFINITY,
        received: [],
        arrived: signal(),
        released: signal(),
      };
      entries.unshift(entry);
      const end = async () => {
        if (full.held) await entry.arrived.given;
        entries = entries.filter((each) => each !== entry);
        entry.released.give();
        await Promise.all(entry.received);
      };
      return Object.assign(end, { arrived: entry.arrived.given });
    },
    /** Removes all faults. */
    heal() {
      entries = [];
    },
  };
}
