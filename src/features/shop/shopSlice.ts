import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { inOrder, isMeantFor } from '#/features/home/visibility';
import { type ShopCard, type ShopList } from './types';

export type ShopChip = { name: string; position: number; value: string };
export type ShopQuery = { isXUser: boolean; isPlusStore: boolean };

const initialState = {
  loading: false,
  /** Counts the requests, so that an answer to an earlier one can be told from the current. */
  shopQuery: 0,
  isChipsLoading: true,
  /** Every card of the current store; the shown ones are always filtered from here. */
  shopListAll: [] as ShopCard[],
  shopList: [] as ShopCard[],
  shopChips: [] as ShopChip[],
  category_rank: {} as ShopList['category_rank'],
};

export type ShopState = typeof initialState;

/** The cards that this shopper may see, and the chips under which any of them stands. */
function showFor(state: ShopState, isXUser: boolean) {
  state.shopList = state.shopListAll.filter(isMeantFor(isXUser));
  const names = new Set(state.shopList.flatMap((card) => card.super_category ?? []));
  state.shopChips = inOrder(
    Object.entries(state.category_rank)
      .filter(([name]) => names.has(name))
      .map(([name, position]) => ({ name, position, value: name })),
  );
}

export const shopSlice = createSlice({
  name: 'shop',
  initialState,
  reducers: {
    fetchShopList(state, _action: PayloadAction<ShopQuery>) {
      state.loading = true;
      state.shopQuery += 1;
      state.shopList = [];
      state.shopListAll = [];
    },
    fetchShopListSuccess(state, { payload }: PayloadAction<ShopList & { isXUser: boolean }>) {
      state.loading = false;
      state.isChipsLoading = false;
      state.shopListAll = inOrder(payload.data);
      state.category_rank = payload.category_rank;
      showFor(state, payload.isXUser);
    },
    fetchShopListFailure(state) {
      state.loading = false;
      state.isChipsLoading = false;
    },
    updateShopList(state, { payload: isXUser }: PayloadAction<boolean>) {
      showFor(state, isXUser);
    },
  },
});

export const { fetchShopList, fetchShopListSuccess, fetchShopListFailure, updateShopList } =
  shopSlice.actions;
