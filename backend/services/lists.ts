import { z } from 'zod';
import type { ListingResponse, ProductSummary } from '#/features/listing/types';
import { type ListingQuery, stockOf } from '../world/catalogue';
import { countBy } from '../world/facets';
import type { Product } from '../world/products';
import { type Paging, paged, paging } from './schemas';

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

/** The app appends a web link's query to its own, so `page` and `limit` can come twice. Its own come first. */
const first = (schema: typeof paging.page) => z.preprocess((value) => [value].flat()[0], schema).optional();

/** Route options of a product list. Its query is `page`, `limit` and any filters. */
export const listRoute = {
  schema: {
    querystring: z
      .object({ page: first(paging.page), limit: first(paging.limit) })
      .catchall(z.string())
      .transform(({ page, limit, ...filters }) => ({ page, limit, filters: filters as ListingQuery })),
  },
};

/** The requested page, with the counts by product type that the rails show as chips. */
export function pageOf(products: Product[], query: Paging): ListingResponse {
  return {
    products: paged(products, query, 25).map(summaryOf),
    total_count: products.length,
    product_types: Object.fromEntries(
      countBy(products, 'product_type').map(({ attribute_value, count }) => [attribute_value, count]),
    ),
  };
}
