/** A wishlist line, as the API returns it. */
export type WishListLine = {
  product_id: number | string;
  product_variant_id?: number | string | null;
  /** Above 1 when the product was on the list already. */
  quantity: number;
  size?: string | null;
};
