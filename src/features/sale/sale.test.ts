/*
 * Runs the sale slice in a real store. The first tests dispatch plain actions and read the state
 * or the tiles that the selector returns. The `describe` block dispatches the thunks against a
 * test backend, where requests can be held or made to fail and the clock can be moved. Each test
 * starts with a new store, so no sale details or chips carry over from the one before.
 */
import { type AppStore, createStore } from '#/app/store';
import { setIsXUser } from '#/core/globalSlice';
import { dispatchAndWait } from '#/core/store';
import { allTypes } from '#/core/utils/productTypes';
import { hour } from '#/core/utils/timeUnits';
import type { PromoTile, XVisibility } from '#/features/home/types';
import { testBackend } from '../../../backend/testing';
import {
  fetchSaleHeroCarouselData,
  fetchSaleHeroCarouselDataSuccess,
  fetchTrendingPage,
  resetTrendingProductsChips,
  selectSaleHeroTiles,
  setSaleInfo,
} from './SaleHomeSlice';

/**
 * The state from which each update below starts. The product ids mix a number and a string on
 * purpose: both end up as keys of `saleProductsMap`, here 7 and 8.
 */
const known = {
  sale_start_time: '2025-10-01T00:00:00.000Z',
  percentage_off: 60,
  need_discount: true,
  are_coins_enabled: true,
  sale_products: [7, '8'],
  sale_x_offer_tags: ['40% off'],
  sale_collection: '31',
};

// Each row holds a title, an update applied on top of `known`, and the fields expected afterwards.
// Missing fields mostly keep their value, and a share of 0 counts as missing, so 60 stays.
// `needDiscount` and `areCoinsEnabled` differ: an update without them turns them off, although
// `known` had both on. An empty list is not a missing one: it clears the tags and products, while
// the collection '31' remains.
test.each([
  ['that says nothing keeps what is known', {}, { percentageOff: 60, saleProductsMap: { 7: true, 8: true } }],
  ['that names no share keeps the former one', { percentage_off: 0 }, { percentageOff: 60 }],
  ['with another share takes it', { percentage_off: 30 }, { percentageOff: 30 }],
  ['must say that there are sale prices and coins', {}, { needDiscount: false, areCoinsEnabled: false }],
  [
    'can end the offers',
    { sale_x_offer_tags: [], sale_products: [] },
    { saleXOfferTags: [], saleProductsMap: {}, saleCollection: '31' },
  ],
])('a later sale update %s', (_, info, expected) => {
  const store = createStore();
  store.dispatch(setSaleInfo(known));
  store.dispatch(setSaleInfo(info));
  expect(store.getState().SaleHome).toMatchObject(expected);
  // No row carries a start time, so the one from `known` has to survive every update.
  expect(store.getState().SaleHome.saleStartDate).toBe(known.sale_start_time);
});

test('hero tiles follow membership', () => {
  const store = createStore();
  const shown = () => selectSaleHeroTiles(store.getState()).map(({ id }) => id);
  // The negative position reverses the order: tiles 1, 2, 3 get positions -1, -2, -3. The expected
  // ids 3, 2 and 3, 1 therefore prove sorting by position as well as filtering by membership.
  const tile = (id: number, x_visibility: XVisibility): PromoTile => ({
    id,
    position: -id,
    x_visibility,
    type: 'collection',
    value: '',
    media_type: 'image',
  });
  const data = [tile(1, 'x_only'), tile(2, 'non_x_only'), tile(3, 'all')];
  store.dispatch(fetchSaleHeroCarouselDataSuccess({ data }));
  expect(shown()).toEqual([3, 2]);
  store.dispatch(setIsXUser(true));
  expect(shown()).toEqual([3, 1]);
});

