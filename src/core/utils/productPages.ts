import type { ProductSummary } from '#/features/listing/types';

type Page = { products: readonly ProductSummary[]; total_count: number };

/**
 * What a list of products holds after one more page. Pages can repeat products when the order of the shop changes in
 * between; those are held once. `count` is how many have been received, repeated ones too.
 */
export function withPage(held: readonly ProductSummary[], count: number, page: Page) {
  const ids = new Set(held.map((product) => product.shopify_product_id));
  const list = [...held, ...page.products.filter((product) => !ids.has(product.shopify_product_id))];
  const received = count + page.products.length;
  // An empty page is the end, whatever the total says.
  const isLast = !page.products.length || received >= page.total_count;
  return { list, count: received, total: isLast ? list.length : page.total_count };
}
