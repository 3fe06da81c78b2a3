import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ProductId } from '#/features/product/types';
import type {
  CategorySummary,
  RatingBreakdown,
  ReviewImageItem,
  ReviewImagesPage,
  ReviewItem,
  ReviewSubject,
  ReviewsPage,
} from './types';

/** One page of what is said about a product, or about all products of a type. */
export type ReviewsQuery = ReviewSubject & { page: number; limit: number };
export type ReviewImagesQuery = ReviewSubject & {
  page?: number;
  limit?: number;
  /** From the first page, in place of what is held. */
  refetch?: boolean;
};

/** How far a list that comes page by page has come. */
type Progress = {
  /** The last page that is held. */
  page: number;
  hasMore: boolean;
  status: 'idle' | 'loading' | 'failed';
};

export type ReviewsRecord = {
  data: ReviewItem[];
  dataProgress: Progress;
  /** Ratings; written reviews among them; those with five stars. */
  totalCount: number;
  reviewsCount: number;
  fiveStarCount: number;
  averageRating: number;
  ratingBreakdown: RatingBreakdown;
  /** Product types only. */
  summary: CategorySummary;
  images: ReviewImageItem[];
  imagesProgress: Progress;
  imagesTotalCount: number;
  /** What the shopper has found helpful since the app started. */
  likedReviews: Record<number, boolean | undefined>;
  /** Helpful marks as they are shown. */
  reviewLikes: Record<number, number | undefined>;
};

type Records = Record<ProductId, ReviewsRecord | undefined>;

const noProgress = (): Progress => ({ page: 0, hasMore: false, status: 'idle' });

const emptyRecord = (): ReviewsRecord => ({
  data: [],
  dataProgress: noProgress(),
  totalCount: 0,
  reviewsCount: 0,
  fiveStarCount: 0,
  averageRating: 0,
  ratingBreakdown: { '1_star': 0, '2_star': 0, '3_star': 0, '4_star': 0, '5_star': 0 },
  summary: { summary: '', ratings: { quality: 0, durability: 0, fit: 0, price: 0 } },
  images: [],
  imagesProgress: noProgress(),
  imagesTotalCount: 0,
  likedReviews: {},
  reviewLikes: {},
});

/** What is known of a product, or of a type, that nobody has asked about. */
export const noReviews = emptyRecord();

const initialState = {
  /** By product, and by product type. */
  productReviews: {} as Records,
  categoryReviews: {} as Records,
  /** The page of the product asks its details to open at the reviews. */
  openReviewsCollapse: {} as Record<ProductId, boolean | undefined>,
};

type State = typeof initialState;

function recordOf(state: State, { shopify_product_id, shopify_product_type }: ReviewSubject): ReviewsRecord {
  const [records, key] = shopify_product_type
    ? [state.categoryReviews, shopify_product_type]
    : [state.productReviews, shopify_product_id ?? ''];
  records[key] ??= emptyRecord();
  return records[key];
}

const progressAfter = (
  before: Progress,
  { page, limit }: ReviewImagesQuery,
  came: number,
  total: number,
): Progress => {
  const held = Math.max(before.page, page || 1);
  return { page: held, hasMore: came > 0 && !!limit && held * limit < total, status: 'idle' };
};

/** What comes can be held already: likes change the order between one page and the next. */
function addNew<Item>(held: Item[], came: readonly Item[], keyOf: (item: Item) => unknown) {
  const keys = new Set(held.map(keyOf));
  for (const item of came) {
    if (!keys.has(keyOf(item))) held.push(item);
    keys.add(keyOf(item));
  }
}

/** A number that the shopper may have changed by a like stays as it is. */
function seedLikes({ reviewLikes }: ReviewsRecord, id: number, likes = 0) {
  reviewLikes[id] ||= likes;
}

