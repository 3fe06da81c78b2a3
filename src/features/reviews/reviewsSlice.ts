/*
 * Keeps paged reviews and review photos in the store, one record per product and one per product
 * type. A request action marks the paging of its record, the success action merges the response
 * into the record named by the echoed query, and the failure action marks the same paging as
 * failed. Product and category actions share their handlers, because the subject in the payload
 * decides which map is used. Reducers create a record on its first request, while readers fall
 * back to one shared empty record. Posting a review drops all records; ending a session clears
 * only the liked marks.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { endSession } from '#/core/session';
import { failPage, initialPaging, type Paging, receivePage, requestPage } from '#/core/store/paging';
import { postReviewSuccess } from '#/features/orders/orderDetailsSlice';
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

/** Requests the next page of reviews of a product or a product type. */
export type ReviewsQuery = ReviewSubject & { limit: number };
export type ReviewImagesQuery = ReviewsQuery & {
  /** Replace the list, starting from the first page. */
  refetch?: boolean;
};

/**
 * Reviews and photos are paged separately, so one list can load or fail without touching the
 * other. Both feed the same like fields, which are keyed by review id, so a review shows one count
 * in either list.
 */
export type ReviewsRecord = {
  data: ReviewItem[];
  dataPaging: Paging;
  /** Counts of ratings, written reviews and five-star ratings. */
  totalCount: number;
  reviewsCount: number;
  fiveStarCount: number;
  averageRating: number;
  ratingBreakdown: RatingBreakdown;
  /** Product types only. */
  summary: CategorySummary;
  images: ReviewImageItem[];
  imagesPaging: Paging;
  imagesTotalCount: number;
  /** Reviews liked in this session. */
  likedReviews: Record<number, boolean | undefined>;
  /** Helpful marks as they are shown. */
  reviewLikes: Record<number, number | undefined>;
};

type Records = Record<ProductId, ReviewsRecord | undefined>;

/**
 * Gives each list its own copy of the initial paging, since the paging helpers change the object
 * they receive. The query number ties the record to the current generation: after one posted
 * review recordsQuery is 1, and records made from then on start with 1 instead of 0.
 */
const emptyRecord = (query = 0): ReviewsRecord => ({
  data: [],
  dataPaging: { ...initialPaging, query },
  totalCount: 0,
  reviewsCount: 0,
  fiveStarCount: 0,
  averageRating: 0,
  ratingBreakdown: { '1_star': 0, '2_star': 0, '3_star': 0, '4_star': 0, '5_star': 0 },
  summary: { summary: '', ratings: { quality: 0, durability: 0, fit: 0, price: 0 } },
  images: [],
  imagesPaging: { ...initialPaging, query },
  imagesTotalCount: 0,
  likedReviews: {},
  reviewLikes: {},
});

/** Default record for a product or type that has not been requested. */
export const noReviews = emptyRecord();

const initialState = {
  /** By product, and by product type. */
  productReviews: {} as Records,
  categoryReviews: {} as Records,
  /** Raised when the records are dropped, so that responses to older requests do not reach the new ones. */
  recordsQuery: 0,
  /** Set by the product page to expand its reviews section. */
  openReviewsCollapse: {} as Record<ProductId, boolean | undefined>,
};

type State = typeof initialState;

/**
 * Looks a record up without creating it, so it may return undefined. A non-empty product type wins
 * over a product id; an empty type counts as absent.
 */
export const findRecord = (
  { productReviews, categoryReviews }: State,
  { shopify_product_id = '', shopify_product_type }: ReviewSubject,
) => (shopify_product_type ? categoryReviews[shopify_product_type] : productReviews[shopify_product_id]);

/**
 * Returns the record to write to and creates it if needed, so it may only be called with a
 * reducer's draft state. The choice between the maps must stay the same as in findRecord, or a
 * record would be written in one place and looked up in another.
 */
function recordOf(state: State, { shopify_product_id, shopify_product_type }: ReviewSubject): ReviewsRecord {
  const [records, key] = shopify_product_type
    ? [state.categoryReviews, shopify_product_type]
    : [state.productReviews, shopify_product_id ?? ''];
  records[key] ??= emptyRecord(state.recordsQuery);
  return records[key];
}

/** Keeps an existing count, which may include the shopper's own like. */
function seedLikes({ reviewLikes }: ReviewsRecord, id: number, likes = 0) {
  // Replaces a missing count and also a stored 0. With 7 stored, a response that says 5 changes
  // nothing; with 0 stored, the count becomes 5.
  reviewLikes[id] ||= likes;
}

/**
 * The first request for a subject creates its record here, so the paging status has a place before
 * any response arrives.
 */
