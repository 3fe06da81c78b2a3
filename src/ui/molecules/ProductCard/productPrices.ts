import { calculateSalePrice, calculateWTWPricing } from '#/core/utils/prices';
import type { LaunchingSoonOfferDetails } from '#/features/wtw/types';

type Amount = number | null | undefined;

type Offers = {
  /** The sale is live for this shopper and includes the product. */
  isSaleProduct: boolean;
  needDiscount: boolean;
  percentageOff: number;
  /** The product is part of a drop that has its own price. */
  hasLaunchPrice: boolean;
  launchOffer: Pick<LaunchingSoonOfferDetails, 'discount_percentage' | 'discount_value'> | null;
};

/** Returns the struck-through price and the price to pay. A sale takes precedence over a drop. */
export function productPrices(
  listPrice: Amount,
  sellingPrice: Amount,
  { isSaleProduct, needDiscount, percentageOff, hasLaunchPrice, launchOffer }: Offers,
): [struck: Amount, toPay: Amount] {
  if (!sellingPrice) return [listPrice, sellingPrice];
  if (isSaleProduct) {
    const salePrice = calculateSalePrice(listPrice, sellingPrice, { needDiscount, percentageOff });
    return [listPrice || sellingPrice, salePrice];
  }
  if (hasLaunchPrice) {
    const { discount_percentage, discount_value } = launchOffer ?? {};
    return [sellingPrice, calculateWTWPricing(sellingPrice, discount_percentage, discount_value)];
  }
  return [listPrice, sellingPrice];
}
