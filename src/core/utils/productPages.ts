import type { ProductSummary } from '#/features/listing/types';

type Page = { products: readonly ProductSummary[]; total_count: number };

/**
 * Appends a page to a product list, dropping duplicates (the server's order can change between requests).
 * `count` is the number of products received, duplicates included.
 */
export function withPage(held: readonly ProductSummary[], count: number, page: Page) {
  const ids = new Set(held.map((product) => product.shopify_product_id));
  const list = [...held, ...page.products.filter((product) => !ids.has(product.shopify_product_id))];
  const received = count + page.products.length;
  // An empty page is the end, whatever the total says.
  const isLast = !page.products.length || received >= page.total_count;
  return { list, count: received, total: isLast ? list.length : page.total_count };
}
