/*
 * Checks how the shop slice turns a response into cards and chips. The first test calls the chip
 * function directly; the second sends the same fixture through a real store and reads it back with
 * the selectors after each action.
 */
import { createStore } from '#/app/store';
import { setIsXUser } from '#/core/globalSlice';
import {
  createChipsFromCategoryRank,
  fetchShopList,
  fetchShopListFailure,
  fetchShopListSuccess,
  selectShopCards,
  selectShopChips,
} from './shopSlice';
import type { ShopCard } from './types';

const card = (category: string, position: number, fields: Partial<ShopCard> = {}): ShopCard => ({
  category,
  position,
  image_url: '',
  key: 'product_type',
  value: category,
  x_visibility: 'all',
  super_category: ['All'],
  ...fields,
});

/**
 * The positions are out of order (3, 1, 2, 4), so the expected lists also prove the sorting.
 */
const data = [
  card('Member drop', 3, { x_visibility: 'x_only', super_category: ['All', 'Drops'] }),
  card('Shirts', 1, { super_category: ['All', 'Topwear'] }),
  card('For all others', 2, { x_visibility: 'non_x_only' }),
  card('Under no chip', 4, { super_category: undefined }),
];
/**
 * Footwear has a rank but no card, so no chip is expected for it.
 */
const category_rank = { Topwear: 2, Drops: 3, All: 1, Footwear: 4 };

test('a chip for each rank that has cards, in the order of the ranks', () => {
  const names = createChipsFromCategoryRank(data, category_rank).map(({ name }) => name);
  expect(names).toEqual(['All', 'Topwear', 'Drops']);
});

test('cards and chips follow membership, and the chips survive a failed request', () => {
  const { dispatch, getState } = createStore();
  const shown = () => [
    selectShopCards(getState()).map(({ category }) => category),
    selectShopChips(getState()).map(({ name }) => name),
  ];
  dispatch(fetchShopListSuccess({ data, category_rank }));
  // Drops is missing because its one card is x_only, while the card without super_category is
  // still listed among the cards.
  expect(shown()).toEqual([
    ['Shirts', 'For all others', 'Under no chip'],
    ['All', 'Topwear'],
  ]);
  dispatch(setIsXUser(true));
  const members = ['All', 'Topwear', 'Drops'];
  expect(shown()).toEqual([['Shirts', 'Member drop', 'Under no chip'], members]);

  dispatch(fetchShopList({ isPlusStore: false }));
  // The cards are hidden during the request, but the chips still come from the last response.
  expect(shown()).toEqual([[], members]);
  dispatch(fetchShopListFailure());
  expect(shown()).toEqual([[], members]);
});
