/*
 * Requests reviews and review photos page by page and brings the answers into a dependable shape
 * before they reach the store. Both fetchers build their request through get, then drop unusable
 * entries and fill in defaults. Marking a review as helpful is a separate call.
 */
import { apiEndPoints, logFailure, send } from '#/net';
import { orDefault, recordsOf, required, stringsOf, withDefaults } from '#/net/shape';
import type { ReviewsQuery } from './reviewsSlice';
import type { CategorySummary, ReviewImagesPage, ReviewsPage } from './types';

export type PageQuery = ReviewsQuery & { page: number };

/**
 * A product type takes precedence over a product id, and only one of them is sent. Type Shirts
 * with page 2 and limit 10 gives shopify_product_type=Shirts&page=2&limit=10&sort_by=is_helpful.
 * This order can shift between requests as likes come in, so pages may overlap.
 */
async function get<Page>(path: string, { page, limit, ...subject }: PageQuery) {
  const { shopify_product_id = '', shopify_product_type } = subject;
  const query = new URLSearchParams({
    ...(shopify_product_type ? { shopify_product_type } : { shopify_product_id: String(shopify_product_id) }),
    page: String(page),
    limit: String(limit),
    sort_by: 'is_helpful',
  });
  const { data } = await send<{ data: Page }>({ method: 'GET', url: `${path}?${query}` });
  return data;
}

function shapeSummary(summary: CategorySummary): CategorySummary {
  // Drops marks that are not finite numbers: quality 4.2 and fit null leave only quality.
  const marks = Object.entries<number>(orDefault(summary.ratings, {})).filter(([, mark]) =>
    Number.isFinite(mark),
  );
  return { summary: orDefault(summary.summary, ''), ratings: Object.fromEntries(marks) };
}

/**
 * An empty name is later shown as anonymous by nameOf, and an empty text hides a review without
 * photos in isShown.
 */
const reviewDefaults = { name: '', review: '', is_review_helpful: 0 };

export async function fetchReviews(query: PageQuery): Promise<ReviewsPage> {
  const page = required(await get<ReviewsPage>(apiEndPoints.productReviews, query), 'total_count');
  const noRatings = { '1_star': 0, '2_star': 0, '3_star': 0, '4_star': 0, '5_star': 0 };
  return {
    ...withDefaults(page, {
      total_count: 0,
      total_reviews_count: 0,
      total_5_star_ratings_count: 0,
      average_rating: 0,
    }),
    products: recordsOf(page.products).map((review) => ({
      ...withDefaults(review, reviewDefaults),
      review_images: stringsOf(review.review_images),
    })),
    rating_breakdown: withDefaults(page.rating_breakdown, noRatings),
    category_summary: page.category_summary && shapeSummary(page.category_summary),
  };
}

export async function fetchReviewImages(query: PageQuery): Promise<ReviewImagesPage> {
  const page = required(
    await get<ReviewImagesPage>(apiEndPoints.productReviewsImages, query),
    'total_images_count',
  );
  // Entries without a string image are dropped, as the viewer passes this value on as a slide.
  const images = recordsOf(page.images).filter(({ image }) => typeof image === 'string');
  return { ...page, images: images.map((image) => withDefaults(image, reviewDefaults)) };
}

export const ReviewsApi = {
  /** Needs no token. */
  async markReviewHelpful(review_id: number) {
    try {
      const { data } = await send({ method: 'POST', url: apiEndPoints.reviewHelpful, params: { review_id } });
      return data;
    } catch (error) {
      // Logged here and thrown again, so the caller still learns that the mark failed.
      logFailure('mark review as helpful', error);
      throw error;
    }
  },
};
