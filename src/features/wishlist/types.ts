/** A line of the wishlist as the services keep it. */
export type WishListLine = {
  product_id: number | string;
  product_variant_id?: number | string | null;
  /** Above 1 when the product was on the list already. */
  quantity: number;
  size?: string | null;
};
