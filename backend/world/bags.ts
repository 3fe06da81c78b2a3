import type { Catalogue } from './catalogue';
import type { Clock } from './clock';
import type { Product } from './products';
import { Refusal } from './refusal';

export type BagLine = {
  product: Product;
  variantId: number;
  size: string | null;
  quantity: number;
  addedAt: number;
};
export type Wish = { product: Product; times: number; addedAt: number };

/** What each customer has laid into the bag and onto the wishlist. */
export function createBags(clock: Clock, catalogue: Catalogue) {
  const bags = new Map<number, BagLine[]>();
  const wishlists = new Map<number, Wish[]>();
  const bag = (customerId: number) => bags.get(customerId) ?? [];
  const wishlist = (customerId: number) => wishlists.get(customerId) ?? [];

  return {
    bag,
    wishlist,

    /** Adds so many to the bag, or sets how many there are to be in all. */
    put(customerId: number, variantId: number, quantity: number, how: 'add' | 'set'): BagLine {
      const found = catalogue.byVariant(variantId);
      if (!found) throw new Refusal('We do not know this product', 404);
      if (!Number.isInteger(quantity) || quantity < 1) throw new Refusal('Choose how many you want');
      const before = bag(customerId).find((line) => line.variantId === variantId);
      const line = {
        product: found.product,
        variantId,
        size: found.variant.size,
        quantity: how === 'add' ? (before?.quantity ?? 0) + quantity : quantity,
        addedAt: before?.addedAt ?? clock.now(),
      };
      bags.set(customerId, [...bag(customerId).filter((each) => each !== before), line]);
      return line;
    },
    takeOut(customerId: number, variantId: number) {
      bags.set(
        customerId,
        bag(customerId).filter((line) => line.variantId !== variantId),
      );
    },

    wish(customerId: number, productId: number): Wish {
      const product = catalogue.byId(productId);
      if (!product) throw new Refusal('We do not know this product', 404);
      const before = wishlist(customerId).find((wish) => wish.product === product);
      const wish = { product, times: (before?.times ?? 0) + 1, addedAt: clock.now() };
      wishlists.set(customerId, [wish, ...wishlist(customerId).filter((each) => each !== before)]);
      return wish;
    },
    forget(customerId: number, productId: number) {
      wishlists.set(
        customerId,
        wishlist(customerId).filter((wish) => wish.product.shopify_product_id !== productId),
      );
    },
  };
}
