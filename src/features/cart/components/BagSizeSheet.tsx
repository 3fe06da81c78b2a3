import { useEffect, useState } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { useAppSelector } from '#/core/store';
import { SizeModal, type SizeModalProps } from '#/features/product/components/SizeModal/SizeModal';
import type { SizeVariant } from '#/features/product/types';
import type { SelectedProduct } from '../types';

type BagSizeSheetProps = Pick<SizeModalProps, 'isStandardDelivery'> & {
  /** The sheet is open while there is one. */
  product: SelectedProduct | null;
  close: () => void;
  onPick: (product: SelectedProduct, variant: SizeVariant) => void;
};

/** Asks for the size of `product`, whose sizes have been requested; one of a single size is picked without a choice. */
export function BagSizeSheet({ product, close, onPick, isStandardDelivery }: BagSizeSheetProps) {
  /** Kept while the sheet slides out. */
  const [shown, setShown] = useState(product);
  if (product && product !== shown) setShown(product);
  const first = useAppSelector((state) => state.pdp.sizeInfoData[product?.productId ?? '']?.variants?.[0]);
  const oneSize = first && !first.size ? first : undefined;

  const pick = useLatest((variant: SizeVariant) => {
    close();
    if (product) onPick(product, variant);
  });
  useEffect(() => {
    if (oneSize) pick.current(oneSize);
  }, [oneSize, pick]);

  if (!shown) return null;
  return (
    <SizeModal
      showModal={!!product && !oneSize}
      productId={shown.productId}
      productType={shown.productType}
      subtitle={shown.productTitle}
      isStandardDelivery={isStandardDelivery}
      callback={(variant) => pick.current(variant)}
      closeModal={close}
    />
  );
}
