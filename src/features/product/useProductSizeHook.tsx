/*
 * Works out what the product page offers for sizes: the row of sizes, and whether "Notify Me"
 * applies. Stock comes from the size records in the store together with the quick-delivery flag,
 * and a selected size takes precedence over the product's totals. `notifyMe` is the one entry for
 * the size row, for the caller and for the continuation after a sign-in. What it does depends on
 * the login and on whether the product has just one size.
 */
import { useEffect, useRef } from 'react';
import { addFirebaseEvent, eventName, recordLog } from '#/core/analytics';
import { setShowLoginModal } from '#/core/globalSlice';
import { useLatest } from '#/core/hooks/useLatest';
import { isScreenFocused } from '#/core/navigation';
import { useAppDispatch, useAppSelector, useAppStore } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { shopperContact } from '#/features/account/contact';
import { Sizes } from './components/Sizes';
import { SizesPlace } from './components/SizesPlace';
import { useProductRequest } from './notify/useProductRequest';
import { setDeliveryCollapsibleRequiredStatus } from './pdpSlice';
import { oneSizeOf, stockOfSize } from './sizes';
import type { ProductDetailRecord, ProductId, SizeVariant } from './types';

/** Content of the page's bottom sheet. */
export type PageSheet = {
  visible: boolean;
  /**
   * Stays set after the sheet is hidden, since `closing` changes only `visible`.
   */
  type: 'NotifyMe' | 'DeliveryChecker' | 'AddedToBag' | 'QueltoXInfo' | '';
};
/** Closes the sheet if it still has this content: what closes it can come late. */
export const closing = (type: PageSheet['type']) => (shown: PageSheet) =>
  shown.type === type ? { visible: false, type } : shown;
export type SizeSheet = { visible: boolean; type: 'sizeModal' | 'sizeChart' | '' };

type ProductSizeInputs = {
  selectedSize: SizeVariant | null;
  setSelectedSize: (size: SizeVariant | null) => void;
  currProductId: ProductId;
  /** A shop-the-look product whose size is being selected. */
  modalProductId?: ProductId;
  setShowSizeModal: (sheet: SizeSheet) => void;
  setIsBottomSheetOpen: (sheet: PageSheet) => void;
  productDetails: ProductDetailRecord;
};

