/*
 * Shows one wishlist product as a card, from the record that the cart state holds for its id. It
 * has its own loading and unavailable forms. Deleting is handled here, while moving to the bag is
 * handed to the parent, which has to ask for a size first.
 */
import { memo } from 'react';
import { useAppSelector, useAppStore } from '#/core/store';
import { CartCard, GoneCard } from '#/features/cart/components/CartCard';
import { CartItemShimmers } from '#/features/cart/components/CartShimmers';
import { deleteItemFromWishList } from '../wishListChanges';

type WishListEntryProps = {
  productId: number;
  /** It is being added to the bag. */
  isMoving: boolean;
  /**
   * Keep its identity stable between renders, or `memo` no longer spares the other entries a
   * render.
   */
  onPressMove: (productId: number) => void;
};

export const WishListEntry = memo(function WishListEntry({
  productId,
  isMoving,
  onPressMove,
}: WishListEntryProps) {
  const store = useAppStore();
  const product = useAppSelector((state) => state.cart.cartProductDetails[productId]);
  const isDeleting = useAppSelector((state) => !!state.wishList.isDeleteLoading[productId]);
  const onDelete = () => deleteItemFromWishList(store, productId);

  // `undefined` means that the record has not arrived yet, `null` that there is no such product
  // any more. The second can still be removed, so the two must not be merged into one falsy check.
  if (product === undefined) return <CartItemShimmers />;
  if (product === null) return <GoneCard isLoading={isDeleting} onDelete={onDelete} />;
  // A wishlist line stands for a product without a chosen size, hence the null variant and size
  // and the fixed quantity of 1.
  return (
    <CartCard
      moveTo="cart"
      productDetails={product}
      cartItem={{ product_id: productId, product_variant_id: null, quantity: 1, size: null }}
      isOutOfStock={product.isCompletelyOutOfStock}
      isLoading={isDeleting || isMoving}
      onDelete={onDelete}
      onPressAddToCart={() => onPressMove(productId)}
    />
  );
});
