import { useAppSelector } from '#/core/store';

/**
 * A product's heart as it shows. It changes at the press, and changes back when the services refuse; until they have
 * answered, it is on its way.
 */
export function useHeartState(productId: number | string) {
  const isKept = useAppSelector((state) => !!state.wishList.wishListedData[productId]);
  const isAdding = useAppSelector((state) => !!state.wishList.isAddLoading[productId]);
  const isRemoving = useAppSelector((state) => !!state.wishList.isDeleteLoading[productId]);
  return { isKept, isAdding, isRemoving, isListed: isAdding || (isKept && !isRemoving) };
}
