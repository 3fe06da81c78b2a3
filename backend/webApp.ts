import { type FastifyInstance } from 'fastify';

/** The app built for the browser. Its files bear a hash in their names, so they may be kept for ever. */
export function webApp(app: FastifyInstance, folder: string) {
  app.get('/', (_, reply) =>
    reply.header('cache-control', 'no-cache').sendFile('index.html', folder, { cacheControl: false }),
  );
  app.get<{ Params: { '*': string } }>('/*', (request, reply) =>
    reply.sendFile(request.params['*'], folder, { maxAge: '365d', immutable: true }),
  );
}
