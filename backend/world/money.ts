// The services count in whole paise; only the wire and the customer's record hold rupees.

export const toPaise = (rupees: number) => Math.round(rupees * 100);
export const toRupees = (paise: number) => paise / 100;

/** "₹2,500", or "₹12.50", for an amount in rupees. */
export const rupees = (amount: number) =>
  `₹${amount.toLocaleString('en-IN', { minimumFractionDigits: Number.isInteger(amount) ? 0 : 2 })}`;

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
