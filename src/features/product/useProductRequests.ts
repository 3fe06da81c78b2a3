/*
 * Loads what the product page needs besides the product's record, and logs the view. The hook
 * returns nothing: results reach the page through the store. Each effect waits for its own
 * condition, such as the full record, the screen's focus or the opened details. Values that an
 * effect needs but should not react to are read with `getState` or through `latest`, so a change
 * in them does not send a request or an event again.
 */
import { Image } from 'expo-image';
import { useEffect } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { isScreenFocused } from '#/core/navigation';
import { useAppSelector, useAppStore } from '#/core/store';
import { withQuality } from '#/core/utils/pictures';
import { isEligibleForQuickCom, quickReach } from '#/features/delivery/quickDelivery';
import { fetchProductReviews, setOpenReviewsCollapse } from '#/features/reviews/reviewsSlice';
import { reviewsPerPage } from '#/features/reviews/useReviews';
import { addPDPonLoadEvents, addSizeEvent } from './events';
import { fetchReturnDetails, fetchShopTheLook, fetchSizeChart, updateSizeInfo } from './pdpSlice';
import { stockOfSize } from './sizes';
import type { ProductDetailRecord, ProductId } from './types';

type Page = {
  currProductId: ProductId;
  productDetails: ProductDetailRecord;
  /** The full record has not loaded yet. */
  isPartial: boolean;
  isWTWProduct: boolean;
  /** The shopper has scrolled to the details. */
  drawerOpened: boolean;
};

/** Fetches the product's missing data and logs the product view. */
export function useProductRequests({
  currProductId,
  productDetails,
  isPartial,
  isWTWProduct,
  drawerOpened,
}: Page) {
  const store = useAppStore();
  const isFocused = isScreenFocused();
  const sizeInfo = useAppSelector((state) => state.pdp.sizeInfoData[currProductId]);
  const location = useAppSelector((state) => state.global.location);
  const isPlusStore = useAppSelector((state) => state.global.isPlusStore);
  const reach = useAppSelector(quickReach);
  const productType = productDetails.shopify_product_type;

  useEffect(() => {
    // A reach of 0 is passed on as undefined, so the action then carries no distance instead of a
    // limit of zero.
    if (location) store.dispatch(updateSizeInfo({ location, eligibleDistanceInKm: reach || undefined }));
  }, [location, reach, store]);

  useEffect(() => {
    if (!sizeInfo?.variants) return;
    // Read without subscribing, so a change in serviceability alone logs nothing. The event
    // carries the number of sizes with stock: 3, 0 and 5 units give 2.
    const { qcServiceable } = store.getState().clickPost;
    addSizeEvent(sizeInfo.variants.filter((variant) => stockOfSize(variant, qcServiceable) > 0).length);
  }, [sizeInfo, store]);

  // A change of these alone is not another view of the product.
  const latest = useLatest({ reach });
  useEffect(() => {
    // A listing's summary is enough to render but not to log, so the view is logged once the full
    // record is there.
    if (isPartial || !productType) return;
    const { location } = store.getState().global;
    const isQuick = isEligibleForQuickCom(productDetails.variants, location, latest.current.reach);
    addPDPonLoadEvents(productDetails, isPlusStore, isQuick);
    if (productDetails.images[0]) Image.prefetch(withQuality(productDetails.images[0], 50));
  }, [productDetails, productType, isPartial, isPlusStore, store, latest]);

  // Also when a drop starts with the page open.
  useEffect(() => {
    // A look that is already in the store is not requested again. `isWTWProduct` is a dependency,
    // so the request goes out when that flag turns false on an open page.
    if (isPartial || !productType || isWTWProduct || store.getState().pdp.shopTheLookData[currProductId])
      return;
    store.dispatch(fetchShopTheLook(currProductId));
  }, [currProductId, productType, isPartial, isWTWProduct, store]);

  const hasReviews = useAppSelector((state) => !!state.reviews.productReviews[currProductId]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: also when posting a review has dropped the record
  useEffect(() => {
    // Reviews that the shopper has paged through are left as they are: with page 3 held nothing is
    // sent, while with page 1 or nothing held the first page is requested.
    const held = store.getState().reviews.productReviews[currProductId]?.dataPaging;
    if (isWTWProduct || (held && held.page > 1)) return;
    store.dispatch(fetchProductReviews({ shopify_product_id: currProductId, limit: reviewsPerPage }));
  }, [isWTWProduct, currProductId, store, hasReviews]);

  useEffect(() => {
    // Runs at each return to the screen as well as on a change of product, so the reviews start
    // out collapsed each time.
    if (!isFocused) return;
    store.dispatch(setOpenReviewsCollapse({ shopify_product_id: currProductId, open: false }));
  }, [isFocused, currProductId, store]);

  useEffect(() => {
    // Both requests are put off until the details are in view. Size charts are kept by product
    // type, so a second product of the same type reuses the first one's chart, and the return
    // policy is held once for all products.
    if (!drawerOpened) return;
    const { sizeChartData, returnPolicy } = store.getState().pdp;
    if (!isWTWProduct && !sizeChartData[productType]) store.dispatch(fetchSizeChart(productType));
    if (!returnPolicy.return_info) store.dispatch(fetchReturnDetails());
  }, [drawerOpened, isWTWProduct, productType, store]);
}
