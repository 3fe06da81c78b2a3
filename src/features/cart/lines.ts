import type { RootState } from '#/core/store';
import { formatColor } from '#/core/utils/text';
import { recordsOf } from '#/net/shape';
import type { CartLine, CartProduct } from './types';

export const hasPrice = <Item extends { selling_price?: number }>(
  item: Item,
): item is Item & { selling_price: number } => Number.isFinite(item.selling_price);

const amountOf = (value: unknown) => {
  const amount = Number.parseFloat(String(value));
  return amount >= 0 ? amount : undefined;
};

/** The product fields of a line or record, with prices as numbers; nothing when it has no price. */
export function readProduct(item: Partial<CartProduct>): Partial<CartProduct> {
  const selling_price = amountOf(item.selling_price);
  if (selling_price === undefined) return {};
  return {
    shopify_product_id: Number(item.shopify_product_id),
    title: item.title ?? '',
    color: item.color ?? '',
    preview_image: item.preview_image ?? '',
    shopify_product_type: item.shopify_product_type ?? '',
    mrp: amountOf(item.mrp) ?? null,
    selling_price,
    variants: item.variants ? recordsOf(item.variants) : undefined,
  };
}

/** Shapes the lines of a response or of local storage. Entries that are not lines are left out. */
export const readLines = <Line extends CartLine>(lines: Line[] | undefined): Line[] =>
  recordsOf(lines)
    .map(({ selling_price, ...line }) => ({
      ...(line as Line),
      ...readProduct({ shopify_product_id: line.product_id, ...line, selling_price }),
      product_id: Number(line.product_id),
      product_variant_id: Number(line.product_variant_id),
      quantity: Number(line.quantity),
    }))
    .filter((line) => line.product_id > 0 && line.product_variant_id > 0 && line.quantity > 0);

export const sortCartList = <Line extends CartLine>(lines: Line[]) =>
  [...lines].sort((a, b) => Date.parse(b.created_at) - Date.parse(a.created_at) || 0);

/** A product's fields from the product page's caches or from a line of the bag; saves a request after an add. */
export function constructCartFromPDPData({ pdp, cart }: RootState, productId: number): Partial<CartProduct> {
  const entry = pdp.productDetailsList[productId];
  const variants = pdp.sizeInfoData[productId]?.variants;
  if (entry?.status === 'success' && variants) {
    return readProduct({ ...entry.details, color: formatColor(entry.details.color), variants });
  }
  return readProduct(cart.cartProductList.find((line) => line.product_id === productId) ?? {});
}

export const isGiftWrap = ({ cart: { giftWrapData } }: RootState, productId: number) =>
  giftWrapData.eligible && giftWrapData.data?.productId === productId;

/** Whether the bag holds more than a gift wrap, which cannot be ordered alone. */
export const selectHasGoods = (state: RootState) =>
  state.cart.cartProductList.some((line) => !isGiftWrap(state, line.product_id));
