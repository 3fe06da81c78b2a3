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
