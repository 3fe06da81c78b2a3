import { useEffect, useState } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { useOnShown } from '#/core/hooks/useOnReturn';
import { isScreenFocused } from '#/core/navigation';
import { renew, useAppSelector, useAppStore } from '#/core/store';
import { fetchSizeInfo } from './pdpSlice';
import { oneSizeOf } from './sizes';
import type { ProductDetailRecord, ProductId, SizeVariant } from './types';

type PieceInputs = {
  currProductId: ProductId;
  /** Called instead of opening the sheet when the product has only one size. */
  onOneSize: (variant: SizeVariant, piece: ProductDetailRecord) => void;
  openSizeSheet: () => void;
};

/** Delay before the sheet opens in its loading state; faster responses skip that state. */
const loadingSheetDelay = 400;

/**
 * Adds a shop-the-look product to the bag. The size sheet shows that product until its size is chosen, and the
 * page's own product otherwise.
 */
export function usePiece({ currProductId, onOneSize, openSizeSheet }: PieceInputs) {
  const store = useAppStore();
  const { dispatch } = store;
  const isFocused = isScreenFocused();
  const [modalProduct, setModalProduct] = useState<ProductDetailRecord>();
  const shownId = modalProduct?.shopify_product_id ?? currProductId;
  const sizeInfo = useAppSelector((state) => state.pdp.sizeInfoData[shownId]);
  const hasFailed = useAppSelector((state) => state.pdp.sizeInfoStatus[shownId] === 'error');
  const progress = sizeInfo ? 'there' : hasFailed ? 'failed' : 'awaited';

  const isKnown = !!sizeInfo;
  useEffect(() => {
    if (isFocused && !isKnown) dispatch(fetchSizeInfo(shownId));
  }, [isFocused, shownId, isKnown, dispatch]);

  useOnShown(() => renew(store, [fetchSizeInfo(shownId)]));

  const latest = useLatest({ sizeInfo, onOneSize, openSizeSheet });
  useEffect(() => {
    if (!modalProduct) return;
    const { sizeInfo, onOneSize, openSizeSheet } = latest.current;
    if (progress === 'awaited') {
      const timer = setTimeout(openSizeSheet, loadingSheetDelay);
      return () => clearTimeout(timer);
    }
    const variant = oneSizeOf(sizeInfo);
    if (!variant) return openSizeSheet();
    setModalProduct(undefined);
    onOneSize(variant, modalProduct);
  }, [modalProduct, progress, latest]);

  return { modalProduct, request: setModalProduct, release: () => setModalProduct(undefined) };
}
