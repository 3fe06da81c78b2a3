import type { FastifyInstance } from 'fastify';
import type { CartLine } from '#/features/cart/types';
import type { WishListLine } from '#/features/wishlist/types';
import type { World } from '../world';
import type { BagLine, Wish } from '../world/bags';
import { signedIn } from './signedIn';

type Line = {
  type?: 'cart' | 'wishlist';
  product_id?: number | string;
  product_variant_id?: number | string;
  quantity?: number;
};

const path = '/main/carts/cart-items/v2';

const lineOf = ({ product, variantId, size, quantity, addedAt }: BagLine): CartLine => ({
  product_id: product.shopify_product_id,
  product_variant_id: variantId,
  quantity,
  size,
  created_at: new Date(addedAt).toISOString(),
});

const fullLineOf = (line: BagLine): CartLine => {
  const {
    shopify_product_id,
    title,
    color,
    preview_image,
    shopify_product_type,
    mrp,
    selling_price,
    variants,
  } = line.product;
  return {
    ...lineOf(line),
    ...{
      shopify_product_id,
      title,
      color,
      preview_image,
      shopify_product_type,
      mrp,
      selling_price,
      variants,
    },
  };
};

const wishOf = ({ product, times }: Wish): WishListLine => ({
  product_id: product.shopify_product_id,
  product_variant_id: null,
  quantity: times,
  size: '',
});

/** The bag, and the wishlist that shares its address. */
export function bag(app: FastifyInstance, world: World) {
  const { bags } = world;

  app.get<{ Querystring: { product_details?: string } }>(
    path,
    (request): { data: { items: CartLine[] } } => ({
      data: {
        items: bags
          .bag(signedIn(world, request).id)
          .map(request.query.product_details === 'true' ? fullLineOf : lineOf),
      },
    }),
  );

  app.post<{ Body: Line }>(path, (request): { item: CartLine | WishListLine } => {
    const { id } = signedIn(world, request);
    const { type, product_id, product_variant_id, quantity } = request.body;
    return type === 'wishlist'
      ? { item: wishOf(bags.wish(id, Number(product_id))) }
      : { item: fullLineOf(bags.put(id, Number(product_variant_id), Number(quantity), 'add')) };
  });

  app.put<{ Body: Line }>(path, (request): { item: CartLine } => {
    const { id } = signedIn(world, request);
    const { product_variant_id, quantity } = request.body;
    return { item: fullLineOf(bags.put(id, Number(product_variant_id), Number(quantity), 'set')) };
  });

  app.delete<{ Body: Line[] }>(path, (request) => {
    const { id } = signedIn(world, request);
    for (const { type, product_id, product_variant_id } of request.body) {
      if (type === 'wishlist') bags.forget(id, Number(product_id));
      else bags.takeOut(id, Number(product_variant_id));
    }
    return { message: 'Removed' };
  });

  app.get<{ Querystring: { sort_order?: string } }>(
    '/main/carts/wishlist-items/v2',
    (request): { data: { items: WishListLine[] } } => {
      const items = bags.wishlist(signedIn(world, request).id).map(wishOf);
      return { data: { items: request.query.sort_order === 'asc' ? items.reverse() : items } };
    },
  );
}
