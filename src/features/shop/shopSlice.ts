import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store';
import { inOrder, isMeantFor } from '#/features/home/visibility';
import type { ShopCard, ShopList } from './types';

type ShopChip = { name: string; position: number; value: string };
export type ShopQuery = { isPlusStore: boolean };

const initialState = {
  loading: false,
  /** The last request failed. */
  hasFailed: false,
  /** Request counter, used to ignore stale responses. */
  shopQuery: 0,
  isChipsLoading: true,
  /** Every card of the last response, which stays until the next one, for the chips. */
  shopList: [] as ShopCard[],
  category_rank: {} as ShopList['category_rank'],
};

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

export const shopSlice = createSlice({
  name: 'shop',
  initialState,
  reducers: {
    fetchShopList(state, _action: PayloadAction<ShopQuery>) {
      state.loading = true;
      state.hasFailed = false;
      state.shopQuery += 1;
    },
    fetchShopListSuccess(state, { payload }: PayloadAction<ShopList>) {
      state.loading = false;
      state.isChipsLoading = false;
      state.shopList = inOrder(payload.data);
      state.category_rank = payload.category_rank;
    },
    fetchShopListFailure(state) {
      state.loading = false;
      state.hasFailed = true;
      state.isChipsLoading = false;
    },
  },
});

export const { fetchShopList, fetchShopListSuccess, fetchShopListFailure } = shopSlice.actions;

const selectCardsForShopper = createSelector(
  ({ shop }: RootState) => shop.shopList,
  ({ global }: RootState) => global.isXUser,
  filterShopListByXStatus,
);

/** The chips stay while the cards are requested again. */
export const selectShopChips = createSelector(
  selectCardsForShopper,
  ({ shop }: RootState) => shop.category_rank,
  createChipsFromCategoryRank,
);

const noCards: ShopCard[] = [];

/** The cards for this shopper's membership; none until the last request has succeeded. */
export const selectShopCards = (state: RootState) =>
  state.shop.loading || state.shop.hasFailed ? noCards : selectCardsForShopper(state);
