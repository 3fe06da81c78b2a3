import type { ClubStatus } from '#/features/cart/types';

type Streak = Pick<
  ClubStatus,
  'streak_pattern' | 'streak_count' | 'gift_eligibility' | 'gift_redeemed_streaks' | 'next_order_dif'
>;

export type StreakStep = {
  order: number;
  isDone: boolean;
  /** Absent for an order that brings no gift. */
  gift?: { isCollected: boolean; note: '' | 'Avail Now' | 'Missed' };
};

/** One step for each order up to the last gift of the streak. */
export function streakSteps(streak: Streak): StreakStep[] {
  const { streak_pattern: gifts, streak_count: count } = streak;
  const lastReached = Math.max(0, ...gifts.filter((order) => order <= count));

  return Array.from({ length: Math.max(0, ...gifts) }, (_, index) => {
    const order = index + 1;
    const isDone = order <= count;
    if (!gifts.includes(order)) return { order, isDone };

    // A gift can be taken with any order before the next gift.
    const nextGift = gifts.find((each) => each > order) ?? Number.POSITIVE_INFINITY;
    const isRedeemed = streak.gift_redeemed_streaks.some((taken) => taken >= order && taken < nextGift);
    const isOnOffer =
      streak.gift_eligibility &&
      (order === count + 1 || (order === lastReached && streak.next_order_dif !== 1));
    const missed = isDone && !isRedeemed ? 'Missed' : '';
    return {
      order,
      isDone,
      gift: { isCollected: isDone && isRedeemed, note: isOnOffer ? 'Avail Now' : missed },
    };
  });
}
