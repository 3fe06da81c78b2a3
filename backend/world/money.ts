import { formatRupees } from '#/core/utils/prices';

// The services count in whole paise; only the wire and the customer's record hold rupees.

export const toPaise = (rupees: number) => Math.round(rupees * 100);
export const toRupees = (paise: number) => paise / 100;

/** "₹2500", "₹12.50" or "− ₹200", in every text that a shopper reads. */
export const inRupees = (paise: number) =>
  `${paise < 0 ? '− ' : ''}${formatRupees(toRupees(Math.abs(paise)))}`;

/** The rows of a bill. Those without an amount are left out. */
export const amountRows = (rows: [name: string, paise: number][]) =>
  rows.filter(([, paise]) => paise).map(([name, paise]) => ({ name, amount: inRupees(paise) }));

/** A percentage of an amount, rounded to whole rupees with halves going up. */
export const percentInRupees = (paise: number, percent: number) =>
  Math.round((paise * percent) / 10_000) * 100;

export const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

/** Splits `amount` in proportion to `weights`, in whole paise that add up to it. */
export function apportion(amount: number, weights: number[]) {
  let [left, weightLeft] = [amount, sum(weights)];
  return weights.map((weight) => {
    const share = weightLeft ? Math.round((left * weight) / weightLeft) : 0;
    left -= share;
    weightLeft -= weight;
    return share;
  });
}
