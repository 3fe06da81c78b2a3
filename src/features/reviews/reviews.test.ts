/*
 * Tests the reviews state at two levels. The first group runs the reducer alone and dispatches
 * requests and answers by hand, which makes their order exact. The second runs the whole store
 * against a test backend, where dispatchAndWait resolves once an action's request has settled.
 * Each test makes its own store, so records do not carry over.
 */
import { configureStore, type UnknownAction } from '@reduxjs/toolkit';
import { createStore } from '#/app/store';
import { dispatchAndWait } from '#/core/store';
import { postReviewSuccess } from '#/features/orders/orderDetailsSlice';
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

/**
 * total_count stays at 30 while the tests choose total_reviews_count, so mixing up the two would
 * show.
 */
const page = (products: ReviewItem[], total_reviews_count: number): Omit<ReviewsPage, 'query'> => ({
  products,
  total_count: 30,
  total_reviews_count,
  total_5_star_ratings_count: 12,
  average_rating: 4.1,
  rating_breakdown: reviews.noReviews.ratingBreakdown,
});

describe('reducer', () => {
  const query = { shopify_product_id: 11, limit: 2 };
  // No background tasks run in this store: fetchProductReviews only marks the record as loading,
  // and nothing is requested.
  const create = () => {
    const { dispatch, getState } = configureStore({ reducer: { reviews: reviews.reviewsSlice.reducer } });
    const record = () => getState().reviews.productReviews[11];
    return { dispatch, record };
  };

  test('pages append without duplicates and survive a failure', () => {
    const { dispatch, record } = create();
    const ids = () => record()?.data.map(({ id }) => id);
    dispatch(reviews.fetchProductReviews(query));
    expect(record()?.dataPaging.status).toBe('loading');
    dispatch(reviews.fetchProductReviewsSuccess({ ...page([review(1), review(2)], 5), query }));
    expect(record()?.dataPaging).toMatchObject({ page: 2, status: 'idle' });

    // The failed second page must leave the loaded reviews, the total and the page number alone,
    // so that a retry asks for page 2 again.
    dispatch(reviews.fetchProductReviews(query));
    dispatch(reviews.fetchProductReviewsFailure(query));
    expect(ids()).toEqual([1, 2]);
    expect(record()).toMatchObject({ totalCount: 30, dataPaging: { page: 2, status: 'failed' } });

    // Somebody liked the third in the meantime: the second moved down a page.
    dispatch(reviews.fetchProductReviewsSuccess({ ...page([review(2), review(4)], 5), query }));
    // Review 3 was never received, so four of five are stored. The list must still end, which
    // means the end cannot depend on the stored length reaching the total.
    dispatch(reviews.fetchProductReviewsSuccess({ ...page([review(5)], 5), query }));
    expect(ids()).toEqual([1, 2, 4, 5]);
    expect(record()?.dataPaging.status).toBe('ended');
  });

  test('a like updates the count at once, and later pages do not overwrite it', () => {
    const { dispatch, record } = create();
    // Collects the count after each like or unlike, to be compared as one sequence.
    const seen: unknown[] = [];
    const like = (isLiked: boolean) => {
      dispatch(reviews.setReviewLike({ reviewId: 1, isLiked, isProductReview: true, id: 11 }));
      seen.push(record()?.reviewLikes[1]);
    };
    const first = { ...page([review(1, { is_review_helpful: 3 })], 1), query };
    dispatch(reviews.fetchProductReviewsSuccess(first));
    like(true);
    // The same page arrives again and still says 3. If it replaced the local count of 4, the
    // unlike below would give 2 instead of 3.
    dispatch(reviews.fetchProductReviewsSuccess(first));
    like(false);
    like(true);
    expect(seen).toEqual([4, 3, 4]);
    // Product 12 has no record here. The action must pass without an error and leave the likes of
    // product 11 as they were.
    dispatch(reviews.setReviewLike({ reviewId: 1, isLiked: true, isProductReview: true, id: 12 }));
    expect(record()?.likedReviews).toEqual({ 1: true });
  });

  test('refetching photos clears the list at once', () => {
    const { dispatch, record } = create();
    const photo = (image: string) => ({ image, review_id: 1, is_review_helpful: 2 });
    // Both photos belong to review 1, so a duplicate cannot be recognized by the review id alone.
    // The second answer repeats b, which must appear once.
    const answer = { images: [photo('a'), photo('b')], total_images_count: 3, query };
    dispatch(reviews.fetchProductReviewsImagesSuccess(answer));
    dispatch(reviews.fetchProductReviewsImagesSuccess({ ...answer, images: [photo('b'), photo('c')] }));
    expect(record()?.images.map(({ image }) => image)).toEqual(['a', 'b', 'c']);
    // Only the photos and their total are reset, before any answer arrives. The like counts stay,
    // because the reviews in the same record use them too.
    dispatch(reviews.fetchProductReviewsImages({ ...query, refetch: true }));
    expect(record()).toMatchObject({ images: [], imagesTotalCount: 0, reviewLikes: { 1: 2 } });
  });
});

