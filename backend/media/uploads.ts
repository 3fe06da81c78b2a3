/*
 * Sends an uploaded file from memory, whole or as one byte range. A private upload requested by
 * another customer gets the same "not found" answer as a missing one.
 */
import { z } from 'zod';
import type { App } from '../app';
import { signedIn } from '../services/signedIn';
import type { World } from '../world';

/** Serves what shoppers uploaded. Honours one byte range, which video players need for seeking. */
export function uploads(app: App, world: World) {
  app.get('/media/upload/:file', { schema: { params: z.object({ file: z.string() }) } }, (request, reply) => {
    const upload = world.uploads.open(`upload/${request.params.file}`);
    if (!upload || (upload.isPrivate && signedIn(world, request).id !== upload.customerId))
      return reply.callNotFound();

    const content = upload.read();
    reply.type(upload.type).headers({
      'accept-ranges': 'bytes',
      'x-content-type-options': 'nosniff',
      'cache-control': upload.isPrivate ? 'no-store' : 'public, max-age=2592000',
    });
    // "bytes=100-" runs to the last byte. Other forms, such as "bytes=-500" or several ranges, do
    // not match, and the whole file is sent, as it is when the start lies beyond the end.
    const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? '') ?? [];
    const [first, last] = [Number(from), Math.min(to ? Number(to) : Infinity, content.length - 1)];
    if (!from || first > last) return reply.send(content);
    return reply
      .code(206)
      .header('content-range', `bytes ${first}-${last}/${content.length}`)
      .send(content.subarray(first, last + 1));
  });
}
