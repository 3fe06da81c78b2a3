import type { ClubStatus, LoyaltyStatus } from '#/features/cart/types';
import type { App } from '../app';
import type { World } from '../world';
import type { Customer } from '../world/customers';
import { longDate } from '../world/dates';
import { welcomeBonus } from '../world/membership';
import { toRupees } from '../world/money';
import { lastPurchaseOf } from './ownReviews';
import { signedIn } from './signedIn';

/** The wallet and the club. */
export function club(app: App, world: World) {
  const { gifts, club: offer, profile } = world.shop;

  const statusOf = (customer: Customer): ClubStatus => {
    const { isMember, spent, since, streakUntil } = customer.club;
    const { streak, giftsTaken } = world.streaks.current(customer);
    const gift = world.streaks.giftOffer(customer);
    const nextGiftAt =
      gifts.streak_pattern.find((step) => step > streak && !giftsTaken.includes(step)) ?? streak;
    return {
      is_eligible: isMember || spent >= gifts.membership_amount,
      is_active: isMember,
      amount_left: Math.max(0, Math.ceil(gifts.membership_amount - spent)),
      coins_balance: toRupees(world.coins.balance(customer)),
      net_spent: spent,
      amount_saved: toRupees(world.coins.cashback(customer)),
      gift_eligibility: !!gift,
      gift_expiry_date: gift && !gift.isWelcome && streakUntil ? longDate(streakUntil) : undefined,
      gift_ids: gifts.gift_ids,
      streak_gift_ids: gifts.streak_gift_ids,
      welcome_gift_flag: !!gift?.isWelcome,
      squence_number: streak + 1,
      next_order_dif: nextGiftAt - streak,
      gift_redeemed_streaks: giftsTaken.filter(Boolean),
      streak_pattern: gifts.streak_pattern,
      streak_count: streak,
      welcome_coins: isMember ? 0 : welcomeBonus.coins,
      min_mov_for_free_gift: gifts.min_mov_for_free_gift,
      activation_time: since && Math.floor(since / 1000),
      cashback_percentage: gifts.cashback_percentage,
      membership_amount: gifts.membership_amount,
      membership_benefits: offer.membership_benefits,
    };
  };

  for (const version of ['v2', 'v3'])
    app.get(`/main/loyalty/info/${version}`, (request): { data: LoyaltyStatus } => {
      const customer = signedIn(world, request);
      return {
        data: {
          wallet_balance: customer.wallet,
          profile_thresold: gifts.membership_amount / 2,
          profile_backgroud_image: profile.profile_backgroud_image,
          products_data: lastPurchaseOf(world, customer),
          x_info: statusOf(customer),
        },
      };
    });
}
