/*
 * Adds the page's product to the wishlist or removes it, and logs the adds to the analytics
 * services. `toggle` reads the store at the moment of the press and takes one of four paths: ask
 * for a login, ignore the press while a request is pending, remove, or add. Both requests go
 * through `send`, which waits for the outcome and turns it into a toast. The caller gets the
 * wishlist state for display, a short-lived highlight flag and `toggle` itself.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useRef, useState } from 'react';
import {
  addClevertapEvent,
  addFirebaseEvent,
  eventName,
  facebookEventName,
  logFacebookEvent,
  recordLog,
} from '#/core/analytics';
import { setShowLoginModal } from '#/core/globalSlice';
import { dispatchAndWait, useAppStore } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { shopperContact } from '#/features/account/contact';
import { setSelectedProduct } from '#/features/cart/cartSlice';
import { useHeartState } from '#/features/wishlist/useHeartState';
import { addWishlistItem, deleteWishListItem } from '#/features/wishlist/wishListSlice';
import { addWishlistToClevertap } from './events';
import type { ProductDetailRecord } from './types';

export type HeartInputs = {
  isWTWProduct: boolean;
  productDetails: ProductDetailRecord;
  /** Shows a toast at the bottom of the page. */
  showToast: (message: string) => void;
};

/** How long the header's bag icon is highlighted, in milliseconds. */
const highlightTime = 500;

/** Wishlist toggle. Updates optimistically and reverts when the request fails. */
export function useHeart({ productDetails, isWTWProduct, showToast }: HeartInputs) {
  const currProductId = productDetails.shopify_product_id;
  const store = useAppStore();
  const { isKept, isAdding, isRemoving, isListed } = useHeartState(currProductId);

  // An empty `promise` means that success stays silent; a failure shows its toast in either case.
  // Any other status shows nothing.
  async function send(request: UnknownAction, promise = '') {
    const { status } = await dispatchAndWait(store.dispatch, request);
    if (status === 'failure') showToast('Your wishlist did not change. Please try again');
    else if (status === 'success' && promise) showToast(promise);
  }

  const [isHighlighted, setHighlighted] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Leaving the page within the highlight period would otherwise let the timer set state on an
  // unmounted component.
  useEffect(() => () => clearTimeout(timer.current), []);

  // The analytics events go out before the outcome of the request is known, so an add that fails
  // later has been logged all the same.
  const add = () => {
    const state = store.getState();
    if (isWTWProduct) {
      const contact = shopperContact(state);
      addClevertapEvent(eventName.wtw_wishlist, {
        product_id: currProductId,
        mrp: productDetails.mrp,
        selling_price: productDetails.selling_price,
        product_name: productDetails.title,
      });
      addFirebaseEvent(eventName.wtw_wishlist, { item_id: currProductId, ...contact });
    } else {
      addWishlistToClevertap(productDetails);
      addFirebaseEvent(eventName.Add_To_Wishlist);
    }
    const request = addWishlistItem({
      params: { product_id: currProductId },
      jwtToken: state.login.loginAccessToken,
      productName: productDetails.title,
    });
    // Not awaited, so the highlight starts with the press and not with the response.
    send(request, isWTWProduct ? stringConstants.toastWishlist : '');
    logFacebookEvent(facebookEventName.Add_To_WishList);
    setHighlighted(true);
    // A second add restarts the period. With adds at 0 and 300 ms the highlight ends at 800 ms;
    // without this line the first timer would end it at 500 ms.
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setHighlighted(false), highlightTime);
  };

  const toggle = () => {
    const { global, login } = store.getState();
    recordLog('PDP', 'added to wishlist');
    // Without a user no request is sent. The product is put in the store first, and then the login
    // dialog opens with the wishlist as its reason.
    if (!global.userId) {
      const productTitle = productDetails.title;
      store.dispatch(
        setSelectedProduct({ id: String(currProductId), productId: currProductId, productTitle }),
      );
      store.dispatch(setShowLoginModal({ open: true, type: 'WISHLIST' }));
    } else if (isAdding || isRemoving) {
      // The previous request is still pending.
    } else if (isKept) {
      // No success text is passed, so the shopper sees a toast for a removal only when it fails.
      send(
        deleteWishListItem({
          params: [{ type: 'wishlist', product_id: currProductId }],
          jwtToken: login.loginAccessToken,
        }),
      );
    } else add();
  };

  return { isListed, isHighlighted, toggle };
}