describe('with the services', () => {
  const backend = testBackend();
  const path = '/main/products/reviews/v2';
  const shirt = 7854271; // 25 written reviews
  const query = { shopify_product_id: shirt, limit: 10 };
  // Builds the full store, so dispatched fetches go through the background tasks to the test
  // backend.
  const start = () => {
    const { dispatch, getState } = createStore();
    const send = (action: UnknownAction) => dispatchAndWait(dispatch, action);
    return { dispatch, send, read: () => getState().reviews };
  };

  // The four requests start together and must fill separate lists, since reviews and photos page
  // independently for products and for types.
  test('a product has its reviews, its type those of all its products', async () => {
    const { send, read } = start();
    const ofType = { shopify_product_type: 'Joggers & Trackpants', limit: 10 };
    await Promise.all([
      send(reviews.fetchProductReviews(query)),
      send(reviews.fetchCategoryReviews(ofType)),
      send(reviews.fetchProductReviewsImages({ ...query, limit: 4 })),
      send(reviews.fetchCategoryReviewsImages(ofType)),
    ]);
    // With the request above this makes four. Pages of 10, 10 and 5 complete the 25 reviews and
    // move the page from 1 to 4; the last request must change nothing.
    for (const _ of [2, 3, 4]) await send(reviews.fetchProductReviews(query));
    const { productReviews, categoryReviews } = read();
    expect(productReviews[shirt]).toMatchObject({
      totalCount: 612,
      reviewsCount: 25,
      fiveStarCount: 342,
      averageRating: 4.3,
      dataPaging: { page: 4, status: 'ended' },
      imagesPaging: { page: 2, status: 'idle' },
    });
    expect(productReviews[shirt]?.data).toHaveLength(25);
    expect(productReviews[shirt]?.images).toHaveLength(4);
    const category = categoryReviews[ofType.shopify_product_type];
    expect(category?.summary.ratings.quality).toBeGreaterThan(3);
    expect(category?.images.length).toBeGreaterThan(0);
  });

  test('a response from before a new review does not reach the new record', async () => {
    const { dispatch, send, read } = start();
    await send(reviews.fetchProductReviews(query));
    // Holds back just one request, so the fetch after the new review can finish while the older
    // one is still open.
    const release = backend.fail(path, { held: true, times: 1 });
    const late = send(reviews.fetchProductReviews(query));
    await release.arrived;
    // A posted review discards the loaded records. The fetch below therefore starts at the first
    // page and yields 10 reviews, not 20.
    dispatch(postReviewSuccess({} as never));
    await send(reviews.fetchProductReviews(query));
    const { data } = read().productReviews[shirt] ?? {};
    await release();
    expect(await late).toEqual({ status: 'dropped' });
    expect(data).toHaveLength(10);
    // Compares identity, not content: the late answer must not even rebuild the list.
    expect(read().productReviews[shirt]?.data).toBe(data);
  });

  test('a failed request ends loading, and a helpful mark reaches the backend', async () => {
    const { send, read } = start();
    backend.fail(path, 500);
    await send(reviews.fetchProductReviews(query));
    expect(read().productReviews[shirt]?.dataPaging.status).toBe('failed');

    const [first] = backend.world.reviews.ofType('Shirts').reviews;
    // Copied as a number beforehand, because the backend changes this same object when the mark
    // arrives.
    const before = first.is_review_helpful;
    await ReviewsApi.markReviewHelpful(first.id);
    expect(first.is_review_helpful).toBe(before + 1);
    // The backend rejects this id, and the error must reach the caller instead of ending in the
    // log.
    await expect(ReviewsApi.markReviewHelpful(1)).rejects.toThrow();
  });
});
