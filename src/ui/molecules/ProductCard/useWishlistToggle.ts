import { useState } from 'react';
import {
  addClevertapEvent,
  addFirebaseEvent,
  eventName,
  facebookEventName,
  logFacebookEvent,
} from '#/core/analytics';
import { setShowLoginModal } from '#/core/globalSlice';
import { type RootState, useAppDispatch, useAppStore } from '#/core/store';
import { lightHaptic } from '#/core/utils/haptics';
import { shopperContact } from '#/features/account/contact';
import { setSelectedProduct } from '#/features/cart/cartSlice';
import { useHeartState } from '#/features/wishlist/useHeartState';
import { addWishlistItem, deleteWishListItem } from '#/features/wishlist/wishListSlice';

type Product = {
  productId: number | string;
  productTitle?: string;
  productPrice?: number | null;
  discountedPrice?: number | null;
  /** How many shoppers have it on their wishlist, this one included if he has. */
  wishlistCount?: number;
};

type Options = {
  /** Counts as an event of the drop. */
  wtwEvents?: boolean;
  /** Told of the new state, before it is sent. */
  onToggle?: (isListed: boolean) => void;
};

function logAdd({ productId, productTitle, productPrice, discountedPrice }: Product, drop?: RootState) {
  const name = drop ? eventName.wtw_wishlist : eventName.Add_To_Wishlist;
  addFirebaseEvent(name, drop && { item_id: productId, ...shopperContact(drop) });
  addClevertapEvent(name, {
    product_id: productId,
    mrp: productPrice,
    selling_price: discountedPrice,
    product_name: productTitle,
  });
  logFacebookEvent(facebookEventName.Add_To_WishList);
}

/**
 * A product's heart. It changes at the press, and changes back when the services refuse; until they have answered,
 * further presses do nothing. Signed out, it asks the shopper to sign in first.
 */
export function useWishlistToggle(product: Product, { wtwEvents, onToggle }: Options) {
  const { productId, wishlistCount = 0 } = product;
  const store = useAppStore();
  const dispatch = useAppDispatch();
  const { isListed, isAdding, isRemoving } = useHeartState(productId);

  // The count knows the shopper's heart as it was; a card that is used again has another product.
  const [first, setFirst] = useState<{ productId: Product['productId']; isListed: boolean }>();
  const change = first?.productId === productId ? Number(isListed) - Number(first.isListed) : 0;

  const toggle = () => {
    lightHaptic();
    const state = store.getState();
    if (!state.global.userId) {
      dispatch(setSelectedProduct({ id: String(productId), productId }));
      dispatch(setShowLoginModal({ open: true, type: 'WISHLIST' }));
      return;
    }
    if (isAdding || isRemoving) return;
    onToggle?.(!isListed);
    if (first?.productId !== productId) setFirst({ productId, isListed });
    const jwtToken = state.login.loginAccessToken;
    if (isListed) {
      dispatch(deleteWishListItem({ params: [{ type: 'wishlist', product_id: productId }], jwtToken }));
    } else {
      dispatch(addWishlistItem({ params: { product_id: productId, type: 'wishlist' }, jwtToken }));
      logAdd(product, wtwEvents ? state : undefined);
    }
  };

  return { isListed, count: Math.max(0, wishlistCount + change), toggle };
}
