import type { ListingResponse, ProductSummary } from '#/features/listing/types';
import { type ListingQuery, stockOf } from '../world/catalogue';
import { countBy } from '../world/facets';
import type { Product } from '../world/products';

export const summaryOf = (product: Product): ProductSummary => ({
  id: product.id,
  shopify_product_id: product.shopify_product_id,
  title: product.title,
  preview_image: product.preview_image,
  images: product.images,
  mrp: product.mrp,
  selling_price: product.selling_price,
  wishlist_count: product.wishlist_count,
  colors: product.colors,
  shopify_product_type: product.shopify_product_type,
  variants: product.variants,
  total_inventory: stockOf(product),
});

const largestPage = 100;

/** The page that a query asks for, with what the rails make their chips of. */
export function pageOf(products: Product[], { page, limit }: ListingQuery): ListingResponse {
  const size = Math.min(Math.max(Math.trunc(Number(limit)) || 25, 1), largestPage);
  const start = (Math.max(Math.trunc(Number(page)) || 1, 1) - 1) * size;
  return {
    products: products.slice(start, start + size).map(summaryOf),
    total_count: products.length,
    product_types: Object.fromEntries(
      countBy(products, 'product_type').map(({ attribute_value, count }) => [attribute_value, count]),
    ),
  };
}
