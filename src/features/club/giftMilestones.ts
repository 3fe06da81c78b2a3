import { getOrdinalSuffix } from '#/core/utils/text';

type Streak = {
  pattern: number[];
  count: number;
  isEligible: boolean;
  /** Orders until the next gift order, that order included. */
  nextOrderDif: number;
};

export type GiftMilestone = { title: string; line: string; isLocked: boolean };

export const orderTitle = (order: number) => `${order}${getOrdinalSuffix(order)} Order`;

/** The next three gifts, led by the one that was reached earlier and can still be added. */
export function giftMilestones({ pattern, count, isEligible, nextOrderDif }: Streak): GiftMilestone[] {
  const orders = pattern.filter((order) => order > count);
  // 0 when no milestone has been reached: the gift on offer is then the welcome gift.
  if (isEligible && nextOrderDif !== 1)
    orders.unshift(Math.max(0, ...pattern.filter((order) => order <= count)));

  return orders.slice(0, 3).map((order, index) => {
    const name = order ? orderTitle(order) : 'Welcome';
    if (index === 0 && isEligible)
      return { title: `${name} - Free Gift Unlocked`, line: 'Add a gift', isLocked: false };
    if (index === 0 && nextOrderDif === 1) {
      const line = 'Add this gift once previous free gift order is delivered';
      return { title: `${name} - Unlocking soon`, line, isLocked: true };
    }
    const away = order - count - 1;
    const line = `You are ${away} order${away > 1 ? 's' : ''} away`;
    return { title: `${name} - Gift worth upto ₹2000`, line, isLocked: true };
  });
}
