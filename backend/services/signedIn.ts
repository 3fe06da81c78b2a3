import type { FastifyRequest } from 'fastify';
import type { World } from '../world';
import { Refusal } from '../world/refusal';

declare module 'fastify' {
  interface FastifyRequest {
    /** The response depends on who is signed in. */
    isPersonal?: boolean;
  }
}

/** Returns the customer of the request's token. Throws a 401 if the token is missing or bad. */
export function signedIn({ customers }: World, request: FastifyRequest) {
  request.isPersonal = true;
  const [, token = ''] = /^Bearer (.+)$/.exec(request.headers.authorization ?? '') ?? [];
  const customer = customers.byToken(token);
  if (!customer) throw new Refusal('Sign in to go on', 401);
  return customer;
}
