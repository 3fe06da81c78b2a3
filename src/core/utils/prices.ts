/** The discount on a drop's products between its start and end time. */
export type LaunchOffer = {
  /** Milliseconds since the epoch, comparable with `Date.now()`. */
  start_time: number;
  end_time: number;
  discount_percentage?: number | null;
  /** In rupees; used only when there is no percentage. */
  discount_value?: number | null;
};

type ProductId = string | number | null | undefined;
type ActiveIds = readonly number[] | null | undefined;
type Offer = Pick<LaunchOffer, 'start_time' | 'end_time'> | null | undefined;

// Math.round takes a half upwards, which is how the shop rounds everywhere.

/** Rounds a rupee amount to two decimals. */
export const roundOff = (amount: number) => Math.round(amount * 100) / 100;

/** "₹420", or "₹420.50" when there are paise. */
export const formatRupees = (amount: number) => `₹${roundOff(amount).toFixed(2).replace('.00', '')}`;

type SaleRule = {
  /** When false, sale products keep their selling price. */
  needDiscount: boolean;
  /** The percentage of the list price that the shopper pays; 0 means not set. */
  percentageOff?: number | null;
};

/** A sale product's price while the sale is open to the shopper. */
export function calculateSalePrice(
  listPrice: number | null | undefined,
  sellingPrice: number,
  { needDiscount, percentageOff }: SaleRule,
): number {
  return needDiscount && percentageOff ? ((listPrice || sellingPrice) * percentageOff) / 100 : sellingPrice;
}

export function calculateWTWPricing(
  price: number,
  percentage?: number | null,
  amount?: number | null,
): number {
  if (percentage != null) return Math.round(price - (percentage / 100) * price);
  return amount == null ? price : Math.round(price - amount);
}

/** Club coins that an order earns. */
export const calculateXCoins = (amount: number, percentage = 5) => Math.round((amount * percentage) / 100);

/** A percentage of an amount, rounded to whole rupees. */
export const calculateDiscountPercentage = (amount: number, percentage: number) =>
  Math.round((amount * percentage) / 100);

const isInOffer = (activeIds: ActiveIds, productId: ProductId) =>
  !!productId && !!activeIds?.includes(Number(productId));

/** The product's offer has not ended. */
export const displayWTWTimer = (activeIds: ActiveIds, offer: Offer, productId: ProductId) =>
  !!offer && isInOffer(activeIds, productId) && offer.end_time > Date.now();

/** The product's offer has not begun. */
export const displayWTWTimerInCart = (activeIds: ActiveIds, offer: Offer, productId: ProductId) =>
  !!offer && isInOffer(activeIds, productId) && offer.start_time > Date.now();

/** The product's offer is running. */
export const displayEndWhileEventTimer = (activeIds: ActiveIds, offer: Offer, productId: ProductId) =>
  displayWTWTimer(activeIds, offer, productId) && !!offer && offer.start_time < Date.now();

/** The offer is over. */
export const displayDroppingSoon = (offer: Offer) =>
  !!offer && offer.end_time < Date.now() && offer.start_time < Date.now();
