/*
 * Sends the wishlist requests and unwraps their answers for the saga. Reading has an endpoint of
 * its own, while adding and removing go to the cart endpoint.
 */
import { apiEndPoints, send } from '#/net';
import { recordsOf, required } from '#/net/shape';
import type { WishListLine } from './types';
import type { WishListAdd, WishListDelete, WishListQuery } from './wishListSlice';

/**
 * Sorts by latest change unless the query says otherwise. Lines without a product id are dropped,
 * because hearts, records and list keys all depend on it.
 */
export const fetchWishList = ({ jwtToken, params }: WishListQuery) => {
  const { sort_by = 'modified_at', sort_order = 'desc' } = params ?? {};
  return send<{ data: { items: WishListLine[] } }>({
    method: 'GET',
    url: `${apiEndPoints.wishlist}?sort_by=${sort_by}&sort_order=${sort_order}`,
    jwtToken,
  }).then(({ data }) => recordsOf(required(data, 'items').items).filter((line) => line.product_id));
};

// The API stores wishlist items as a type of bag line, so this uses the cart endpoint.

export const addToWishList = ({ jwtToken, params }: WishListAdd) =>
  send<{ item: WishListLine }>({
    method: 'POST',
    url: apiEndPoints.cart,
    params: { size: '', quantity: 1, type: 'wishlist', ...params },
    jwtToken,
  }).then(({ data }) => required(data.item));

/**
 * Each entry of `params` carries the type 'wishlist', which tells it from a bag line at the shared
 * endpoint.
 */
export const removeFromWishList = ({ jwtToken, params }: WishListDelete) =>
  send({ method: 'DELETE', url: apiEndPoints.cart, params, jwtToken });
