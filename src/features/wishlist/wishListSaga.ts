import { backgroundTask, on, type Worker } from '#/core/store';
import { apiEndPoints, send } from '#/net';
import { type WishListLine } from './types';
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

const loadList: Worker<WishListQuery> = async ({ jwtToken, params }) => {
  const { sort_by = 'modified_at', sort_order = 'desc' } = params ?? {};
  const { data } = await send<{ data: { items: WishListLine[] } }>({
    method: 'GET',
    url: `${apiEndPoints.wishlist}?sort_by=${sort_by}&sort_order=${sort_order}`,
    jwtToken,
  });
  return fetchWishListItemSuccess({ items: data.items });
};

// The wishlist is kept as bag lines of a type of its own, so hearts go to the bag's path.

const add: Worker<WishListAdd> = async ({ jwtToken, params }) => {
  const { data } = await send<{ item: WishListLine }>({
    method: 'POST',
    url: apiEndPoints.cart,
    params: { size: '', quantity: 1, type: 'wishlist', ...params },
    jwtToken,
  });
  return addWishlistItemSuccess({ ...data.item, product_id: params.product_id });
};

const remove: Worker<WishListDelete> = async ({ jwtToken, params }) => {
  await send({ method: 'DELETE', url: apiEndPoints.cart, params, jwtToken });
  return deleteWishListItemSuccess(params[0].product_id);
};

export const wishListSaga = backgroundTask(
  on(fetchWishListItem, loadList, fetchWishListItemFailure),
  on(addWishlistItem, add, ({ params }: WishListAdd) => addWishlistItemFailure(params.product_id)),
  on(deleteWishListItem, remove, ({ params }: WishListDelete) =>
    deleteWishListItemFailure(params[0].product_id),
  ),
);
