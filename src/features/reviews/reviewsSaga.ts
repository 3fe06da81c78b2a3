import { backgroundTask, on, type Worker } from '#/core/store';
import { loadReviewImages, loadReviews } from './reviewsApi';
import * as reviews from './reviewsSlice';

// An answer belongs to what was asked for, whatever it repeats of that itself.

const productReviews: Worker<reviews.ReviewsQuery> = async (query) =>
  reviews.fetchProductReviewsSuccess({ ...(await loadReviews(query)), query });
const categoryReviews: Worker<reviews.ReviewsQuery> = async (query) =>
  reviews.fetchCategoryReviewsSuccess({ ...(await loadReviews(query)), query });
const productImages: Worker<reviews.ReviewImagesQuery> = async (query) =>
  reviews.fetchProductReviewsImagesSuccess({ ...(await loadReviewImages(query)), query });
const categoryImages: Worker<reviews.ReviewImagesQuery> = async (query) =>
  reviews.fetchCategoryReviewsImagesSuccess({ ...(await loadReviewImages(query)), query });

export const reviewsSaga = backgroundTask(
  on(reviews.fetchProductReviews, productReviews, reviews.fetchProductReviewsFailure),
  on(reviews.fetchCategoryReviews, categoryReviews, reviews.fetchCategoryReviewsFailure),
  on(reviews.fetchProductReviewsImages, productImages, reviews.fetchProductReviewsImagesFailure),
  on(reviews.fetchCategoryReviewsImages, categoryImages, reviews.fetchCategoryReviewsImagesFailure),
);
