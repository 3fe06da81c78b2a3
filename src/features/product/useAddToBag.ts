import { useEffect, useRef, useState } from 'react';
import { recordLog } from '#/core/analytics';
import { useAppSelector, useAppStore } from '#/core/store';
import { doubleVibrationHaptic } from '#/core/utils/haptics';
import { addCartItem } from '#/features/cart/cartSlice';
import { showAlert } from '#/platform/showAlert';
import { addToBagEvents } from './events';
import { stockOfSize } from './sizes';
import type { ProductDetailRecord, ProductId, SizeVariant } from './types';
import type { PageSheet } from './useProductSizeHook';

type AddToBagInputs = {
  productDetails: ProductDetailRecord;
  selectedSize: SizeVariant | null;
  setSelectedSize: (size: SizeVariant | null) => void;
  setIsBottomSheetOpen: (sheet: PageSheet) => void;
};

const addedSheet = { visible: true, type: 'AddedToBag' } as const;
const noSheet = { visible: false, type: '' } as const;

/**
 * Puts sizes into the bag. The page says so at once; when the bag refuses, that is taken back and the shopper hears
 * of it.
 */
export function useAddToBag({
  productDetails,
  selectedSize,
  setSelectedSize,
  setIsBottomSheetOpen,
}: AddToBagInputs) {
  const store = useAppStore();
  /** The product whose picture flies into the bag. */
  const [flying, setFlying] = useState<ProductDetailRecord>();
  const [addedSize, setAddedSize] = useState<SizeVariant | null>(null);
  const variantOfSuccess = () => store.getState().global.addedToBagSuccessVariant;

  /** What was added here; a slow answer about one may come after the next. */
  const added = useRef(new Set<ProductId>());
  const addedToCart = useAppSelector((state) => state.cart.addedToCart);
  useEffect(() => {
    const refused = [...added.current].find((id) => addedToCart[id]?.error);
    if (!refused) return;
    added.current.delete(refused);
    setFlying(undefined);
    setIsBottomSheetOpen(noSheet);
    showAlert(
      'Not in your bag yet',
      addedToCart[refused]?.message ?? 'We could not add it. Please try again.',
    );
  }, [addedToCart, setIsBottomSheetOpen]);

  /** Pieces of one size ask for no choice, so nobody has seen yet that there are none left. */
  const isSoldOut = (variant: SizeVariant, title = '') => {
    if (stockOfSize(variant, store.getState().clickPost.qcServiceable) > 0) return false;
    showAlert('Sold out', `There is none left: ${title}`);
    return true;
  };

  const put = (productId: ProductId, { variant_id, size }: SizeVariant) => {
    added.current.add(productId);
    store.dispatch(
      addCartItem({
        params: { product_id: productId, product_variant_id: variant_id, quantity: 1, size, type: 'cart' },
        jwtToken: store.getState().login.loginAccessToken,
        needSuccess: false,
      }),
    );
    doubleVibrationHaptic();
  };

  const handleAddedToBagSuccess = (product = productDetails) => {
    if (variantOfSuccess() === 'modal') setIsBottomSheetOpen(addedSheet);
    else setFlying(product);
  };

  return {
    flying,
    /** What went into the bag last; it may be another product's. */
    addedSize,

    /** One of the chosen size, or of another product's. */
    addToBag(size = selectedSize, productId?: ProductId, product?: ProductDetailRecord) {
      if (!size?.variant_id) return;
      const target = productId ?? productDetails.shopify_product_id;
      if (!target) return recordLog('PDP', 'addToBag called without target product id');
      const record = productId ? product : productDetails;
      if (isSoldOut(size, record?.title)) return;
      put(target, size);
      setAddedSize(size);
      handleAddedToBagSuccess(record);
      if (record) addToBagEvents(size.size, record, store.getState().global.isPlusStore);
    },

    /** A piece of one size, from the row below the page: it flies into the bag and nothing covers the row. */
    addPiece(variant: SizeVariant, piece: ProductDetailRecord) {
      if (isSoldOut(variant, piece.title)) return;
      put(piece.shopify_product_id, variant);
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
