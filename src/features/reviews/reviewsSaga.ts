/*
 * Connects the four paged fetch actions to the API. For each, onPage gets the action, a worker
 * that turns a page query into a success action, the failure action, and selectors for paging
 * state and identity. Workers do not catch errors themselves.
 */
import { backgroundTask, type RootState, type Worker } from '#/core/store';
import { onPage } from '#/core/store/paging';
import { fetchReviewImages, fetchReviews, type PageQuery } from './reviewsApi';
import {
  fetchCategoryReviews,
  fetchCategoryReviewsFailure,
  fetchCategoryReviewsImages,
  fetchCategoryReviewsImagesFailure,
  fetchCategoryReviewsImagesSuccess,
  fetchCategoryReviewsSuccess,
  fetchProductReviews,
  fetchProductReviewsFailure,
  fetchProductReviewsImages,
  fetchProductReviewsImagesFailure,
  fetchProductReviewsImagesSuccess,
  fetchProductReviewsSuccess,
  findRecord,
} from './reviewsSlice';
import type { ReviewSubject } from './types';

// Responses are stored under the request's query, not the one they echo.

const loadProductReviews: Worker<PageQuery> = async (query) =>
  fetchProductReviewsSuccess({ ...(await fetchReviews(query)), query });
/**
 * The query is written after the spread, so it replaces a field of that name in the response.
 */
const loadCategoryReviews: Worker<PageQuery> = async (query) =>
  fetchCategoryReviewsSuccess({ ...(await fetchReviews(query)), query });
const loadProductImages: Worker<PageQuery> = async (query) =>
  fetchProductReviewsImagesSuccess({ ...(await fetchReviewImages(query)), query });
const loadCategoryImages: Worker<PageQuery> = async (query) =>
  fetchCategoryReviewsImagesSuccess({ ...(await fetchReviewImages(query)), query });

/**
 * Undefined until the subject has a record. Reviews and photos have separate paging states, so one
 * can end or fail while the other goes on.
 */
const ofData = ({ reviews }: RootState, query: ReviewSubject) => findRecord(reviews, query)?.dataPaging;
const ofImages = ({ reviews }: RootState, query: ReviewSubject) => findRecord(reviews, query)?.imagesPaging;
/**
 * Prefers the type, as the request itself does, so the identity matches what is fetched.
 */
const idOf = (query: ReviewSubject) => query.shopify_product_type ?? query.shopify_product_id;

export const reviewsSaga = backgroundTask(
  onPage(fetchProductReviews, loadProductReviews, fetchProductReviewsFailure, ofData, idOf),
  onPage(fetchCategoryReviews, loadCategoryReviews, fetchCategoryReviewsFailure, ofData, idOf),
  onPage(fetchProductReviewsImages, loadProductImages, fetchProductReviewsImagesFailure, ofImages, idOf),
  onPage(fetchCategoryReviewsImages, loadCategoryImages, fetchCategoryReviewsImagesFailure, ofImages, idOf),
);
