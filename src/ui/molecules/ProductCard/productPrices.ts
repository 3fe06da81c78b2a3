import { calculateWTWPricing } from '#/core/utils/prices';
import { type LaunchingSoonOfferDetails } from '#/features/home/wtwSlice';

type Amount = number | null | undefined;

type Offers = {
  /** The sale runs for this shopper, and the product is part of it. */
  isSaleProduct: boolean;
  needDiscount: boolean;
  percentageOff: number;
  /** The product is part of a drop that has its own price. */
  hasLaunchPrice: boolean;
  launchOffer: Pick<LaunchingSoonOfferDetails, 'discount_percentage' | 'discount_value'> | null;
};

/** The price to strike through and the price to pay: the sale goes before the drop. */
export function productPrices(
  listPrice: Amount,
  sellingPrice: Amount,
  { isSaleProduct, needDiscount, percentageOff, hasLaunchPrice, launchOffer }: Offers,
): [struck: Amount, toPay: Amount] {
  if (isSaleProduct) {
    const base = listPrice || sellingPrice;
    return [base, needDiscount ? ((base ?? 0) * percentageOff) / 100 : sellingPrice];
  }
  if (hasLaunchPrice && sellingPrice) {
    const { discount_percentage, discount_value } = launchOffer ?? {};
    return [sellingPrice, calculateWTWPricing(sellingPrice, discount_percentage, discount_value)];
  }
  return [listPrice, sellingPrice];
}
