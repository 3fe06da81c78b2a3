import { backgroundTask, on, type Worker } from '#/core/store';
import { isLaunchingSoon, launchRequestOf } from '#/features/product/launchRequest';
import { sendProductRequest } from '#/features/product/productApi';
import { addToWishList, fetchWishList, removeFromWishList } from './wishListApi';
import {
  addWishlistItem,
  addWishlistItemFailure,
  addWishlistItemSuccess,
  deleteWishListItem,
  deleteWishListItemFailure,
  deleteWishListItemSuccess,
  fetchWishListItem,
  fetchWishListItemFailure,
  fetchWishListItemSuccess,
  type WishListAdd,
  type WishListDelete,
  type WishListQuery,
} from './wishListSlice';

const loadList: Worker<WishListQuery> = async (query) =>
  fetchWishListItemSuccess({ items: await fetchWishList(query) });

/**
 * A product that cannot be bought yet is listed only once the launch request is accepted: its heart promises a
 * notification. That request can be repeated.
 */
const add: Worker<WishListAdd> = async (request, { getState }) => {
  const { product_id } = request.params;
  const state = getState();
  if (isLaunchingSoon(state, product_id))
    await sendProductRequest(launchRequestOf(state, product_id, request.productName ?? ''));
  return addWishlistItemSuccess({ ...(await addToWishList(request)), product_id });
};

const remove: Worker<WishListDelete> = async (request) => {
  await removeFromWishList(request);
  return deleteWishListItemSuccess(request.params[0].product_id);
};

/** A fetch that overtook a change would undo its heart. */
const inOrder = { queue: 'wishlist' };

export const wishListSaga = backgroundTask(
  on(fetchWishListItem, loadList, fetchWishListItemFailure, inOrder),
  on(addWishlistItem, add, ({ params }: WishListAdd) => addWishlistItemFailure(params.product_id), inOrder),
  on(
    deleteWishListItem,
    remove,
    ({ params }: WishListDelete) => deleteWishListItemFailure(params[0].product_id),
    inOrder,
  ),
);
