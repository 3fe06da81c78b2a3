import type { FastifyRequest } from 'fastify';
import type { World } from '../world';
import { Refusal } from '../world/refusal';

/** The customer whom the request's token names; without a valid one the request is turned away. */
export function signedIn({ customers }: World, { headers }: FastifyRequest) {
  const [, token = ''] = /^Bearer (.+)$/.exec(headers.authorization ?? '') ?? [];
  const customer = customers.byToken(token);
  if (!customer) throw new Refusal('Sign in to go on', 401);
  return customer;
}
