/*
 * Connects `ReviewModal` to the store, so that the card can open it without being its parent. The
 * product, the stars and the open flag come from the order details, while the product type and the
 * customer's name come from the cart.
 */
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useAppDispatch, useAppSelector } from '#/core/store';
import { hideProductsFloatingWidget } from '#/features/cart/cartSlice';
import { setShowFloatingReviewModal } from '../../orderDetailsSlice';
import { ReviewModal } from './ReviewModal';

/** The review sheet that the last-purchase card opens. */
export function FloatingReviewSheet() {
  const dispatch = useAppDispatch();
  // Falls back to 0 while no product is chosen, which keeps the lookup of the product type below
  // valid.
  const productId = useAppSelector((state) => state.orderDetails.floatingReviewProductId ?? 0);
  const showModal = useAppSelector((state) => state.orderDetails.showFloatingReviewModal);
  const rating = useAppSelector((state) => state.orderDetails.floatingReviewRating);
  const type = useAppSelector((state) => state.cart.cartProductDetails[productId]?.shopify_product_type);
  const name = useAppSelector((state) => state.cart.floatingProductsData?.customer_name);

  // Closing also marks the product as dealt with, so the card's stars for it are disabled. The id
  // goes through `Number` because the card compares the hidden list with numeric ids.
  const closeModal = () => {
    addFirebaseEvent(eventName.home_submit_product_review_widget);
    dispatch(hideProductsFloatingWidget(Number(productId)));
    dispatch(setShowFloatingReviewModal({ show: false, rating: 0 }));
  };

  return (
    <ReviewModal
      showModal={showModal}
      closeModal={closeModal}
      initialRating={rating}
      productId={productId}
      productType={type}
      customerName={name}
    />
  );
}
