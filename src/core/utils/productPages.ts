import { type Paging, receivePage } from '#/core/store/paging';
import type { ProductSummary } from '#/features/listing/types';

type Page = { products: readonly ProductSummary[]; total_count: number };

/**
 * `receivePage` for products, with the count to show: the server's total, which can count repeated products, until the
 * list has ended.
 */
export function receiveProducts(paging: Paging, held: readonly ProductSummary[], page: Page) {
  const { products: items, total_count: total } = page;
  const list = receivePage(paging, held, { items, total }, (product) => product.shopify_product_id);
  return { list, total: paging.status === 'ended' ? list.length : total };
}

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
