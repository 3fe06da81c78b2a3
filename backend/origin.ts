import type { FastifyRequest } from 'fastify';

const validHost = /^([\w.-]+|\[[\da-f:.]+\])(:\d{1,5})?$/i;

/**
 * Where the client reached the services, for URLs in responses. A forwarder names it in headers that anybody can send,
 * so no access may depend on it.
 */
export function originOf({ headers, protocol, host }: FastifyRequest) {
  const forwarded = (name: string) =>
    String(headers[`x-forwarded-${name}`] ?? '')
      .split(',')[0]
      .trim();
  const [scheme, name] = [forwarded('proto').toLowerCase(), forwarded('host')];
  return `${/^https?$/.test(scheme) ? scheme : protocol}://${validHost.test(name) ? name : host}`;
}
