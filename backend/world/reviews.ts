import type { Catalogue } from './catalogue';
import type { Goods } from './goods';
import type { Product } from './products';
import { Refusal } from './refusal';
import type { Saved } from './storage';

/** Ratings and reviews. All colours of a style share its ratings and reviews. */
export function createReviews({ products, byId }: Catalogue, goods: Goods, saved: Saved) {
  /** Marks by review id, on top of the count that a review starts with. */
  const marks = saved<Record<number, number>>('helpfulMarks', {});
  const reviews = Object.values(goods.reviews)
    .flat()
    .filter(({ status }) => status === 'approved')
    .map((review) => ({ ...review, is_review_helpful: review.is_review_helpful + (marks[review.id] ?? 0) }));
  const styles = new Map(products.filter(({ hidden }) => !hidden).map((each) => [each.style_key, each]));
  const styleOf = (productId: number) => byId(productId)?.style_key;

  /** Ratings and reviews of these styles together, the most helpful review first. */
  function about(rated: Product[]) {
    const keys = new Set(rated.map(({ style_key }) => style_key));
    const stars = [0, 1, 2, 3, 4].map((star) =>
      rated.reduce((total, { rating }) => total + rating.stars[star], 0),
    );
    const count = stars.reduce((total, each) => total + each, 0);
    const sum = rated.reduce((total, { rating }) => total + rating.average * rating.count, 0);
    return {
      stars,
      count,
      average: count && Math.round((sum / count) * 10) / 10,
      reviews: reviews
        .filter((review) => keys.has(styleOf(review.shopify_product_id) ?? ''))
        .sort((a, b) => b.is_review_helpful - a.is_review_helpful || b.id - a.id),
    };
  }

  return {
    ofProduct: (product: Product) => about([product]),
    ofType: (type: string) => ({
      ...about([...styles.values()].filter((style) => style.shopify_product_type === type)),
      summary: goods.categories[type],
    }),
    markHelpful(reviewId: number) {
      const found = reviews.find(({ id }) => id === reviewId);
      if (!found) throw new Refusal('We do not know this review', 404);
      found.is_review_helpful += 1;
      marks[reviewId] = (marks[reviewId] ?? 0) + 1;
    },
  };
}
