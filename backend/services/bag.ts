import { z } from 'zod';
import type { CartLine, CartProduct, LuckySizeResponse } from '#/features/cart/types';
import type { WishListLine } from '#/features/wishlist/types';
import type { App } from '../app';
import type { World } from '../world';
import type { BagLine, Wish } from '../world/bags';
import { isoTime } from '../world/dates';
import type { Product } from '../world/products';
import { Refusal } from '../world/refusal';
import { summaryOf } from './lists';
import { flag, id, numeric } from './schemas';
import { signedIn } from './signedIn';

const cartKey = z.object({ type: z.literal('cart').optional(), product_variant_id: id });
const cartLine = cartKey.extend({ quantity: numeric });
const wishKey = z.object({ type: z.literal('wishlist'), product_id: id });
const idList = z
  .string()
  .transform((list): (string | number)[] => list.split(',').filter(Boolean))
  .pipe(z.array(id).max(200));

const path = '/main/carts/cart-items/v2';

const lineOf = ({ product, variantId, size, quantity, addedAt }: BagLine): CartLine => ({
  product_id: product.shopify_product_id,
  product_variant_id: variantId,
  quantity,
  size,
  created_at: isoTime(addedAt),
});

const productOf = (product: Product): CartProduct => ({
  shopify_product_id: product.shopify_product_id,
  title: product.title,
  color: product.color,
  preview_image: product.preview_image,
  shopify_product_type: product.shopify_product_type,
  mrp: product.mrp,
  selling_price: product.selling_price,
  variants: product.variants,
});

const fullLineOf = (line: BagLine): CartLine => ({ ...lineOf(line), ...productOf(line.product) });

const wishOf = ({ product, times }: Wish): WishListLine => ({
  product_id: product.shopify_product_id,
  product_variant_id: null,
  quantity: times,
  size: '',
});

/** The bag and the wishlist. Both are changed through the bag's path; `type` tells them apart. */
export function bag(app: App, world: World) {
  const { bags } = world;

  /** One gift box wraps the whole order, so a second one that another device adds changes nothing. */
  const addModeOf = (variantId: number, quantity: number) =>
    world.shipping.isGiftBox({ variantId, quantity }) ? 'set' : 'add';

  app.get(
    path,
    { schema: { querystring: z.object({ product_details: flag.default(false) }) } },
    (request): { data: { items: CartLine[] } } => {
      const lines = bags.bag(signedIn(world, request).id);
      return { data: { items: lines.map(request.query.product_details ? fullLineOf : lineOf) } };
    },
  );

  app.post(
    path,
    { schema: { body: z.discriminatedUnion('type', [cartLine, wishKey]) } },
    (request): { item: CartLine | WishListLine } => {
      const customer = signedIn(world, request);
      const { body } = request;
      if (body.type === 'wishlist') return { item: wishOf(bags.wish(customer.id, body.product_id)) };
      const { product_variant_id, quantity } = body;
      const mode = addModeOf(product_variant_id, quantity);
      return { item: fullLineOf(bags.put(customer.id, product_variant_id, quantity, mode)) };
    },
  );

  app.put(path, { schema: { body: cartLine } }, (request): { item: CartLine } => {
    const customer = signedIn(world, request);
    const { product_variant_id, quantity } = request.body;
    // Bought or removed on another device: a new quantity must not bring it back.
    if (!bags.bag(customer.id).some(({ variantId }) => variantId === product_variant_id)) {
      throw new Refusal('It is no longer in your bag', 409);
    }
    return { item: fullLineOf(bags.put(customer.id, product_variant_id, quantity, 'set')) };
  });

  app.delete(
    path,
    { schema: { body: z.array(z.discriminatedUnion('type', [cartKey, wishKey])) } },
    (request) => {
      const customer = signedIn(world, request);
      for (const key of request.body) {
        if (key.type === 'wishlist') bags.forget(customer.id, key.product_id);
        else bags.takeOut(customer.id, key.product_variant_id);
      }
      return { message: 'Removed' };
    },
  );

  app.get(
    '/main/carts/wishlist-items/v2',
    { schema: { querystring: z.object({ sort_order: z.enum(['asc', 'desc']).default('desc') }) } },
    (request): { data: { items: WishListLine[] } } => {
      const items = bags.wishlist(signedIn(world, request).id).map(wishOf);
      return { data: { items: request.query.sort_order === 'asc' ? items.reverse() : items } };
    },
  );

  app.get(
    '/main/products/cart-product-details',
    { schema: { querystring: z.object({ product_ids: idList }) } },
    ({ query }): { data: { products: CartProduct[] } } => ({
      data: {
        products: query.product_ids
          .flatMap((each) => world.catalogue.byId(each) ?? [])
          .map((product) => ({ ...productOf(product), images: product.images })),
      },
    }),
  );

  // The `user_id` of the query is ignored: only a token names a shopper.
  app.get('/main/carts/lucky-size/v1', (request): { data: LuckySizeResponse } => {
    const sizes = request.headers.authorization ? signedIn(world, request).sizes : undefined;
    const wanted: (string | null)[] | undefined = sizes && Object.values(sizes);
    const fits = ({ variants }: Product) =>
      variants.some(
        ({ size, inventory_quantity }) => inventory_quantity > 0 && (wanted?.includes(size) ?? true),
      );
    return {
      data: {
        products: world.catalogue.list({ lucky: 'true' }).filter(fits).slice(0, 20).map(summaryOf),
        topwear_size: sizes?.topwear ?? '',
        bottomwear_size: sizes?.bottomwear ?? '',
        footwear_size: sizes?.footwear ?? '',
      },
    };
  });
}
