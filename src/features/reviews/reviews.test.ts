import { configureStore } from '@reduxjs/toolkit';
import { type AppStore, createStore } from '#/app/store';
import { testBackend } from '../../../backend/testing';
import { ReviewsApi } from './reviewsApi';
import * as reviews from './reviewsSlice';
import type { ReviewItem, ReviewsPage } from './types';

const review = (id: number, fields: Partial<ReviewItem> = {}): ReviewItem => ({
  id,
  name: 'Asha',
  rating: 4,
  review: 'Fits.',
  status: 'approved',
  is_review_helpful: 0,
  ...fields,
});

const page = (products: ReviewItem[], total_reviews_count: number): Omit<ReviewsPage, 'query'> => ({
  products,
  total_count: 30,
  total_reviews_count,
  total_5_star_ratings_count: 12,
  average_rating: 4.1,
  rating_breakdown: reviews.noReviews.ratingBreakdown,
});

describe('reducer', () => {
  const create = () => {
    const { dispatch, getState } = configureStore({ reducer: { reviews: reviews.reviewsSlice.reducer } });
    const record = () => getState().reviews.productReviews[11];
    const query = (number: number) => ({ shopify_product_id: 11, page: number, limit: 2 });
    return { dispatch, record, query };
  };

  test('pages append without duplicates and survive a failure', () => {
    const { dispatch, record, query } = create();
    const ids = () => record()?.data.map(({ id }) => id);
    dispatch(reviews.fetchProductReviews(query(1)));
    expect(record()?.dataProgress).toEqual({ page: 0, hasMore: false, status: 'loading' });
    dispatch(reviews.fetchProductReviewsSuccess({ ...page([review(1), review(2)], 5), query: query(1) }));
    expect(record()?.dataProgress).toEqual({ page: 1, hasMore: true, status: 'idle' });

    dispatch(reviews.fetchProductReviews(query(2)));
    dispatch(reviews.fetchProductReviewsFailure(query(2)));
    expect(ids()).toEqual([1, 2]);
    expect(record()).toMatchObject({
      totalCount: 30,
      dataProgress: { page: 1, hasMore: true, status: 'failed' },
    });

    // Somebody liked the third in the meantime: the second moved down a page.
    dispatch(reviews.fetchProductReviewsSuccess({ ...page([review(2), review(4)], 5), query: query(2) }));
    dispatch(reviews.fetchProductReviewsSuccess({ ...page([review(5)], 5), query: query(3) }));
    expect(ids()).toEqual([1, 2, 4, 5]);
    expect(record()?.dataProgress).toEqual({ page: 3, hasMore: false, status: 'idle' });
  });

  test('a like updates the count at once, and later pages do not overwrite it', () => {
    const { dispatch, record, query } = create();
    const seen: unknown[] = [];
    const like = (isLiked: boolean) => {
      dispatch(reviews.setReviewLike({ reviewId: 1, isLiked, isProductReview: true, id: 11 }));
      seen.push(record()?.reviewLikes[1]);
    };
    const first = { ...page([review(1, { is_review_helpful: 3 })], 1), query: query(1) };
    dispatch(reviews.fetchProductReviewsSuccess(first));
    like(true);
    dispatch(reviews.fetchProductReviewsSuccess(first));
    like(false);
    like(true);
    expect(seen).toEqual([4, 3, 4]);
    dispatch(reviews.setReviewLike({ reviewId: 1, isLiked: true, isProductReview: true, id: 12 }));
    expect(record()?.likedReviews).toEqual({ 1: true });
  });

  test('refetching photos clears the list at once', () => {
    const { dispatch, record, query } = create();
    const photo = (image: string) => ({ image, review_id: 1, is_review_helpful: 2 });
    const answer = { images: [photo('a'), photo('b')], total_images_count: 3, query: query(1) };
    dispatch(reviews.fetchProductReviewsImagesSuccess(answer));
    dispatch(reviews.fetchProductReviewsImagesSuccess({ ...answer, images: [photo('b'), photo('c')] }));
    expect(record()?.images.map(({ image }) => image)).toEqual(['a', 'b', 'c']);
    dispatch(reviews.fetchProductReviewsImages({ ...query(1), refetch: true }));
    expect(record()).toMatchObject({ images: [], imagesTotalCount: 0, reviewLikes: { 1: 2 } });
  });
});

describe('with the services', () => {
  const backend = testBackend();
  beforeEach(() => {});

  const shirt = 7854271; // 25 written reviews
  type State = ReturnType<AppStore['getState']>['reviews'];
  const until = async (store: AppStore, isDone: (state: State) => unknown) => {
    while (!isDone(store.getState().reviews)) await new Promise((resolve) => setTimeout(resolve, 10));
    return store.getState().reviews;
  };

  test('a product has its reviews, its type those of all its products', async () => {
    const store = createStore();
    const type = 'Joggers & Trackpants';
    store.dispatch(reviews.fetchProductReviews({ shopify_product_id: shirt, page: 3, limit: 10 }));
    store.dispatch(reviews.fetchCategoryReviews({ shopify_product_type: type, page: 1, limit: 10 }));
    store.dispatch(reviews.fetchProductReviewsImages({ shopify_product_id: shirt, page: 1, limit: 4 }));
    store.dispatch(reviews.fetchCategoryReviewsImages({ shopify_product_type: type }));
    const { productReviews, categoryReviews } = await until(
      store,
      (state) =>
        state.productReviews[shirt]?.data.length &&
        state.categoryReviews[type]?.data.length &&
        state.productReviews[shirt]?.images.length &&
        state.categoryReviews[type]?.images.length,
    );
    expect(productReviews[shirt]).toMatchObject({
      totalCount: 612,
      reviewsCount: 25,
      fiveStarCount: 342,
      averageRating: 4.3,
      dataProgress: { page: 3, hasMore: false },
      imagesProgress: { page: 1, hasMore: true },
    });
    expect(productReviews[shirt]?.data).toHaveLength(5);
    expect(productReviews[shirt]?.images).toHaveLength(4);
    expect(categoryReviews[type]?.summary.ratings.quality).toBeGreaterThan(3);
  });

  test('a failed request ends loading, and a helpful mark reaches the backend', async () => {
    const store = createStore();
    backend.fail('/main/products/reviews/v2', 500);
    store.dispatch(reviews.fetchProductReviews({ shopify_product_id: shirt, page: 1, limit: 10 }));
    await until(store, (state) => state.productReviews[shirt]?.dataProgress.status === 'failed');

    const [first] = backend.world.reviews.ofType('Shirts').reviews;
    const before = first.is_review_helpful;
    await ReviewsApi.markReviewHelpful(first.id);
    expect(first.is_review_helpful).toBe(before + 1);
    await expect(ReviewsApi.markReviewHelpful(1)).rejects.toThrow();
  });
});
