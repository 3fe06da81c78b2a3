import { randomInt } from 'node:crypto';
import type { Activation, Streaks } from '#/features/club/types';
import type { App } from '../app';
import type { World } from '../world';
import { joinClub, welcomeBonus } from '../world/membership';
import { toRupees } from '../world/money';
import { Refusal } from '../world/refusal';
import { signedIn } from './signedIn';

/** Joining the club, the member code, the streak and the club's texts. */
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

  app.get('/main/loyalty/streaks-info', (request): { data: Streaks } => {
    const customer = signedIn(world, request);
    const { streak, giftsTaken } = world.streaks.current(customer);
    const item_info = world.streaks.giftOrdersOf(customer).map(({ orderId, step }) => {
      const { number, lines } = world.orders.ownedBy(customer, orderId);
      const line_items_info = lines.map(({ productId, price }) => ({
        product_id: productId,
        price: toRupees(price),
      }));
      return { order_number: String(number), streak_count: step, line_items_info };
    });
    return {
      data: {
        item_info,
        streak_pattern: world.shop.gifts.streak_pattern.filter((step) => !giftsTaken.includes(step)),
        current_streak_count: streak,
        gift_eligibility: !!world.streaks.giftOffer(customer),
      },
    };
  });

  app.get('/main/loyalty/faqs', () => ({ data: { faqs } }));
  app.get('/main/loyalty/tandc', () => ({ data: { terms_and_conditions } }));
  app.get('/main/loyalty/streaks-tandc', () => ({ rules: streak_rules }));
}
