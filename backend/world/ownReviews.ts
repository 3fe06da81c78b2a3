import type { Catalogue } from './catalogue';
import type { Customer } from './customers';
import { sum, toPaise } from './money';
import { type Order, type Orders, reachedAt } from './orders';
import { Refusal } from './refusal';
import type { Reviews, WrittenReview } from './reviews';
import type { Bill } from './storeBills';

type Shop = {
  catalogue: Catalogue;
  orders: Orders;
  reviews: Reviews;
  storeBills: { of(customer: Customer): Bill[] };
  coins: { credit(customer: Customer, paise: number, reason: string): unknown };
};

type Draft = {
  productId: number;
  rating: number;
  text: string;
  /** Upload names. */
  photos: string[];
  /** The review being edited. */
  id?: number;
};

/** Coins that a club member earns for each photo of a review: together the 50 that the app promises. */
const photoRewards = [25, 10, 10, 5];

const deliveryOf = ({ lines }: Order) =>
  Math.max(0, ...lines.map((line) => reachedAt(line, 'delivered') ?? 0));

/** What a shopper may review: one review for each product that was delivered to them or bought in a store. */
export function createOwnReviews({ catalogue, orders, reviews, storeBills, coins }: Shop) {
  const productsOf = (lines: { productId: number }[]) =>
    [...new Set(lines.map(({ productId }) => productId))].flatMap((productId) => {
      const product = catalogue.byId(productId);
      return product && !product.hidden ? [product] : [];
    });
  const deliveredLines = ({ lines }: Order) => lines.filter((line) => reachedAt(line, 'delivered'));

  /** The latest delivery first. */
  const deliveredOrders = (customer: Customer) =>
    orders
      .of(customer.id)
      .filter(deliveryOf)
      .sort((a, b) => deliveryOf(b) - deliveryOf(a));

  const purchases = (customer: Customer) =>
    productsOf([
      ...deliveredOrders(customer).flatMap(deliveredLines),
      ...storeBills.of(customer).flatMap(({ lines }) => lines),
    ]);

  /** Throws unless the shopper may write this review; returns their earlier one, if any. */
  function check(customer: Customer, { productId, id }: Pick<Draft, 'productId' | 'id'>) {
    if (!purchases(customer).some((product) => product.shopify_product_id === productId))
      throw new Refusal('You can review a product once it has been delivered to you.', 403);
    const earlier = reviews.by(customer, productId);
    if (id && id !== earlier?.id) throw new Refusal('We do not know this review', 404);
    return earlier;
  }

  /** Pays for each photo once, however often the review is edited. */
  function reward(customer: Customer, review: WrittenReview) {
    const due = toPaise(sum(photoRewards.slice(0, review.review_images.length))) - review.rewarded;
    if (!customer.club.isMember || due <= 0) return;
    coins.credit(customer, due, 'Photo review');
    review.rewarded += due;
  }

  return {
    purchases,
    productsOf,
    deliveredLines,
    check,

    /** The order that arrived last, while one of its products has no review. */
    lastPurchase(customer: Customer) {
      const [order] = deliveredOrders(customer);
      const products = order ? productsOf(deliveredLines(order)) : [];
      const isOpen = products.some((product) => !reviews.by(customer, product.shopify_product_id));
      return isOpen ? { order, products } : undefined;
    },

    write(customer: Customer, draft: Draft) {
      const earlier = check(customer, draft);
      // Only an edit shows the earlier text and photos, so stars given elsewhere must not erase them.
      const kept = draft.id ? undefined : earlier;
      const review = reviews.put(customer, draft.productId, {
        rating: draft.rating,
        review: draft.text || kept?.review || '',
        review_images: draft.photos.length ? draft.photos : (kept?.review_images ?? []),
      });
      reward(customer, review);
      return review;
    },
  };
}
