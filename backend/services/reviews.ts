import { z } from 'zod';
import type { ReviewedProduct, ReviewImagesPage, ReviewsPage } from '#/features/reviews/types';
import type { App } from '../app';
import type { World } from '../world';
import type { Review } from '../world/goods';
import { Refusal } from '../world/refusal';
import { id, maybe, paged, paging, text } from './schemas';

const querystring = z.object({ ...paging, shopify_product_id: maybe(id), shopify_product_type: maybe(text) });

/** Reviews of one product or of all products of a type, and the photos in them. */
export function reviews(app: App, { catalogue, priceOf, reviews }: World) {
  function find({ shopify_product_id: productId, shopify_product_type: type }: z.output<typeof querystring>) {
    if (type) return reviews.ofType(type);
    const product = productId && catalogue.byId(productId);
    if (!product) throw new Refusal('We do not know this product', 404);
    return { ...reviews.ofProduct(product), summary: undefined };
  }

  const bought = ({ shopify_product_id }: Review): ReviewedProduct => {
    const product = catalogue.byId(shopify_product_id);
    return {
      id: shopify_product_id,
      title: product?.title,
      selling_price: product && priceOf(product),
      preview_image: product?.preview_image,
    };
  };

  app.get('/main/products/reviews/v2', { schema: { querystring } }, ({ query }): { data: ReviewsPage } => {
    const found = find(query);
    const [one, two, three, four, five] = found.stars;
    return {
      data: {
        query,
        products: paged(found.reviews, query).map((review) => ({
          ...review,
          product_details: bought(review),
        })),
        total_count: found.count,
        total_reviews_count: found.reviews.length,
        total_5_star_ratings_count: five,
        average_rating: found.average,
        rating_breakdown: { '1_star': one, '2_star': two, '3_star': three, '4_star': four, '5_star': five },
        category_summary: found.summary,
      },
    };
  });

  app.get(
    '/main/products/review-images/v2',
    { schema: { querystring } },
    ({ query }): { data: ReviewImagesPage } => {
      const images = find(query).reviews.flatMap((review) =>
        review.review_images.map((image) => ({
          image,
          review_id: review.id,
          rating: review.rating,
          name: review.name,
          review: review.review,
          is_review_helpful: review.is_review_helpful,
          shopify_product_id: review.shopify_product_id,
          product_details: bought(review),
        })),
      );
      return { data: { query, images: paged(images, query), total_images_count: images.length } };
    },
  );

  app.post(
    '/main/products/reviews/helpful/mark',
    { schema: { body: z.object({ review_id: id }) } },
    ({ body }) => {
      reviews.markHelpful(body.review_id);
      return { message: 'Thank you' };
    },
  );
}
