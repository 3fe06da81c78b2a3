import type { Shop } from './goods';
import type { Product } from './products';
import type { Drop, Sale } from './seasons';

/** The single source of current prices, for club members and others. */
export function createPrices(
  { sale: { info }, drop: { offer_details: offer } }: Shop,
  sale: Sale,
  drop: Drop,
) {
  return function priceOf({ shopify_product_id: id, mrp, selling_price: price }: Product, isMember = false) {
    if (sale.has(id) && sale.isOpenFor(isMember)) {
      const hasOwnPrice = info.need_discount && info.percentage_off > 0;
      return hasOwnPrice ? ((mrp || price) * info.percentage_off) / 100 : price;
    }
    if (drop.hasLaunchPrice(id)) {
      const { discount_percentage: percentage, discount_value: value } = offer;
      return Math.round(price - (percentage === null ? (value ?? 0) : (percentage / 100) * price));
    }
    return price;
  };
}
