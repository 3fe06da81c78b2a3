import type { ListingResponse, ProductSummary } from '#/features/listing/types';
import { orDefault, recordsOf, required, stringsOf, withDefaults } from '#/net/shape';
import type { ProductDetailRecord, SizeVariant } from './types';

type Product = ProductSummary | ProductDetailRecord;

export const shapeVariants = (variants: SizeVariant[]): SizeVariant[] =>
  recordsOf(variants).map((variant) => ({
    ...withDefaults(variant, { inventory_quantity: 0, total_omni_inventory: 0 }),
    location_info: recordsOf(variant.location_info),
  }));

/** No default can stand in for an id or a price. */
const isComplete = (product: Product) => !!product.shopify_product_id && Number(product.selling_price) > 0;

const shapeProduct = <Shape extends Product>(product: Shape): Shape => ({
  ...(withDefaults<Product>(product, { title: '', preview_image: '', shopify_product_type: '' }) as Shape),
  images: stringsOf(product.images),
  colors: stringsOf(product.colors),
  variants: shapeVariants(product.variants),
});

export const shapeProducts = (products: ProductSummary[]) =>
  recordsOf(products).filter(isComplete).map(shapeProduct);

export function shapeProductDetails(product: ProductDetailRecord): ProductDetailRecord {
  if (!isComplete(required(product))) throw new Error('malformed response: no product id or price');
  return {
    ...shapeProduct(withDefaults(product, { description: '' })),
    videos: stringsOf(product.videos),
    color_variants: recordsOf(product.color_variants),
  };
}

/** Throws for a page without a total, so that `{}` is a failure and not an empty listing. */
export function shapeListing(page: ListingResponse): ListingResponse {
  const products = shapeProducts(required(page, 'total_count').products);
  return {
    ...page,
    products,
    total_count: Number(page.total_count) || products.length,
    product_types: page.product_types && orDefault(page.product_types, {}),
  };
}
