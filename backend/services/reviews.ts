import type { FastifyInstance } from 'fastify';
import type { ReviewedProduct, ReviewImagesPage, ReviewsPage } from '#/features/reviews/types';
import type { World } from '../world';
import type { ListingQuery } from '../world/catalogue';
import type { Review } from '../world/goods';
import { Refusal } from '../world/refusal';

type Query = { Querystring: ListingQuery };

const slice = <Item>(items: Item[], { page, limit }: ListingQuery) => {
  const size = Math.min(Math.max(Math.trunc(Number(limit)) || 10, 1), 50);
  const start = (Math.max(Math.trunc(Number(page)) || 1, 1) - 1) * size;
  return items.slice(start, start + size);
};

/** Reviews of one product or of all products of a type, and the photos in them. */
export function reviews(app: FastifyInstance, { catalogue, reviews }: World) {
  function find({ shopify_product_id: id, shopify_product_type: type }: ListingQuery) {
    if (type) return reviews.ofType(type);
    const product = catalogue.byId(Number(id));
    if (!product) throw new Refusal('We do not know this product', 404);
    return { ...reviews.ofProduct(product), summary: undefined };
  }

  const bought = ({ shopify_product_id }: Review): ReviewedProduct => {
    const product = catalogue.byId(shopify_product_id);
    return {
      id: shopify_product_id,
      title: product?.title,
      selling_price: product?.selling_price,
      preview_image: product?.preview_image,
    };
  };

  app.get<Query>('/main/products/reviews/v2', ({ query }): { data: ReviewsPage } => {
    const found = find(query);
    const [one, two, three, four, five] = found.stars;
    return {
      data: {
        query,
        products: slice(found.reviews, query).map((review) => ({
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

  app.get<Query>('/main/products/review-images/v2', ({ query }): { data: ReviewImagesPage } => {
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
    return { data: { query, images: slice(images, query), total_images_count: images.length } };
  });

  app.post<{ Body: { review_id?: number } }>('/main/products/reviews/helpful/mark', ({ body }) => {
    reviews.markHelpful(Number(body?.review_id));
    return { message: 'Thank you' };
  });
}
