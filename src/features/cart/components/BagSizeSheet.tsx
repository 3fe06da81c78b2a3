import { useEffect } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { useAppSelector, useAppStore } from '#/core/store';
import { SizeModal } from '#/features/product/components/SizeModal/SizeModal';
import { resetSizeInfo } from '#/features/product/pdpSlice';
import type { SizeVariant } from '#/features/product/types';
import { addToBag } from '../bagChanges';

const sourceEvents = {
  ymal: eventName.cart_ymal_add_to_cart,
  addOns: eventName.cart_complete_your_look_add_to_cart,
  luckySize: eventName.cart_lucky_size_add_to_cart,
  freeGift: undefined,
};

export type AddSource = keyof typeof sourceEvents;

type BagSizeSheetProps = {
  /** The widget that opened the sheet; undefined while it is closed. */
  source?: AddSource;
  close: () => void;
  onAdded: () => void;
};

/** Adds `selectedProduct` in the chosen size; a product of one size is added without a choice. */
export function BagSizeSheet({ source, close, onAdded }: BagSizeSheetProps) {
  const store = useAppStore();
  const product = useAppSelector((state) => state.cart.selectedProduct);
  const first = useAppSelector((state) => state.pdp.sizeInfoData[product?.productId ?? '']?.variants?.[0]);
  const oneSize = source && first && !first.size ? first : undefined;

  const add = useLatest(async (variant: SizeVariant) => {
    // Read from the store: the add clears it, so a second tap adds nothing.
    const selected = store.getState().cart.selectedProduct;
    close();
    if (!selected || !source) return;
    store.dispatch(resetSizeInfo());
    if (!(await addToBag(store, selected, variant))) return;
    const event = sourceEvents[source];
    if (event) addFirebaseEvent(event);
    onAdded();
  });
  useEffect(() => {
    if (oneSize) add.current(oneSize);
  }, [oneSize, add]);

  return (
    <SizeModal
      showModal={!!source && !oneSize}
      productType={product?.productType}
      subtitle={product?.productTitle}
      callback={(variant) => add.current(variant)}
      closeModal={close}
    />
  );
}
