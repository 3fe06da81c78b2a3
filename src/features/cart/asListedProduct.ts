import type { ProductSummary } from '#/features/listing/types';
import { withDefaults } from '#/net/shape';
import type { CartProductRecord } from './types';

/** The bag's product records lack some fields of a listing's. */
export const asListedProduct = (record: CartProductRecord) =>
  withDefaults(record as Partial<ProductSummary> as ProductSummary, {
    id: record.id ?? record.shopify_product_id,
    images: [record.preview_image],
    colors: [],
  });
