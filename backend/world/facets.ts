import type { FacetValue } from '#/features/listing/types';
import type { Product } from './products';

const attributes: Record<string, (product: Product) => (string | null | undefined)[]> = {
  product_type: (product) => [product.shopify_product_type],
  size: (product) =>
    product.variants.filter((variant) => variant.inventory_quantity).map((variant) => variant.size),
  color: (product) => [product.color],
  pattern: (product) => [product.pattern],
  fit: (product) => [product.fit],
  rating: (product) => ['4.5', '4'].filter((stars) => product.rating.average >= Number(stars)),
  material: (product) => [product.material],
  occassion: (product) => [product.occassion],
};

/** Product count for each value of an attribute, most common first. */
export function countBy(products: Product[], attribute: string): FacetValue[] {
  const counts = new Map<string, number>();
  for (const value of products.flatMap(attributes[attribute])) {
    if (value) counts.set(value, (counts.get(value) ?? 0) + 1);
  }
  return [...counts]
    .map(([attribute_value, count]) => ({ attribute_value, count }))
    .sort((a, b) => b.count - a.count);
}

/** Filter facets of the products. */
export const facetsOf = (products: Product[]) =>
  Object.fromEntries(Object.keys(attributes).map((attribute) => [attribute, countBy(products, attribute)]));
