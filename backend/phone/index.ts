import type { FastifyInstance } from 'fastify';

/** The page that shows the app in a phone, and beside it what happens around a phone. */
export function phonePage(app: FastifyInstance) {
  for (const [path, file] of [
    ['/phone', 'index.html'],
    ['/phone/phone.css', 'phone.css'],
    ['/phone/phone.js', 'phone.js'],
  ]) {
    app.get(path, (_, reply) => reply.sendFile(`phone/${file}`, { maxAge: 0 }));
  }
}
