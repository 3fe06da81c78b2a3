import type { ProductDetailRecord } from '#/features/product/types';
import type { ReviewedProduct, ReviewImageItem, ReviewItem } from './types';

export const anonymous = 'Anonymous';

/** Some endpoints send a missing name as the string "undefined". */
export const nameOf = ({ name }: Pick<ReviewItem, 'name'>) =>
  name && name !== 'undefined' ? name : anonymous;

/** Hides unapproved and empty reviews. */
export const isShown = ({ status, review, review_images }: ReviewItem) =>
  status === 'approved' && !!(review || review_images?.length);

/** The photos of one review, as the viewer takes them. */
export const photosOf = ({ id, review_images, ...review }: ReviewItem): ReviewImageItem[] =>
  (review_images ?? []).map((image) => ({ ...review, image, review_id: id }));

/** The reviewed product, from the first source that has it; the originating product page is the last fallback. */
export function productOf(
  { product_details: flat, shopify_product_id }: ReviewImageItem,
  page?: ProductDetailRecord,
) {
  const nested = flat?.data?.products;
  const first = <Name extends keyof ReviewedProduct>(name: Name) =>
    flat?.[name] || nested?.[name] || (page as ReviewedProduct | undefined)?.[name];
  return {
    productId: shopify_product_id || flat?.id || nested?.shopify_product_id || page?.shopify_product_id,
    title: first('title'),
    image: first('preview_image'),
    price: first('selling_price'),
  };
}
