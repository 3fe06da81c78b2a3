import { useState } from 'react';
import {
  addClevertapEvent,
  addFirebaseEvent,
  eventName,
  facebookEventName,
  logFacebookEvent,
} from '#/core/analytics';
import { setShowLoginModal } from '#/core/globalSlice';
import { dispatchAndWait, type RootState, useAppDispatch, useAppStore } from '#/core/store';
import { lightHaptic } from '#/core/utils/haptics';
import { shopperContact } from '#/features/account/contact';
import { setSelectedProduct } from '#/features/cart/cartSlice';
import { useHeartState } from '#/features/wishlist/useHeartState';
import { addWishlistItem, deleteWishListItem } from '#/features/wishlist/wishListSlice';
import { showAlert } from '#/platform/showAlert';

type Product = {
  productId: number | string;
  productTitle?: string;
  productPrice?: number | null;
  discountedPrice?: number | null;
  /** Number of shoppers who wishlisted the product, including the current one. */
  wishlistCount?: number;
};

type Options = {
  /** Logs the add as a drop event. */
  wtwEvents?: boolean;
  /** Called with the new state once the request has succeeded. */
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
 * Optimistic wishlist toggle; rolls back if the request fails and ignores presses while it is pending. Opens
 * the login prompt when signed out.
 */
export function useWishlistToggle(product: Product, { wtwEvents, onToggle }: Options) {
  const { productId, productTitle, wishlistCount = 0 } = product;
  const store = useAppStore();
  const dispatch = useAppDispatch();
  const { isListed, isAdding, isRemoving } = useHeartState(productId);

  // `wishlistCount` reflects the state before the first toggle. Keyed by product because cards are recycled.
  const [first, setFirst] = useState<{ productId: Product['productId']; isListed: boolean }>();
  const change = first?.productId === productId ? Number(isListed) - Number(first.isListed) : 0;

  const toggle = async () => {
    lightHaptic();
    const state = store.getState();
    if (!state.global.userId) {
      dispatch(setSelectedProduct({ id: String(productId), productId, productTitle }));
      dispatch(setShowLoginModal({ open: true, type: 'WISHLIST' }));
      return;
    }
    if (isAdding || isRemoving) return;
    if (first?.productId !== productId) setFirst({ productId, isListed });
    const jwtToken = state.login.loginAccessToken;
    if (!isListed) logAdd(product, wtwEvents ? state : undefined);
    const line = { product_id: productId, type: 'wishlist' } as const;
    const request = isListed
      ? deleteWishListItem({ params: [line], jwtToken })
      : addWishlistItem({ params: line, jwtToken, productName: productTitle });
    const { status } = await dispatchAndWait(dispatch, request);
    if (status === 'success') onToggle?.(!isListed);
    else if (status === 'failure') showAlert('Your wishlist did not change', 'Please try again.');
  };

  return { isListed, count: Math.max(0, wishlistCount + change), toggle };
}
