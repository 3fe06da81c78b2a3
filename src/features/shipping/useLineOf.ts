import { useAppSelector } from '#/core/store';
import type { ShippingItem } from '#/features/checkout/types';

/** Returns a lookup of a shipment's item in the bag, which has its title and image. */
export function useLineOf() {
  const lines = useAppSelector((state) => state.cart.cartProductList);
  return ({ variant_id }: ShippingItem) => lines.find((line) => line.product_variant_id === variant_id);
}
