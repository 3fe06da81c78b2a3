/*
 * Carries out the wishlist changes a shopper makes on the wishlist screen, together with their
 * analytics. Both functions take the store, so they read the login at the time of the call, and
 * both settle only when the requests have been answered, which lets callers show progress until
 * then.
 */
import {
  addClevertapEvent,
  addFirebaseEvent,
  eventName,
  facebookEventName,
  logFacebookEvent,
} from '#/core/analytics';
import { dispatchAndWait, type TaskTools } from '#/core/store';
import { putLine, succeeded } from '#/features/cart/bagChanges';
import type { SelectedProduct } from '#/features/cart/types';
import type { SizeVariant } from '#/features/product/types';
import { deleteWishListItem } from './wishListSlice';

export async function deleteItemFromWishList(store: TaskTools, product_id: number | string) {
  logFacebookEvent(facebookEventName.Remove_from_WishList);
  const jwtToken = store.getState().login.loginAccessToken;
  // The API takes a list, but the saga and the slice read only its first entry, so send one
  // product per request.
  const request = deleteWishListItem({ params: [{ type: 'wishlist', product_id }], jwtToken });
  succeeded(await dispatchAndWait(store.dispatch, request), 'Not removed from your wishlist');
}

/** The entry leaves the wishlist only after the bag has taken it. */
export async function moveToBag(store: TaskTools, product: SelectedProduct, variant: SizeVariant) {
  // When the bag does not take the product, neither the analytics events nor the removal may
  // follow.
  if (!(await putLine(store, product, variant))) return;
  const properties = {
    product_id: product.productId,
    product_type: product.productType,
    variant_id: variant.variant_id,
    selling_price: product.sellingPrice,
    product_name: product.productTitle,
    size: variant.size,
    quantity: product.quantity,
  };
  addClevertapEvent(eventName.Add_To_Cart, properties);
  if (store.getState().global.isPlusStore) addFirebaseEvent(eventName.add_to_cart_plus_store, properties);
  addFirebaseEvent(eventName.WISHLIST_MOVE_TO_CART);
  logFacebookEvent(eventName.Add_To_Cart);
  // If this request fails, the product is in both the bag and the wishlist, and nothing is lost.
  await deleteItemFromWishList(store, product.productId);
}
