import { useAppSelector } from '#/core/store';

/**
 * A product's wishlist heart. Updates optimistically on press and reverts if the request fails; it is pending
 * until the response arrives.
 */
export function useHeartState(productId: number | string) {
  const isKept = useAppSelector((state) => !!state.wishList.wishListedData[productId]);
  const isAdding = useAppSelector((state) => !!state.wishList.isAddLoading[productId]);
  const isRemoving = useAppSelector((state) => !!state.wishList.isDeleteLoading[productId]);
  return { isKept, isAdding, isRemoving, isListed: isAdding || (isKept && !isRemoving) };
}
