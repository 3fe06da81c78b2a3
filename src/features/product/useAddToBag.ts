import { type Dispatch, type SetStateAction, useRef, useState } from 'react';
import { recordLog } from '#/core/analytics';
import { renew, useAppStore } from '#/core/store';
import { putLine } from '#/features/cart/bagChanges';
import { showAlert } from '#/platform/showAlert';
import { addToBagEvents } from './events';
import { fetchSizeInfo } from './pdpSlice';
import { stockOfSize } from './sizes';
import type { ProductDetailRecord, ProductId, SizeVariant } from './types';
import { closing, type PageSheet } from './useProductSizeHook';

type AddToBagInputs = {
  productDetails: ProductDetailRecord;
  selectedSize: SizeVariant | null;
  setSelectedSize: (size: SizeVariant | null) => void;
  setIsBottomSheetOpen: Dispatch<SetStateAction<PageSheet>>;
};

const addedSheet = { visible: true, type: 'AddedToBag' } as const;

/**
 * Adds sizes to the bag optimistically. If the request fails, its confirmation is withdrawn and an error is
 * shown.
 */
export function useAddToBag({
  productDetails,
  selectedSize,
  setSelectedSize,
  setIsBottomSheetOpen,
}: AddToBagInputs) {
  const store = useAppStore();
  /** The product shown in the fly-to-bag animation. */
  const [flying, setFlying] = useState<ProductDetailRecord>();
  const [addedSize, setAddedSize] = useState<SizeVariant | null>(null);
  const variantOfSuccess = () => store.getState().global.addedToBagSuccessVariant;

  /** One-size products skip the size picker, so their stock has to be checked here. */
  const isSoldOut = (variant: SizeVariant, title = '') => {
    if (stockOfSize(variant, store.getState().clickPost.qcServiceable) > 0) return false;
    showAlert('Sold out', `There is none left: ${title}`);
    return true;
  };

  const adds = useRef(0);
  const put = async (productId: ProductId, variant: SizeVariant, productTitle?: string) => {
    adds.current += 1;
    const add = adds.current;
    if (await putLine(store, { productId, productTitle }, variant)) return;
    // Unless a later add is the one that is being confirmed.
    if (add === adds.current) {
      setFlying(undefined);
      setIsBottomSheetOpen(closing('AddedToBag'));
    }
    renew(store, [fetchSizeInfo(productId)]);
  };

  const handleAddedToBagSuccess = (product = productDetails) => {
    if (variantOfSuccess() === 'modal') setIsBottomSheetOpen(addedSheet);
    else setFlying(product);
  };

  return {
    flying,
    /** The size last added; it may belong to another product. */
    addedSize,

    /** Adds one unit of the selected size, or of another product's size. */
    addToBag(size = selectedSize, productId?: ProductId, product?: ProductDetailRecord) {
      if (!size?.variant_id) return;
      const target = productId ?? productDetails.shopify_product_id;
      if (!target) return recordLog('PDP', 'addToBag called without target product id');
      const record = productId ? product : productDetails;
      if (isSoldOut(size, record?.title)) return;
      put(target, size, record?.title);
      setAddedSize(size);
      handleAddedToBagSuccess(record);
      if (record) addToBagEvents(size.size, record, store.getState().global.isPlusStore);
    },

    /** Adds a one-size product from the look row, with the animation but no sheet to cover the row. */
    addPiece(variant: SizeVariant, piece: ProductDetailRecord) {
      if (isSoldOut(variant, piece.title)) return;
      put(piece.shopify_product_id, variant, piece.title);
      setAddedSize(variant);
      setFlying(piece);
    },

    onAnimationEnd() {
      setFlying(undefined);
      if (variantOfSuccess() === 'both') setIsBottomSheetOpen(addedSheet);
      else setSelectedSize(null);
    },
  };
}