/** Size selection, delivery estimate and "Notify Me" for a product. */
export function useProductSizeHook({
  selectedSize,
  setSelectedSize,
  currProductId,
  modalProductId,
  setShowSizeModal,
  setIsBottomSheetOpen,
  productDetails,
}: ProductSizeInputs) {
  const store = useAppStore();
  const dispatch = useAppDispatch();
  const isFocused = isScreenFocused();
  const qcServiceable = useAppSelector((state) => state.clickPost.qcServiceable);
  // Always the page's own product. The size row and the one-size request use this record, while
  // the sold-out values below use `sizeInfo`, which switches to the shop-the-look product as long
  // as one is being sized.
  const ownSizes = useAppSelector((state) => state.pdp.sizeInfoData[currProductId]);
  const sizeInfo = useAppSelector((state) => state.pdp.sizeInfoData[modalProductId ?? currProductId]);

  const isSoldOut = (variant: SizeVariant) => stockOfSize(variant, qcServiceable) <= 0;
  // Empty while the screen is not in front or the sizes are not loaded. `notifyMeAccessories` is
  // then false as well.
  const unavailable = (isFocused && sizeInfo?.variants?.filter(isSoldOut)) || [];
  // Sizes that are not loaded, or an empty list, do not count as sold out. With an online total of
  // 0 and a quick-delivery total of 2, the product is sold out where quick delivery is not
  // serviceable, and available where it is.
  const isWhollySoldOut =
    !!sizeInfo?.variants.length &&
    sizeInfo.total_omni_inventory <= 0 &&
    !(qcServiceable && (sizeInfo.total_quick_com_inventory ?? 0) > 0);
  // A selected size decides alone: if it has no stock, "Notify Me" is shown even when other sizes
  // bring the product's total to 12.
  const displayNotifyMeCta = selectedSize ? isSoldOut(selectedSize) : isWhollySoldOut;
  /** A sold-out one-size product needs no size selection before "Notify Me". */
  const notifyMeAccessories = unavailable.length === 1 && unavailable[0].size === null;

  // Quick delivery hides the standard delivery row.
  const isQuick = qcServiceable && (selectedSize?.total_quick_com_inventory ?? 0) > 0;
  useEffect(() => {
    // The action names no product, so a page behind another one must not send it. `isFocused` is a
    // dependency, so the page sends its own value again when it returns to the front.
    if (isFocused) dispatch(setDeliveryCollapsibleRequiredStatus(isQuick));
  }, [isFocused, isQuick, dispatch]);

  const [send, isRequesting] = useProductRequest(
    stringConstants.accessoriesNotifyMeAlert,
    ({ shopify_product_id, variant_id, size, product_name }, isNew) => {
      // The success event is logged for a new request only.
      if (isNew) {
        addFirebaseEvent(eventName.PDP_NOTIFY_ME_SUCCESS, {
          product_id: String(shopify_product_id),
          variant_id: String(variant_id),
          size,
          product_name,
          product_type: productDetails.shopify_product_type,
        });
      }
    },
  );
  const accessoriesProductRequest = () => {
    // Without a loaded single size there is no variant to ask for, and nothing is sent.
    const variant = oneSizeOf(ownSizes);
    if (!variant) return;
    // A request needs its size as text, but the size of a one-size product is null, so a constant
    // is sent; `variant_id` is what identifies the item.
    send({
      product_name: productDetails.title,
      shopify_product_id: currProductId,
      variant_id: variant.variant_id,
      size: 'M',
      ...shopperContact(store.getState()),
      request_type: 'notify_me',
    });
  };

  const notifyMe = () => {
    // The user is read at the time of the call, not from the render. A signed-out shopper gets the
    // login dialog first; after the sign-in `useNotifyMeSignIn` calls this function again, and it
    // then takes one of the other two branches.
    if (!store.getState().global.userId) dispatch(setShowLoginModal({ open: true, type: 'NOTIFY_ME' }));
    else if (notifyMeAccessories) accessoriesProductRequest();
    else setIsBottomSheetOpen({ visible: true, type: 'NotifyMe' });
  };
  useNotifyMeSignIn(notifyMe);

  const renderSizes = (onPressPincode?: () => void) => {
    // Three outcomes: a placeholder while the sizes load, nothing for a product without sizes or
    // with just one, and the row of sizes otherwise.
    if (!ownSizes) return <SizesPlace productDetails={productDetails} />;
    if (!ownSizes.variants?.length || oneSizeOf(ownSizes)) return null;
    return (
      <Sizes
        sizeInfo={ownSizes}
        productType={productDetails.shopify_product_type}
        selectedSize={selectedSize}
        setSelectedSize={setSelectedSize}
        isSoldOut={displayNotifyMeCta}
        onPressSizeChart={() => {
          recordLog('PDP', 'clicked on size chart button');
          setShowSizeModal({ visible: true, type: 'sizeChart' });
        }}
        onPressNotifyMe={notifyMe}
        onPressPincode={onPressPincode}
      />
    );
  };

  return {
    renderSizes,
    notifyMe,
    /** The request for a one-size product is under way. */
    isRequesting,
    displayNotifyMeCta,
    unavailableSizeCount: unavailable.length,
  };
}

/**
 * Runs `onSignIn` when the shopper signs in for "Notify Me" while this screen is in front. It goes by the previous
 * render, because the sign-in may clear the pending action before the next one.
 */
function useNotifyMeSignIn(onSignIn: () => void) {
  const userId = useAppSelector((state) => state.global.userId);
  const isPending = useAppSelector((state) => state.global.actionBeforeLogin === 'NOTIFY_ME');
  const isFocused = isScreenFocused();
  const wasWaiting = useRef(false);
  // `onSignIn` is a new function at each render. Reading it through `latest` calls the newest one
  // without making it a dependency of the effect.
  const latest = useLatest(onSignIn);
  useEffect(() => {
    // The check must come before the update below. Say the shopper was signed out with the action
    // pending, so the ref is true. If one render then brings the user id and clears the action,
    // this line still sees true and calls the handler, and the next line sets the ref to false so
    // that it runs once. If the action is cleared without a sign-in, the ref turns false and a
    // later sign-in does nothing here.
    if (wasWaiting.current && isFocused && userId) latest.current();
    wasWaiting.current = isPending && isFocused && !userId;
  }, [userId, isPending, isFocused, latest]);
}
