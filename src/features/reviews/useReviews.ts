/*
 * Gives a component the reviews record of one product or product type, together with the actions
 * on it. The record comes from the store and is the shared empty one until something has been
 * requested. The fetch actions dispatch the slice's requests, and a like is applied in the store
 * before the backend is told.
 */
import { useCallback, useMemo } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { type RootState, useAppSelector, useAppStore } from '#/core/store';
import { ReviewsApi } from './reviewsApi';
import {
  fetchCategoryReviews,
  fetchCategoryReviewsImages,
  fetchProductReviews,
  fetchProductReviewsImages,
  noReviews,
  setReviewLike,
} from './reviewsSlice';
import type { ReviewsRoute } from './types';

/** Default for a screen opened without params. */
export const noRoute: ReviewsRoute = {
  selectedReview: 'style',
  selectedProductId: 0,
  selectedProductType: '',
};

export const reviewsPerPage = 10;
const photosPerPage = 18;

/** Reviews of one kind and their actions. The callbacks are stable for the same product or type. */
export function useReviews({
  selectedReview,
  selectedProductId,
  selectedProductType,
}: Pick<ReviewsRoute, 'selectedReview' | 'selectedProductId' | 'selectedProductType'>) {
  const { dispatch, getState } = useAppStore();
  const isProductReview = selectedReview === 'style';
  const id = isProductReview ? selectedProductId : selectedProductType;
  // Shared by the selector and handleLike, so both look at the same record. The fallback has to be
  // one constant object: a new one on each call would look like a change to the selector and cause
  // needless renders.
  const read = useCallback(
    ({ reviews }: RootState) =>
      (isProductReview ? reviews.productReviews : reviews.categoryReviews)[id] ?? noReviews,
    [isProductReview, id],
  );
  const record = useAppSelector(read);

  const actions = useMemo(() => {
    const subject = isProductReview ? { shopify_product_id: id } : { shopify_product_type: String(id) };
    return {
      /** The first page, or the next one. */
      fetchMore() {
        const query = { ...subject, limit: reviewsPerPage };
        dispatch(isProductReview ? fetchProductReviews(query) : fetchCategoryReviews(query));
      },
      // Sends no refetch flag, so photos that are already loaded stay in the list.
      fetchMoreImages() {
        const query = { ...subject, limit: photosPerPage };
        dispatch(isProductReview ? fetchProductReviewsImages(query) : fetchCategoryReviewsImages(query));
      },
      /** Only a like is sent to the backend; undoing it is local. */
      handleLike(reviewId: number) {
        // Reads the store at the moment of the press and not the rendered record, so two quick
        // presses like and then unlike, and the callback need not change with each like.
        const isLiked = !read(getState()).likedReviews[reviewId];
        dispatch(setReviewLike({ reviewId, isLiked, isProductReview, id }));
        if (!isLiked) return;
        addFirebaseEvent(eventName.pdp_review_upvote);
        // A failed call is ignored, and the like stays as shown.
        ReviewsApi.markReviewHelpful(reviewId).catch(() => {});
      },
    };
  }, [dispatch, getState, read, isProductReview, id]);

  return { record, ...actions };
}
