import { apiEndPoints, logFailure, send } from '#/net';
import type { ReviewImagesQuery } from './reviewsSlice';
import type { ReviewImagesPage, ReviewsPage } from './types';

async function get<Page>(path: string, { page, limit, ...subject }: ReviewImagesQuery) {
  const { shopify_product_id = '', shopify_product_type } = subject;
  const query = new URLSearchParams({
    ...(shopify_product_type ? { shopify_product_type } : { shopify_product_id: String(shopify_product_id) }),
    ...(page && { page: String(page) }),
    ...(limit && { limit: String(limit) }),
    sort_by: 'is_helpful',
  });
  const { data } = await send<{ data: Page }>({ method: 'GET', url: `${path}?${query}` });
  return data;
}

export const fetchReviews = (query: ReviewImagesQuery) =>
  get<ReviewsPage>(apiEndPoints.productReviews, query);
export const fetchReviewImages = (query: ReviewImagesQuery) =>
  get<ReviewImagesPage>(apiEndPoints.productReviewsImages, query);

export const ReviewsApi = {
  /** Nobody needs to sign in for it, and nobody waits for the answer. */
  async markReviewHelpful(review_id: number) {
    try {
      const { data } = await send({ method: 'POST', url: apiEndPoints.reviewHelpful, params: { review_id } });
      return data;
    } catch (error) {
      logFailure('mark review as helpful', error);
      throw error;
    }
  },
};
