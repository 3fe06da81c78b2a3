import { formatRupees } from '#/core/utils/prices';
import type { World } from '.';
import { coinDays } from './coins';
import type { Customer } from './customers';
import { toPaise } from './money';
import { Refusal } from './refusal';

export const welcomeBonus = { coins: 250, days: coinDays };

/** Does nothing for a member, so that a repeated request credits no second bonus. */
export function joinClub(world: World, customer: Customer) {
  const { club } = customer;
  if (club.isMember) return;
  const missing = Math.ceil(world.shop.gifts.membership_amount - club.spent);
  if (missing > 0) throw new Refusal(`Shop for ${formatRupees(missing)} more to join.`, 403);
  club.isMember = true;
  club.since = world.clock.now();
  world.coins.credit(customer, toPaise(welcomeBonus.coins), 'Welcome bonus');
}