const onReviewsRequest = (state: State, { payload }: PayloadAction<ReviewsQuery>) => {
  requestPage(recordOf(state, payload).dataPaging);
};
const onReviewsSuccess = (
  state: State,
  { payload }: PayloadAction<ReviewsPage & { query: ReviewsQuery }>,
) => {
  const { query, products } = payload;
  const record = recordOf(state, query);
  // The list holds written reviews, so its total is the number of those and not total_count. With
  // 40 ratings of which 12 have text, the page total is 12.
  const page = { items: products, total: payload.total_reviews_count };
  record.data = receivePage(record.dataPaging, record.data, page, ({ id }) => id);
  for (const review of products) seedLikes(record, review.id, review.is_review_helpful);
  // These figures describe the whole product or type rather than one page, so each response
  // replaces them instead of adding to them.
  record.totalCount = payload.total_count;
  record.reviewsCount = payload.total_reviews_count;
  record.fiveStarCount = payload.total_5_star_ratings_count;
  record.averageRating = payload.average_rating;
  record.ratingBreakdown = payload.rating_breakdown;
  // The summary is optional in a response. Without one the field becomes the blank summary with
  // zero scores, so readers need no null check.
  record.summary = payload.category_summary ?? noReviews.summary;
};
/**
 * Touches only the paging; reviews and counts that were loaded before stay in place.
 */
const onReviewsFailure = (state: State, { payload }: PayloadAction<ReviewsQuery>) => {
  failPage(recordOf(state, payload).dataPaging);
};

const onImagesRequest = (state: State, { payload }: PayloadAction<ReviewImagesQuery>) => {
  const record = recordOf(state, payload);
  requestPage(record.imagesPaging, payload.refetch);
  // Without refetch the loaded photos stay and the next page joins them. With it the list and its
  // total are emptied at once, but the like fields stay because the reviews list uses them too.
  if (!payload.refetch) return;
  record.images = [];
  record.imagesTotalCount = 0;
};
const onImagesSuccess = (
  state: State,
  {
    payload: { query, images, total_images_count },
  }: PayloadAction<ReviewImagesPage & { query: ReviewImagesQuery }>,
) => {
  const record = recordOf(state, query);
  const page = { items: images, total: total_images_count };
  // One review can bring several photos, so its id alone is not unique. Review 12 with a.jpg and
  // b.jpg gives the keys "12 a.jpg" and "12 b.jpg".
  const keyOf = ({ review_id, image }: ReviewImageItem) => `${review_id} ${image}`;
  record.images = receivePage(record.imagesPaging, record.images, page, keyOf);
  // Photos of the same review carry the same review id and therefore share one entry in
  // reviewLikes.
  for (const image of images) seedLikes(record, image.review_id, image.is_review_helpful);
  record.imagesTotalCount = total_images_count;
};
const onImagesFailure = (state: State, { payload }: PayloadAction<ReviewImagesQuery>) => {
  failPage(recordOf(state, payload).imagesPaging);
};

export const reviewsSlice = createSlice({
  name: 'reviews',
  initialState,
  extraReducers: (builder) =>
    builder
      // A new review changes every colour of its style and its product type, so all records are requested again.
      .addCase(postReviewSuccess, (state) => {
        // Only the records go; openReviewsCollapse keeps its values.
        state.productReviews = {};
        state.categoryReviews = {};
        state.recordsQuery += 1;
      })
      // The reviews outlive a session, the shopper's marks do not. The counts are those of all shoppers.
      .addCase(endSession, ({ productReviews, categoryReviews }) => {
        for (const record of [...Object.values(productReviews), ...Object.values(categoryReviews)]) {
          if (record) record.likedReviews = {};
        }
      }),
  reducers: {
    fetchProductReviews: onReviewsRequest,
    fetchProductReviewsSuccess: onReviewsSuccess,
    fetchProductReviewsFailure: onReviewsFailure,

    fetchCategoryReviews: onReviewsRequest,
    fetchCategoryReviewsSuccess: onReviewsSuccess,
    fetchCategoryReviewsFailure: onReviewsFailure,

    fetchProductReviewsImages: onImagesRequest,
    fetchProductReviewsImagesSuccess: onImagesSuccess,
    fetchProductReviewsImagesFailure: onImagesFailure,

    fetchCategoryReviewsImages: onImagesRequest,
    fetchCategoryReviewsImagesSuccess: onImagesSuccess,
    fetchCategoryReviewsImagesFailure: onImagesFailure,

    setOpenReviewsCollapse(
      { openReviewsCollapse },
      { payload }: PayloadAction<{ shopify_product_id: ProductId; open: boolean }>,
    ) {
      openReviewsCollapse[payload.shopify_product_id] = payload.open;
    },
    // Changes the mark and the count in the store only; sending the like to the backend is left to
    // the caller.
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
      // Reads the map directly instead of through recordOf, so a like for a record that has been
      // dropped is ignored and does not create an empty one.
      const record = (isProductReview ? state.productReviews : state.categoryReviews)[id];
      if (!record) return;
      record.likedReviews[reviewId] = isLiked;
      // The former mark is not compared, so the caller must send a real change: a count of 4
      // becomes 5 on a like and 4 again when it is undone, but two likes in a row would give 6.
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
