import { randomInt } from 'node:crypto';
import type { Activation } from '#/features/club/types';
import type { App } from '../app';
import type { World } from '../world';
import { joinClub, welcomeBonus } from '../world/membership';
import { Refusal } from '../world/refusal';
import { signedIn } from './signedIn';

/** Joining the club, the member code and the club's texts. */
export function membership(app: App, world: World) {
  const { faqs, terms_and_conditions, streak_rules } = world.shop.club;

  app.get('/main/loyalty/membership', (request, reply): { data: Activation } => {
    joinClub(world, signedIn(world, request));
    reply.header('cache-control', 'no-store');
    return {
      data: {
        membership: 'SILVER',
        membership_video: 'scene/club-perks',
        coins: welcomeBonus.coins,
        expiry_days: welcomeBonus.days,
      },
    };
  });

  // The code is not kept: there is no till here that would check it.
  app.get('/main/users/barcode', (request) => {
    if (!signedIn(world, request).club.isMember) throw new Refusal('Only members have a member code.', 403);
    return { data: { otp: randomInt(10_000_000, 100_000_000) } };
  });

  app.get('/main/loyalty/faqs', () => ({ data: { faqs } }));
  app.get('/main/loyalty/tandc', () => ({ data: { terms_and_conditions } }));
  app.get('/main/loyalty/streaks-tandc', () => ({ rules: streak_rules }));
}
