import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { inOrder, isMeantFor } from '#/features/home/visibility';
import type { ShopCard, ShopList } from './types';

type ShopChip = { name: string; position: number; value: string };
export type ShopQuery = { isXUser: boolean; isPlusStore: boolean };

const initialState = {
  loading: false,
  /** The last request failed. */
  hasFailed: false,
  /** Request counter, used to ignore stale responses. */
  shopQuery: 0,
  isChipsLoading: true,
  /** Every card of the current store; the shown ones are always filtered from here. */
  shopListAll: [] as ShopCard[],
  shopList: [] as ShopCard[],
  shopChips: [] as ShopChip[],
  category_rank: {} as ShopList['category_rank'],
};

type ShopState = typeof initialState;

export const filterShopListByXStatus = (cards: readonly ShopCard[], isXUser: boolean) =>
  cards.filter(isMeantFor(isXUser));

/** One chip for each ranked category that has cards. */
export function createChipsFromCategoryRank(
  cards: readonly ShopCard[],
  ranks: ShopList['category_rank'],
): ShopChip[] {
  const names = new Set(cards.flatMap((card) => card.super_category ?? []));
  const chips = Object.entries(ranks).map(([name, position]) => ({ name, position, value: name }));
  return inOrder(chips.filter(({ name }) => names.has(name)));
}

function showFor(state: ShopState, isXUser: boolean) {
  state.shopList = filterShopListByXStatus(state.shopListAll, isXUser);
  state.shopChips = createChipsFromCategoryRank(state.shopList, state.category_rank);
}

export const shopSlice = createSlice({
  name: 'shop',
  initialState,
  reducers: {
    fetchShopList(state, _action: PayloadAction<ShopQuery>) {
      state.loading = true;
      state.hasFailed = false;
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
      state.hasFailed = true;
      state.isChipsLoading = false;
    },
    updateShopList(state, { payload: isXUser }: PayloadAction<boolean>) {
      // Keep the previous chips until the cards have loaded.
      if (state.shopListAll.length) showFor(state, isXUser);
    },
  },
});

export const { fetchShopList, fetchShopListSuccess, fetchShopListFailure, updateShopList } =
  shopSlice.actions;
