import type { Catalogue } from './catalogue';
import type { Shop } from './goods';
import type { Product } from './products';

/** Types of which a shopper wears one at a time. A co-ord is a shirt with shorts. */
const alternatives = [
  ['Trousers', 'Chinos', 'Jeans', 'Cargo Pants', 'Joggers & Trackpants', 'Shorts', 'Co-ords'],
  ['Shirts', 'Half Shirts', 'Co-ords'],
  ['Jackets', 'Overshirt', 'Blazers'],
];
/** Whether one is worn in place of the other, and not with it. */
const replaces = ({ shopify_product_type: a }: Product, { shopify_product_type: b }: Product) =>
  a === b || alternatives.some((types) => types.includes(a) && types.includes(b));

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
      const pairs = others(look?.pairs, product).filter((each) => !replaces(each, product));
      const shown = look?.items.map(byId).find((each) => each?.style_key === product.style_key);
      /** Two pieces of one shade, such as a suit, also match in the product's colour. */
      const matching = (each: Product) =>
        (each.shade === shown?.shade &&
          each.color_variants
            .map(({ shopify_product_id: id }) => byId(id))
            .find((other) => other?.shade === product.shade)) ||
        each;
      return { items: others(look?.items, product).map(matching), pairs };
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
