import { backgroundTask, on, type Worker } from '#/core/store';
import { fetchReviewImages, fetchReviews } from './reviewsApi';
import * as reviews from './reviewsSlice';

// Responses are stored under the request's query, not the one they echo.

const loadProductReviews: Worker<reviews.ReviewsQuery> = async (query) =>
  reviews.fetchProductReviewsSuccess({ ...(await fetchReviews(query)), query });
const loadCategoryReviews: Worker<reviews.ReviewsQuery> = async (query) =>
  reviews.fetchCategoryReviewsSuccess({ ...(await fetchReviews(query)), query });
const loadProductImages: Worker<reviews.ReviewImagesQuery> = async (query) =>
  reviews.fetchProductReviewsImagesSuccess({ ...(await fetchReviewImages(query)), query });
const loadCategoryImages: Worker<reviews.ReviewImagesQuery> = async (query) =>
  reviews.fetchCategoryReviewsImagesSuccess({ ...(await fetchReviewImages(query)), query });

export const reviewsSaga = backgroundTask(
  on(reviews.fetchProductReviews, loadProductReviews, reviews.fetchProductReviewsFailure),
  on(reviews.fetchCategoryReviews, loadCategoryReviews, reviews.fetchCategoryReviewsFailure),
  on(reviews.fetchProductReviewsImages, loadProductImages, reviews.fetchProductReviewsImagesFailure),
  on(reviews.fetchCategoryReviewsImages, loadCategoryImages, reviews.fetchCategoryReviewsImagesFailure),
);
