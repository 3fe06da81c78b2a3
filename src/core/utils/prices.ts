/** Price cut of the products of a drop, for as long as its window is open. */
export type LaunchOffer = {
  /** Milliseconds since the epoch, as the device's clock counts them. */
  start_time: number;
  end_time: number;
  discount_percentage?: number | null;
  /** In rupees; it counts only where there is no percentage. */
  discount_value?: number | null;
};

type ProductId = string | number | null | undefined;
type ActiveIds = readonly number[] | null | undefined;
type Offer = Pick<LaunchOffer, 'start_time' | 'end_time'> | null | undefined;

// Math.round takes a half upwards, which is how the shop rounds everywhere.

/** Cuts off what a price in rupees has beyond its paise. */
export const roundOff = (amount: number) => Math.round(amount * 100) / 100;

type SaleRule = {
  /** Without it the sale's products keep their selling price. */
  needDiscount: boolean;
  /** The share of the list price that is paid; 0 means that the sale names none. */
  percentageOff?: number | null;
};

/** What a product of the sale costs while the sale runs for the shopper. */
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

/** Coins of the club that an order earns. */
export const calculateXCoins = (amount: number, percentage = 5) => Math.round((amount * percentage) / 100);

/** The share of an amount, in whole rupees. */
export const calculateDiscountPercentage = (amount: number, percentage: number) =>
  Math.round((amount * percentage) / 100);

const takesPart = (activeIds: ActiveIds, productId: ProductId) =>
  !!productId && !!activeIds?.includes(Number(productId));

/** The product's offer has not ended. */
export const displayWTWTimer = (activeIds: ActiveIds, offer: Offer, productId: ProductId) =>
  !!offer && takesPart(activeIds, productId) && offer.end_time > Date.now();

/** The product's offer has not begun. */
export const displayWTWTimerInCart = (activeIds: ActiveIds, offer: Offer, productId: ProductId) =>
  !!offer && takesPart(activeIds, productId) && offer.start_time > Date.now();

/** The product's offer is running. */
export const displayEndWhileEventTimer = (activeIds: ActiveIds, offer: Offer, productId: ProductId) =>
  displayWTWTimer(activeIds, offer, productId) && !!offer && offer.start_time < Date.now();

/** The offer is over. */
export const displayDroppingSoon = (offer: Offer) =>
  !!offer && offer.end_time < Date.now() && offer.start_time < Date.now();
