import { useEffect } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { useAppSelector, useAppStore } from '#/core/store';
import { SizeModal, type SizeModalProps } from '#/features/product/components/SizeModal/SizeModal';
import type { SizeVariant } from '#/features/product/types';
import { setSelectedProduct } from '../cartSlice';
import type { SelectedProduct } from '../types';

type BagSizeSheetProps = Pick<SizeModalProps, 'isStandardDelivery'> & {
  isOpen: boolean;
  close: () => void;
  onPick: (product: SelectedProduct, variant: SizeVariant) => void;
};

/** Asks for the size of `selectedProduct`; a product of one size is picked without a choice. */
export function BagSizeSheet({ isOpen, close, onPick, isStandardDelivery }: BagSizeSheetProps) {
  const store = useAppStore();
  const product = useAppSelector((state) => state.cart.selectedProduct);
  const first = useAppSelector((state) => state.pdp.sizeInfoData[product?.productId ?? '']?.variants?.[0]);
  const oneSize = isOpen && first && !first.size ? first : undefined;

  const pick = useLatest((variant: SizeVariant) => {
    // Read from the store and cleared at once, so that a second tap picks nothing.
    const selected = store.getState().cart.selectedProduct;
    close();
    if (!selected || !isOpen) return;
    store.dispatch(setSelectedProduct(null));
    onPick(selected, variant);
  });
  useEffect(() => {
    if (oneSize) pick.current(oneSize);
  }, [oneSize, pick]);

  return (
    <SizeModal
      showModal={isOpen && !oneSize}
      productType={product?.productType}
      subtitle={product?.productTitle}
      isStandardDelivery={isStandardDelivery}
      callback={(variant) => pick.current(variant)}
      closeModal={close}
    />
  );
}
