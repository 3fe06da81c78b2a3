import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { type RootState, useAppSelector } from '#/core/store';
import { fetchSizeInfo, setSizeInfo } from './pdpSlice';
import { oneSizeOf } from './sizes';
import { type ProductDetailRecord, type ProductId, type SizeVariant } from './types';

type PieceInputs = {
  currProductId: ProductId;
  /** The piece has only one size: nothing to ask. */
  onOneSize: (variant: SizeVariant, piece: ProductDetailRecord) => void;
  openSizeSheet: () => void;
};

/** Sizes that come sooner need no sheet that says they are coming. */
const patience = 400;

/** A piece of the look on its way into the bag. Until its size is chosen, the size sheet is about the piece. */
export function usePiece({ currProductId, onOneSize, openSizeSheet }: PieceInputs) {
  const store = useStore<RootState>();
  const [modalProduct, setModalProduct] = useState<ProductDetailRecord>();
  const pieceId = modalProduct?.shopify_product_id ?? 0;
  const sizeInfo = useAppSelector((state) => state.pdp.sizeInfoData[pieceId]);
  const hasFailed = useAppSelector((state) => state.pdp.sizeInfoStatus[pieceId] === 'error');
  const state = sizeInfo ? 'there' : hasFailed ? 'failed' : 'awaited';

  /** The sheet is about the page's own product again. */
  const release = () => {
    setModalProduct(undefined);
    const own = store.getState().pdp.sizeInfoData[currProductId];
    if (own?.variants?.length) store.dispatch(setSizeInfo(own));
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each piece and each turn of its request
  useEffect(() => {
    if (!modalProduct) return;
    if (state === 'awaited') {
      const timer = setTimeout(openSizeSheet, patience);
      return () => clearTimeout(timer);
    }
    const variant = oneSizeOf(sizeInfo);
    if (variant) {
      release();
      onOneSize(variant, modalProduct);
      return;
    }
    if (sizeInfo) store.dispatch(setSizeInfo(sizeInfo));
    openSizeSheet();
  }, [modalProduct, state]);

  return {
    modalProduct,
    release,
    request(piece: ProductDetailRecord) {
      const id = piece.shopify_product_id;
      if (!store.getState().pdp.sizeInfoData[id]) store.dispatch(fetchSizeInfo(id));
      setModalProduct(piece);
    },
  };
}
