import type { Catalogue } from './catalogue';
import type { Shop } from './goods';
import type { Product } from './products';

/** Outfit and similar-product recommendations. */
export function createLooks({ byId, list }: Catalogue, { looks }: Shop) {
  const stylesOf = (ids: number[]) => ids.map((id) => byId(id)?.style_key);
  const others = (ids: number[] = [], { style_key }: Product) =>
    ids.map(byId).filter((each): each is Product => !!each && each.style_key !== style_key);

  const inCommon = (a: Product, b: Product) =>
    (['occassion', 'pattern', 'fit', 'material', 'style', 'color'] as const).filter(
      (name) => a[name] && a[name] === b[name],
    ).length;

  return {
    /** The other items of the style's outfit, and suggested additions. */
    lookOf(product: Product) {
      const look = looks.find(({ items }) => stylesOf(items).includes(product.style_key));
      return { items: others(look?.items, product), pairs: others(look?.pairs, product) };
    },

    /** Other styles of the same type, each in one colour, those with most in common first. */
    similarTo(product: Product) {
      const styles = new Map<string, Product>();
      for (const each of list({ product_type: product.shopify_product_type })) {
        const best = styles.get(each.style_key);
        if (!best || inCommon(each, product) > inCommon(best, product)) styles.set(each.style_key, each);
      }
      styles.delete(product.style_key);
      return [...styles.values()].sort((a, b) => inCommon(b, product) - inCommon(a, product));
    },
  };
}
