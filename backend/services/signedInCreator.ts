import type { FastifyRequest } from 'fastify';
import type { World } from '../world';
import { Refusal } from '../world/refusal';
import { signedIn } from './signedIn';

/**
 * Returns the approved creator of the request's token. Throws a 403 for any other shopper, and when the path's
 * `:creatorId` names someone else.
 */
export function signedInCreator(world: World, request: FastifyRequest) {
  const creator = world.creators.of(signedIn(world, request));
  if (creator?.status !== 'approved') throw new Refusal('This is for members of Quelto Squad.', 403);
  const { creatorId = creator.id } = request.params as { creatorId?: string };
  if (creatorId !== creator.id) throw new Refusal('This belongs to another creator.', 403);
  return creator;
}
