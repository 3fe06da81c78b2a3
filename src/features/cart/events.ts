import {
  addClevertapEvent,
  addFirebaseEvent,
  eventName,
  facebookEventName,
  logFacebookEvent,
} from '#/core/analytics';
import type { CartLine, SelectedProduct } from './types';

/** `quantity` is given for a quantity change and absent for a new add. */
export function logAddToBag(
  product: SelectedProduct,
  size: string | null,
  isPlusStore: boolean,
  quantity?: number,
) {
  const { productId, productType, productTitle, sellingPrice: value } = product;
  const items = [{ item_id: productId, item_name: productTitle, item_category: productType }];
  addClevertapEvent(eventName.Add_To_Cart, {
    product_id: productId,
    product_type: productType,
    size,
    quantity,
  });
  addFirebaseEvent(eventName.Add_To_Cart, { currency: 'INR', value, items });
  if (isPlusStore) addFirebaseEvent(eventName.add_to_cart_plus_store, { currency: 'INR', value, items });
  logFacebookEvent(facebookEventName.Add_To_Cart, {
    fb_content_id: String(productId),
    fb_content_type: 'product',
    fb_content_name: productTitle,
    fb_currency: 'INR',
    value,
    num_items: 1,
    fb_content_category: productType,
  });
}

export function logMoveToWishlist(line: CartLine) {
  addClevertapEvent(eventName.Add_To_Wishlist, {
    product_id: line.product_id,
    product_type: line.shopify_product_type,
    variant_id: line.product_variant_id,
    selling_price: line.selling_price,
    product_name: line.title,
    quantity: line.quantity,
  });
  addFirebaseEvent(eventName.CART_MOVE_TO_WISHLIST);
  logFacebookEvent(facebookEventName.Add_To_WishList);
}
