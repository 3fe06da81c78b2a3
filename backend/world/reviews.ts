import type { Catalogue } from './catalogue';
import type { Customer } from './customers';
import type { Goods, Review } from './goods';
import type { Product } from './products';
import { Refusal } from './refusal';
import type { Saved } from './storage';

/** A review written in the app. `rewarded` is the coins paid for its photos so far, in paise. */
export type WrittenReview = Review & { customerId: number; rewarded: number };

/** Above the ids of the catalogue's own reviews. */
const firstWrittenId = 900_000_000;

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

  /** Newest first. */
  const written = saved<WrittenReview[]>('writtenReviews', []);
  const by = ({ id }: Customer, productId: number) =>
    written.find((review) => review.customerId === id && review.shopify_product_id === productId);

  /** Sets a style's rating to its first-day rating plus the written reviews. */
  function rerate(styleKey: string | undefined) {
    const first = goods.styles.find(({ style_key }) => style_key === styleKey)?.rating;
    if (!first) return;
    const added = written.filter((review) => styleOf(review.shopify_product_id) === styleKey);
    const count = first.count + added.length;
    const total = added.reduce((sum, { rating }) => sum + rating, first.average * first.count);
    const stars = first.stars.map(
      (each, index) => each + added.filter(({ rating }) => rating === index + 1).length,
    );
    const rating = { count, stars, average: Math.round((total / count) * 10) / 10 };
    for (const product of products) if (product.style_key === styleKey) product.rating = rating;
  }
  for (const review of written) rerate(styleOf(review.shopify_product_id));

  /** Ratings and reviews of these styles together: those written in the app first, then the most helpful. */
  function about(rated: Product[]) {
    const keys = new Set(rated.map(({ style_key }) => style_key));
    const isAbout = (review: Review) => keys.has(styleOf(review.shopify_product_id) ?? '');
    const stars = [0, 1, 2, 3, 4].map((star) =>
      rated.reduce((total, { rating }) => total + rating.stars[star], 0),
    );
    const count = stars.reduce((total, each) => total + each, 0);
    const sum = rated.reduce((total, { rating }) => total + rating.average * rating.count, 0);
    return {
      stars,
      count,
      average: count && Math.round((sum / count) * 10) / 10,
      reviews: [
        ...written
          .filter((each) => isAbout(each) && (each.review || each.review_images.length))
          .map(({ customerId: _author, rewarded: _coins, ...review }): Review => review),
        ...reviews.filter(isAbout).sort((a, b) => b.is_review_helpful - a.is_review_helpful || b.id - a.id),
      ],
    };
  }

  return {
    ofProduct: (product: Product) => about([product]),
    ofType: (type: string) => ({
      ...about([...styles.values()].filter((style) => style.shopify_product_type === type)),
      summary: goods.categories[type],
    }),
    by,
    /** Adds the shopper's review of a product, or replaces its content. The rules are in `ownReviews`. */
    put(customer: Customer, productId: number, content: Pick<Review, 'rating' | 'review' | 'review_images'>) {
      const review = by(customer, productId) ?? {
        ...content,
        id: firstWrittenId + written.length,
        customerId: customer.id,
        name: customer.name.split(' ')[0],
        shopify_product_id: productId,
        is_review_helpful: 0,
        status: 'approved',
        rewarded: 0,
      };
      if (!written.includes(review)) written.unshift(review);
      Object.assign(review, content);
      rerate(styleOf(productId));
      return review;
    },
    /** A deleted account's reviews stay, without name and photos. */
    forget({ id }: Customer) {
      for (const review of written)
        if (review.customerId === id) Object.assign(review, { name: '', review_images: [] });
    },
    markHelpful(reviewId: number) {
      const found = [...written, ...reviews].find(({ id }) => id === reviewId);
      if (!found) throw new Refusal('We do not know this review', 404);
      found.is_review_helpful += 1;
      marks[reviewId] = (marks[reviewId] ?? 0) + 1;
    },
  };
}

export type Reviews = ReturnType<typeof createReviews>;