describe('with the services', () => {
  const backend = testBackend();
  let store: AppStore;
  beforeEach(() => {
    store = createStore();
  });

  const sale = () => store.getState().SaleHome;

  test('trending products paginate, set the chips once, retry failed pages and ignore stale responses', async () => {
    const path = '/main/search/sale-feed';
    const load = (chip: string, refetch = false) =>
      dispatchAndWait(store.dispatch, fetchTrendingPage(chip, refetch));
    // Holds only the first Jeans request. It is not awaited, so its answer arrives after both
    // pages of the full list and must not touch them.
    const release = backend.fail(path, { held: true, times: 1 });
    load('Jeans', true);
    await release.arrived;
    await load(allTypes, true);
    backend.fail(path, { status: 500, times: 1 });
    await load(allTypes);
    // A failed page keeps its number, so the next plain load asks for page 2 again instead of
    // skipping it.
    expect(sale().topProductsPaging).toMatchObject({ page: 2, status: 'failed' });
    await load(allTypes);
    await release();
    const ids = sale().topProducts.map((product) => product.shopify_product_id);
    // A set counts a repeated id once, so the two pages together must hold 50 different products.
    expect(new Set(ids).size).toBe(50);
    expect(ids.every((id) => backend.world.sale.has(id))).toBe(true);

    const chips = sale().topProductsChips;
    await load('Jeans', true);
    // `toBe` compares identity: loading another chip must leave the very same chips object in
    // place. Only after the reset does the next page set them again, and as that page holds Jeans
    // alone, so do the chips.
    expect(sale().topProductsChips).toBe(chips);
    store.dispatch(resetTrendingProductsChips());
    await load('Jeans', true);
    expect(Object.keys(sale().topProductsChips ?? {})).toEqual(['Jeans']);
  });

  test("the first tile counts down to the shopper's opening, then to the end", async () => {
    const { clock, sale: season } = backend.world;
    const [start, end] = [season.start(), season.end()];
    // Members get in 24 hours before the start, so their countdown switches to the end a day
    // earlier than that of other shoppers.
    const early = start - 24 * hour;
    const countdownsAt = async (time: number) => {
      // The clock moves by a distance, not to a time, so the difference is passed. The calls below
      // go forward in time.
      clock.pass(time - clock.now());
      await dispatchAndWait(store.dispatch, fetchSaleHeroCarouselData());
      // Both results come from one fetch. Membership changes only afterwards, so the selector has
      // to work out the countdown for the current shopper. The member's result comes first.
      return [true, false].map((isXUser) => {
        store.dispatch(setIsXUser(isXUser));
        const [{ date_type, sale_end_time = '', is_sale_banner }] = selectSaleHeroTiles(store.getState());
        // A tap would open the page that the tile is on.
        expect(is_sale_banner).toBeUndefined();
        return [date_type, Date.parse(sale_end_time)];
      });
    };
    const tillEnd = ['end_date', end];
    expect(await countdownsAt(early - hour)).toEqual([
      ['start_date', early],
      ['start_date', start],
    ]);
    // The boundary belongs to the later phase: at the exact moment of opening, the countdown
    // already runs to the end.
    expect(await countdownsAt(early)).toEqual([tillEnd, ['start_date', start]]);
    expect(await countdownsAt(start)).toEqual([tillEnd, tillEnd]);
    // At the end itself neither shopper has a countdown. `toEqual` treats NaN as equal to NaN, so
    // the missing time can be compared directly.
    expect(await countdownsAt(end)).toEqual([
      [undefined, Number.NaN],
      [undefined, Number.NaN],
    ]);
  });

  test('a network login page in place of the response is a failure', async () => {
    backend.fail('/admin/v2/sale/carousel/', { body: '<html>Sign in to the hotel</html>' });
    const outcome = await dispatchAndWait(store.dispatch, fetchSaleHeroCarouselData());
    expect(outcome.status).toBe('failure');
    // A failure must also end the loading state, and nothing of the page may reach the tiles.
    expect(sale()).toMatchObject({ isSaleHeroCarouselLoading: false, SaleHeroCarouselData: [] });
  });
});
