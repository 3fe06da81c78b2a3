import type { ImageSearchMatch, ProductSummary } from '#/features/listing/types';

/** A listing product or an image search result. */
export type ListedProduct = ProductSummary | ImageSearchMatch;

const maxImages = 5;

/** Maps either kind of product to the fields that a card renders. */
export function getProductCardData(record: ListedProduct) {
  if ('main_image_url' in record) {
    return {
      id: record.product_id,
      title: record.data.title,
      image: record.main_image_url,
      discountPrice: record.data.price.value,
    };
  }
  return {
    id: record.shopify_product_id,
    title: record.title,
    image: record.preview_image,
    images: record.images?.slice(0, maxImages),
    price: record.mrp || undefined,
    discountPrice: record.selling_price,
    wishlist_count: record.wishlist_count,
    colors: record.colors,
    quick_com: !!record.quick_com,
  };
}
