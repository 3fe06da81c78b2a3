import { useEffect, useState } from 'react';
import { isScreenFocused } from '#/core/navigation';
import { useAppDispatch, useAppSelector } from '#/core/store';
import { fetchSizeInfo, setSizeInfo } from './pdpSlice';
import { oneSizeOf } from './sizes';
import type { ProductDetailRecord, ProductId, SizeVariant } from './types';

type PieceInputs = {
  currProductId: ProductId;
  /** The piece has only one size: nothing to ask. */
  onOneSize: (variant: SizeVariant, piece: ProductDetailRecord) => void;
  openSizeSheet: () => void;
};

/** Sizes that come sooner need no sheet that says they are coming. */
const patience = 400;

/**
 * A piece of the look on its way into the bag. Until its size is chosen, the size sheet is about the piece; at all
 * other times about the page's own product.
 */
export function usePiece({ currProductId, onOneSize, openSizeSheet }: PieceInputs) {
  const dispatch = useAppDispatch();
  const isFocused = isScreenFocused();
  const [modalProduct, setModalProduct] = useState<ProductDetailRecord>();
  const shownId = modalProduct?.shopify_product_id ?? currProductId;
  const sizeInfo = useAppSelector((state) => state.pdp.sizeInfoData[shownId]);
  const hasFailed = useAppSelector((state) => state.pdp.sizeInfoStatus[shownId] === 'error');
  const progress = sizeInfo ? 'there' : hasFailed ? 'failed' : 'awaited';

  // Other screens use the sheet too, and what is in stock changes with the shopper's place.
  useEffect(() => {
    if (isFocused) dispatch(sizeInfo ? setSizeInfo(sizeInfo) : fetchSizeInfo(shownId));
  }, [isFocused, shownId, sizeInfo, dispatch]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each piece and each turn of its request
  useEffect(() => {
    if (!modalProduct) return;
    if (progress === 'awaited') {
      const timer = setTimeout(openSizeSheet, patience);
      return () => clearTimeout(timer);
    }
    const variant = oneSizeOf(sizeInfo);
    if (!variant) return openSizeSheet();
    setModalProduct(undefined);
    onOneSize(variant, modalProduct);
  }, [modalProduct, progress]);

  return { modalProduct, request: setModalProduct, release: () => setModalProduct(undefined) };
}
