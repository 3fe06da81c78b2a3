import type { Catalogue } from './catalogue';
import type { Clock } from './clock';
import type { Product } from './products';
import { Refusal } from './refusal';
import type { Saved } from './storage';

type SavedLine = { variantId: number; quantity: number; addedAt: number };
type SavedWish = { productId: number; times: number; addedAt: number };

export type BagLine = SavedLine & { product: Product; size: string | null };
export type Wish = SavedWish & { product: Product };

const maxQuantity = 99;

/** Each customer's bag and wishlist. Products that have left the catalogue are not listed. */
export function createBags(clock: Clock, catalogue: Catalogue, saved: Saved) {
  const bags = saved<Record<number, SavedLine[]>>('bags', {});
  const wishlists = saved<Record<number, SavedWish[]>>('wishlists', {});
  const linesOf = (customerId: number) => bags[customerId] ?? [];
  const wishesOf = (customerId: number) => wishlists[customerId] ?? [];

  return {
    bag: (customerId: number) =>
      linesOf(customerId).flatMap((line): BagLine[] => {
        const found = catalogue.byVariant(line.variantId);
        return found ? [{ ...line, product: found.product, size: found.variant.size }] : [];
      }),

    /** Adds `quantity` to the variant's line, or sets the line to it. */
    put(customerId: number, variantId: number, quantity: number, how: 'add' | 'set'): BagLine {
      const found = catalogue.byVariant(variantId);
      if (!found) throw new Refusal('We do not know this product', 404);
      if (!Number.isInteger(quantity) || quantity < 1) throw new Refusal('Choose how many you want');
      const before = linesOf(customerId).find((line) => line.variantId === variantId);
      const total = how === 'add' ? (before?.quantity ?? 0) + quantity : quantity;
      if (total > maxQuantity) throw new Refusal(`A bag holds at most ${maxQuantity} of one size`);
      if (!catalogue.isReleased(found.product)) throw new Refusal('This style has not launched yet', 409);
      const left = found.variant.inventory_quantity;
      if (total > left)
        throw new Refusal(left ? `Only ${left} left in this size` : 'This size has sold out', 409);
      const line = { variantId, quantity: total, addedAt: before?.addedAt ?? clock.now() };
      bags[customerId] = [...linesOf(customerId).filter((each) => each !== before), line];
      return { ...line, product: found.product, size: found.variant.size };
    },

    takeOut(customerId: number, variantId: number) {
      bags[customerId] = linesOf(customerId).filter((line) => line.variantId !== variantId);
    },

    /** For a deleted account. */
    clear(customerId: number) {
      delete bags[customerId];
      delete wishlists[customerId];
    },

    /** Newest first. */
    wishlist: (customerId: number) =>
      wishesOf(customerId).flatMap((wish): Wish[] => {
        const product = catalogue.byId(wish.productId);
        return product ? [{ ...wish, product }] : [];
      }),

    wish(customerId: number, productId: number): Wish {
      const product = catalogue.byId(productId);
      if (!product) throw new Refusal('We do not know this product', 404);
      const before = wishesOf(customerId).find((wish) => wish.productId === productId);
      const wish = { productId, times: (before?.times ?? 0) + 1, addedAt: clock.now() };
      wishlists[customerId] = [wish, ...wishesOf(customerId).filter((each) => each !== before)];
      return { ...wish, product };
    },

    forget(customerId: number, productId: number) {
      wishlists[customerId] = wishesOf(customerId).filter((wish) => wish.productId !== productId);
    },
  };
}