const awaitReviews = (state: State, { payload }: PayloadAction<ReviewsQuery>) => {
  recordOf(state, payload).dataProgress.status = 'loading';
};
const takeReviews = (state: State, { payload }: PayloadAction<ReviewsPage & { query: ReviewsQuery }>) => {
  const { query, products } = payload;
  const record = recordOf(state, query);
  addNew(record.data, products, ({ id }) => id);
  for (const review of products) seedLikes(record, review.id, review.is_review_helpful);
  record.totalCount = payload.total_count;
  record.reviewsCount = payload.total_reviews_count;
  record.fiveStarCount = payload.total_5_star_ratings_count;
  record.averageRating = payload.average_rating;
  record.ratingBreakdown = payload.rating_breakdown;
  record.summary = payload.category_summary ?? noReviews.summary;
  record.dataProgress = progressAfter(record.dataProgress, query, products.length, record.reviewsCount);
};
const missReviews = (state: State, { payload }: PayloadAction<ReviewsQuery>) => {
  recordOf(state, payload).dataProgress.status = 'failed';
};

const awaitImages = (state: State, { payload }: PayloadAction<ReviewImagesQuery>) => {
  const record = recordOf(state, payload);
  if (payload.refetch) {
    record.images = [];
    record.imagesTotalCount = 0;
    record.imagesProgress = noProgress();
  }
  record.imagesProgress.status = 'loading';
};
const takeImages = (
  state: State,
  {
    payload: { query, images, total_images_count },
  }: PayloadAction<ReviewImagesPage & { query: ReviewImagesQuery }>,
) => {
  const record = recordOf(state, query);
  addNew(record.images, images, ({ review_id, image }) => `${review_id} ${image}`);
  for (const image of images) seedLikes(record, image.review_id, image.is_review_helpful);
  record.imagesTotalCount = total_images_count;
  record.imagesProgress = progressAfter(record.imagesProgress, query, images.length, total_images_count);
};
const missImages = (state: State, { payload }: PayloadAction<ReviewImagesQuery>) => {
  recordOf(state, payload).imagesProgress.status = 'failed';
};

export const reviewsSlice = createSlice({
  name: 'reviews',
  initialState,
  reducers: {
    fetchProductReviews: awaitReviews,
    fetchProductReviewsSuccess: takeReviews,
    fetchProductReviewsFailure: missReviews,

    fetchCategoryReviews: awaitReviews,
    fetchCategoryReviewsSuccess: takeReviews,
    fetchCategoryReviewsFailure: missReviews,

    fetchProductReviewsImages: awaitImages,
    fetchProductReviewsImagesSuccess: takeImages,
    fetchProductReviewsImagesFailure: missImages,

    fetchCategoryReviewsImages: awaitImages,
    fetchCategoryReviewsImagesSuccess: takeImages,
    fetchCategoryReviewsImagesFailure: missImages,

    setOpenReviewsCollapse(
      { openReviewsCollapse },
      { payload }: PayloadAction<{ shopify_product_id: ProductId; open: boolean }>,
    ) {
      openReviewsCollapse[payload.shopify_product_id] = payload.open;
    },
    setReviewLike(
      state,
      {
        payload: { reviewId, isLiked, isProductReview, id },
      }: PayloadAction<{
        reviewId: number;
        isLiked: boolean;
        isProductReview: boolean;
        /** The product, or its type. */
        id: ProductId;
      }>,
    ) {
      const record = (isProductReview ? state.productReviews : state.categoryReviews)[id];
      if (!record) return;
      record.likedReviews[reviewId] = isLiked;
      record.reviewLikes[reviewId] = (record.reviewLikes[reviewId] ?? 0) + (isLiked ? 1 : -1);
    },
  },
});

export const {
  fetchProductReviews,
  fetchProductReviewsSuccess,
  fetchProductReviewsFailure,
  fetchCategoryReviews,
  fetchCategoryReviewsSuccess,
  fetchCategoryReviewsFailure,
  fetchProductReviewsImages,
  fetchProductReviewsImagesSuccess,
  fetchProductReviewsImagesFailure,
  fetchCategoryReviewsImages,
  fetchCategoryReviewsImagesSuccess,
  fetchCategoryReviewsImagesFailure,
  setOpenReviewsCollapse,
  setReviewLike,
} = reviewsSlice.actions;
