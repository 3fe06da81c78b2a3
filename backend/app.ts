import fastifyMultipart from '@fastify/multipart';
import Fastify, { type FastifyError, type FastifyRequest } from 'fastify';
import type { ZodTypeProvider } from 'fastify-type-provider-zod';
import type { z } from 'zod';
import { Refusal } from './world/refusal';

/** The message for a rule that has none of its own. */
function defaultMessage({ path = [] }: { path?: PropertyKey[] }) {
  const field = path.filter((part) => typeof part === 'string').join('.');
  return field ? `${field} is missing or not valid` : 'The request is not valid';
}

/** Logs an unexpected error, and returns the body of the 500 that hides it. */
export function reportFailure({ method, routeOptions }: FastifyRequest, error: unknown) {
  // The route's pattern, because the URL can hold personal data.
  process.stderr.write(`${method} ${routeOptions.url} failed: ${String(error).replace(/\s+/g, ' ')}\n`);
  return { message: 'Something went wrong' };
}

/** Fastify with zod schemas on its routes and one error handler. Every error response is `{ message }`. */
export function createApp() {
  const app = Fastify({
    forceCloseConnections: true,
    routerOptions: { ignoreTrailingSlash: true, ignoreDuplicateSlashes: true },
  }).withTypeProvider<ZodTypeProvider>();

  // The app sends a JSON content type on every request, also on those without a body.
  const parseJson = app.getDefaultJsonParser('error', 'error');
  app.addContentTypeParser('application/json', { parseAs: 'string' }, (request, body, done) => {
    if (body) parseJson(request, body as string, done);
    else done(null);
  });

  // `receiveForm` reports an oversized file itself.
  app.register(fastifyMultipart, { throwFileSizeLimit: false });

  app.setValidatorCompiler<z.ZodType>(({ schema }) => (input) => {
    const { data, error } = schema.safeParse(input, { error: defaultMessage });
    return error ? { error: new Refusal(error.issues[0].message) } : { value: data };
  });

  app.setErrorHandler<FastifyError>((error, request, reply) => {
    reply.type('application/json; charset=utf-8');
    if (error instanceof Refusal) {
      return reply.code(error.statusCode).send({ ...error.fields, message: error.message });
    }
    // Fastify's own client errors: broken JSON, an unknown content type, a body that is too large. The form parser's
    // errors about a form that was cut off have no status.
    const { statusCode = /multipart|^aborted$/i.test(error.message) ? 400 : 500 } = error;
    if (statusCode < 500) {
      const message = statusCode === 413 ? 'The request is too large' : 'The request is not valid';
      return reply.code(statusCode).send({ message });
    }
    return reply.code(500).send(reportFailure(request, error));
  });

  return app;
}

/** What every service takes. A route's `schema` validates and types its `query`, `params` and `body`. */
export type App = ReturnType<typeof createApp>;
