/*
 * Holds the fetched wishlist, the hearts of products anywhere in the app, and the state of running
 * requests. A request action only raises flags; the saga then does the work and answers with the
 * success or failure action that clears them. The list and the hearts are separate on purpose: an
 * add fills the heart at once on success, but its line joins the list only with the next fetch.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { WishListLine } from './types';

/**
 * Used as an object key, 7 and '7' are the same; compared with `===` they are not.
 */
type ProductId = number | string;

export type WishListQuery = {
  jwtToken: string;
  params?: { sort_by?: string; sort_order?: 'asc' | 'desc' };
};
export type WishListAdd = {
  jwtToken: string;
  params: { product_id: ProductId; type?: 'wishlist' };
  /** For the launch request of a product that cannot be bought yet. */
  productName?: string;
};
/**
 * The reducers read only the first entry of `params`.
 */
export type WishListDelete = { jwtToken: string; params: { product_id: ProductId; type: 'wishlist' }[] };

const initialState = {
  loading: false,
  isFetchWishlistLoading: false,
  wishListProductList: [] as WishListLine[],
  /** Which products have a filled heart. */
  wishListedData: {} as Record<string, true | undefined>,
  /** Products with an add request in flight; their hearts are filled optimistically. */
  isAddLoading: {} as Record<string, true | undefined>,
  isDeleteLoading: {} as Record<string, boolean | undefined>,
  deletedWishListItem: { success: false, error: false },
  count: 0,
  addedToWishlist: false,
};

export const wishListSlice = createSlice({
  name: 'wishlist',
  initialState,
  reducers: {
    fetchWishListItem(state, _action: PayloadAction<WishListQuery>) {
      state.isFetchWishlistLoading = true;
    },
    fetchWishListItemSuccess(state, { payload }: PayloadAction<{ items: WishListLine[] }>) {
      state.isFetchWishlistLoading = false;
      state.wishListProductList = payload.items;
      state.count = payload.items.length;
      // Replaces all hearts, so one added since the request was sent would be lost if the requests
      // were not queued.
      state.wishListedData = Object.fromEntries(payload.items.map((line) => [line.product_id, true]));
    },
    fetchWishListItemFailure(state) {
      state.isFetchWishlistLoading = false;
    },
    addWishlistItem(state, { payload }: PayloadAction<WishListAdd>) {
      // `wishListedData` is left alone: `useHeartState` shows the heart as filled because of this
      // flag, so a failure only has to delete it.
      state.isAddLoading[payload.params.product_id] = true;
      state.loading = true;
      state.addedToWishlist = false;
    },
    addWishlistItemSuccess(state, { payload }: PayloadAction<WishListLine>) {
      state.loading = false;
      state.addedToWishlist = true;
      delete state.isAddLoading[payload.product_id];
      state.wishListedData[payload.product_id] = true;
      // A quantity above 1 means that the product was listed before. From a count of 4, an answer
      // with quantity 1 gives 5, one with quantity 2 leaves 4.
      if (payload.quantity <= 1) state.count += 1;
    },
    addWishlistItemFailure(state, { payload: id }: PayloadAction<ProductId>) {
      delete state.isAddLoading[id];
      state.loading = false;
      state.addedToWishlist = false;
    },
    resetAddedToWishlist(state) {
      state.addedToWishlist = false;
    },
    deleteWishListItem(state, { payload }: PayloadAction<WishListDelete>) {
      // The heart empties through this flag, while the entry itself stays until the server agrees.
      // A failure therefore has nothing to restore.
      state.isDeleteLoading[payload.params[0].product_id] = true;
      state.deletedWishListItem = { success: false, error: false };
    },
    deleteWishListItemSuccess(state, { payload: id }: PayloadAction<ProductId>) {
      state.deletedWishListItem.success = true;
      state.isDeleteLoading[id] = false;
      delete state.wishListedData[id];
      // Compares as strings because the line may hold the id as a number and the request as a
      // string, or the reverse.
      state.wishListProductList = state.wishListProductList.filter(
        (line) => String(line.product_id) !== String(id),
      );
      // Count `wishListedData`: the list lacks items added since it was fetched.
      state.count = Object.keys(state.wishListedData).length;
    },
    deleteWishListItemFailure(state, { payload: id }: PayloadAction<ProductId>) {
      state.deletedWishListItem.error = true;
      // Clearing the flag fills the heart again, since `wishListedData` still has the product.
      state.isDeleteLoading[id] = false;
    },
  },
});

export const {
  fetchWishListItem,
  fetchWishListItemSuccess,
  fetchWishListItemFailure,
  addWishlistItem,
  addWishlistItemSuccess,
  addWishlistItemFailure,
  resetAddedToWishlist,
  deleteWishListItem,
  deleteWishListItemSuccess,
  deleteWishListItemFailure,
} = wishListSlice.actions;
