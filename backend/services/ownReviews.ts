import { z } from 'zod';
import type { FloatingWidgetData } from '#/features/cart/types';
import type { ReviewDetails, UGCProduct } from '#/features/orders/feedbackTypes';
import type { ReviewPostResponse } from '#/features/orders/orderTypes';
import type { App } from '../app';
import type { World } from '../world';
import type { Customer } from '../world/customers';
import type { Product } from '../world/products';
import { Refusal } from '../world/refusal';
import type { WrittenReview } from '../world/reviews';
import { receiveForm, unreadablePhoto } from './multipart';
import { id, maybe, numeric, text } from './schemas';
import { signedIn } from './signedIn';

const maxPhotos = 4;

function parseJson(value: unknown) {
  try {
    return JSON.parse(String(value));
  } catch {
    return undefined;
  }
}

/** The form also names the author, which is ignored: the token decides. */
const reviewForm = z.object({
  shopify_product_id: id,
  rating: numeric.pipe(z.int().min(1).max(5)),
  // Multipart forms send each line break as two characters.
  review: z.string().max(4000).default(''),
  existing_review_images: maybe(z.preprocess(parseJson, z.array(text).max(maxPhotos))),
  id: maybe(id),
});

const detailsOf = ({ id, rating, review, review_images }: WrittenReview): ReviewDetails => ({
  id,
  rating,
  review,
  review_images,
});

function purchaseOf({ reviews }: World, customer: Customer, product: Product): UGCProduct {
  const review = reviews.by(customer, product.shopify_product_id);
  return {
    product_id: product.shopify_product_id,
    product_title: product.title,
    review_status: review ? 'edit' : 'add',
    review_details: review && detailsOf(review),
  };
}

const plusSize = /^[3-9]XL$/;

/** The wallet response's `products_data`. */
export function lastPurchaseOf(world: World, customer: Customer): FloatingWidgetData | undefined {
  const last = world.ownReviews.lastPurchase(customer);
  return (
    last && {
      order_id: last.order.id,
      customer_name: customer.name,
      plus_store_eligibility: last.order.lines.some(({ size }) => plusSize.test(size ?? '')),
      products: last.products.map((product) => purchaseOf(world, customer, product)),
    }
  );
}

/** A shopper's own reviews: what can be reviewed, and writing or editing one. */
export function ownReviews(app: App, world: World) {
  const { reviews, ownReviews, uploads } = world;

  app.get('/main/users/rate-and-review', (request): { data: { products: UGCProduct[] } } => {
    const customer = signedIn(world, request);
    return {
      data: { products: ownReviews.purchases(customer).map((each) => purchaseOf(world, customer, each)) },
    };
  });

  app.get('/main/users/reviews/v2', { schema: { querystring: z.object({ product_id: id }) } }, (request) => {
    const review = reviews.by(signedIn(world, request), request.query.product_id);
    return { data: review ? detailsOf(review) : null };
  });

  app.post('/main/products/reviews', async (request): Promise<ReviewPostResponse> => {
    const customer = signedIn(world, request);
    const { fields, files } = await receiveForm(request, {
      kinds: ['image'],
      maxMegabytes: 15,
      maxFiles: maxPhotos,
      longestSide: 1440,
    });
    // HEIC files keep their EXIF data, and a review's photos are public.
    if (files.some(({ extension }) => extension === 'heic')) throw unreadablePhoto();
    const { data: form } = reviewForm.safeParse(fields);
    if (!form) throw new Refusal('The request is not valid');

    const draft = { productId: form.shopify_product_id, id: form.id };
    const earlier = ownReviews.check(customer, draft);
    // Other uploads of the shopper, such as identity documents, must not end up on a product page.
    const kept = (form.existing_review_images ?? []).map((url) => uploads.ownedBy(customer, url));
    if (kept.some((name) => !earlier?.review_images.includes(name)))
      throw new Refusal('Please upload this file again.');
    if (kept.length + files.length > maxPhotos)
      throw new Refusal(`A review can have up to ${maxPhotos} photos.`);

    const added = files.map((file) => uploads.save(customer, file));
    const review = ownReviews.write(customer, {
      ...draft,
      rating: form.rating,
      text: form.review.replaceAll('\r\n', '\n').trim(),
      photos: [...kept, ...added],
    });
    return { data: { review_details: detailsOf(review) } };
  });
}
