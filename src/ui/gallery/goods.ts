/*
 * Turns the backend's catalogue into listing items, so that the examples show the shop's own goods
 * without a request. Styles are flattened into one item per product, in catalogue order, and the
 * sections pick products by index.
 */
import type { ProductSummary } from '#/features/listing/types';
import catalogue from '../../../backend/world/goods/catalogue.json';

/** URL of a shop image or video: `product/7183631/front.webp`, `scene/hero-sale.webp`. */
export const media = (file: string) => `/media/${file}`;

/**
 * Stock follows from the id, so it is the same on each load: for 7183631 the first size gets
 * variant 718363101 and a stock of 3, the second 718363102 and 0.
 */
const sizes = (id: number, names: (string | null)[]) =>
  names.map((size, index) => ({
    size,
    variant_id: id * 100 + index + 1,
    inventory_quantity: (id + index) % 4,
    total_omni_inventory: (id + index) % 4,
    location_info: [],
  }));

/** The whole catalogue as listing items. */
export const products: ProductSummary[] = catalogue.styles.flatMap((style) =>
  style.products.map((product) => {
    // The order of the views matters: the first one also becomes the preview image.
    const images = product.picture.views.map((view) =>
      media(`product/${product.shopify_product_id}/${view}.webp`),
    );
    // `id` keeps the last six digits, so 7183631 becomes 183631. `total_inventory` is a fixed
    // number, not the sum of the variants.
    return {
      id: product.shopify_product_id % 1e6,
      shopify_product_id: product.shopify_product_id,
      title: product.title,
      preview_image: images[0],
      images,
      mrp: product.mrp,
      selling_price: product.selling_price,
      wishlist_count: product.wishlist_count,
      colors: style.products.map((each) => each.color),
      shopify_product_type: style.shopify_product_type,
      variants: sizes(product.shopify_product_id, style.sizes),
      total_inventory: 12,
    };
  }),
);
