/*
 * Keeps the products picked for an order in the store, where the order is later built from them. A
 * tap on an unpicked product asks for its size first, and pickSize then adds it; a tap on a picked
 * one removes it at once. Taps beyond the limit only show a message for a while.
 */
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useAppSelector, useAppStore } from '#/core/store';
import type { SelectedProduct } from '#/features/cart/types';
import type { SizeVariant } from '#/features/product/types';
import { addCreatorProduct, clearCreatorProducts, removeCreatorProduct } from './creatorsSlice';

const limitMessageTime = 3000;

/** The products picked for a gig's order, at most `limit`. They last as long as the calling screen. */
export function useGigPicks(limit: number) {
  const { dispatch, getState } = useAppStore();
  const picks = useAppSelector((state) => state.creators.creatorProducts);
  const [askedProduct, setAskedProduct] = useState<SelectedProduct | null>(null);
  const [isLimitShown, setLimitShown] = useState(false);
  const limitTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Clears on mount and on unmount, so picks of another gig never carry over. As a layout effect
  // it runs before the first paint, so old picks do not flash up.
  useLayoutEffect(() => {
    dispatch(clearCreatorProducts());
    return () => void dispatch(clearCreatorProducts());
  }, [dispatch]);
  useEffect(() => () => clearTimeout(limitTimer.current), []);

  /** The list has made this product the selected one and requested its sizes. */
  function togglePick(productId: number | string) {
    const { creatorProducts } = getState().creators;
    const isPicked = creatorProducts.some(({ product_id }) => product_id === Number(productId));
    const isRefused = !isPicked && creatorProducts.length >= limit;
    // Cancels the earlier timer, which would otherwise hide a newly shown message too soon. With a
    // limit of 2 and two picks, each further tap on a new product restarts the 3 seconds.
    clearTimeout(limitTimer.current);
    setLimitShown(isRefused);
    if (!isPicked && !isRefused) setAskedProduct(getState().cart.selectedProduct);
    else if (isPicked) dispatch(removeCreatorProduct(Number(productId)));
    else limitTimer.current = setTimeout(() => setLimitShown(false), limitMessageTime);
  }

  // Ids are stored as numbers because togglePick compares them with Number(productId).
  function pickSize({ productId, sellingPrice }: SelectedProduct, { variant_id, size }: SizeVariant) {
    dispatch(
      addCreatorProduct({
        product_id: Number(productId),
        product_variant_id: Number(variant_id),
        quantity: 1,
        selling_price: Number(sellingPrice),
        size,
      }),
    );
  }

  return {
    picks,
    isLimitShown,
    askedProduct,
    togglePick,
    pickSize,
    closeSizeSheet: () => setAskedProduct(null),
  };
}
