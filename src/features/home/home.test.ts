import { type AppStore, createStore } from '#/app/store';
import { setIsXUser, setLocation } from '#/core/globalSlice';
import { dispatchAndWait } from '#/core/store';
import { setQcStatus } from '#/features/delivery/clickPostSlice';
import type { ListingResponse } from '#/features/listing/types';
import { testBackend } from '../../../backend/testing';
import { fetchHeroCarouselData } from './homeApi';
import {
  fetchNewAndPopularList,
  fetchNewAndPopularListSuccess,
  selectFeaturedCategories,
  selectHeroTiles,
  selectNewAndPopular,
  setFeaturedCategories,
  setHeroCarouselData,
  setHomeStaticBanners,
} from './homeSlice';
import type { PromoTile } from './types';

const tile = (id: number, fields: Partial<PromoTile> = {}): PromoTile => ({
  id,
  position: id,
  x_visibility: 'all',
  type: 'product_type',
  value: 'Shirts',
  media_type: 'image',
  ...fields,
});

const ids = (tiles: PromoTile[]) => tiles.map(({ id }) => id);

test('tiles are sorted, and follow the shopper’s membership and place', () => {
  const { dispatch, getState } = createStore();
  const shown = () => [selectHeroTiles, selectFeaturedCategories].map((select) => ids(select(getState())));
  dispatch(
    setHeroCarouselData([
      tile(3, { x_visibility: 'x_only' }),
      tile(1),
      tile(4, { value: 'quick-com' }),
      tile(2, { x_visibility: 'non_x_only' }),
    ]),
  );
  dispatch(setFeaturedCategories({ data: [tile(2, { value: 'quick-com' }), tile(1)] }));
  expect(shown()).toEqual([[1, 2], [1]]);
  dispatch(setIsXUser(true));
  expect(shown()).toEqual([[1, 3], [1]]);
  dispatch(setQcStatus(true));
  expect(shown()).toEqual([
    [1, 3, 4],
    [1, 2],
  ]);
});

test('the quick-delivery fee comes from the banners response, and is kept when that has none', () => {
  const store = createStore();
  const fee = () => store.getState().home.qcShippingFee;
  const banners = { top: [], bottom: [] };
  store.dispatch(setHomeStaticBanners({ ...banners, quick_com_info: { shipping_fee: { x: 0, non_x: 59 } } }));
  store.dispatch(setHomeStaticBanners({ ...banners, quick_com_info: null }));
  expect(fee()).toEqual({ x: 0, non_x: 59 });
});

test('a product on two pages is stored once, and the end of the list is still detected', () => {
  const store = createStore();
  const page = (...ids: number[]) =>
    ({ products: ids.map((id) => ({ shopify_product_id: id })), total_count: 5 }) as ListingResponse;
  const held = () => {
    const { newAndPopularList: list, newAndPopularTotalCount: total } = store.getState().home;
    return `${list.map((product) => product.shopify_product_id)} of ${total}`;
  };
  store.dispatch(fetchNewAndPopularListSuccess(page(1, 2, 3)));
  expect(held()).toBe('1,2,3 of 5');
  store.dispatch(fetchNewAndPopularListSuccess(page(3, 4)));
  expect(held()).toBe('1,2,3,4 of 4');
});

describe('with the services', () => {
  const backend = testBackend();

  const path = '/main/products/new-and-popular/v2';
  const load = ({ dispatch }: AppStore, type: string) =>
    dispatchAndWait(
      dispatch,
      fetchNewAndPopularList({ limit: 5, refetch: true, shopify_product_type: type }),
    );

  test('the regular and the plus store each have their own hero tiles', async () => {
    const [regular, plus] = await Promise.all([fetchHeroCarouselData(), fetchHeroCarouselData(true)]);
    expect(regular.length).toBeGreaterThan(0);
    expect(plus.length).toBeGreaterThan(0);
    expect(plus).not.toEqual(regular);
  });

  test('the rail ignores stale responses', async () => {
    const store = createStore();
    const release = backend.fail(path, { held: true, times: 1 });
    load(store, 'Shirts');
    await release.arrived;
    await load(store, 'Jeans');
    await release();
    const { newAndPopularList: list, newAndPopularPaging: paging } = store.getState().home;
    expect(list.map((product) => product.shopify_product_type)).toEqual(Array(5).fill('Jeans'));
    expect(paging.page).toBe(2);
  });

  test('the rail’s quick-delivery marks follow the place, and a further page keeps the marked products', async () => {
    const store = createStore();
    const shown = () => selectNewAndPopular(store.getState());
    await load(store, '');
    expect(shown().some((product) => product.quick_com)).toBe(false);
    store.dispatch(setLocation({ lat: 12.9784, lon: 77.6408 }));
    const marked = shown();
    expect(marked.some((product) => product.quick_com)).toBe(true);
    await dispatchAndWait(store.dispatch, fetchNewAndPopularList({ limit: 5 }));
    expect(shown()).toHaveLength(10);
    expect(marked.every((product, index) => product === shown()[index])).toBe(true);
  });

  test('a failed page is requested again', async () => {
    const store = createStore();
    backend.fail(path, 500);
    await load(store, '');
    expect(store.getState().home.newAndPopularPaging).toMatchObject({ page: 1, status: 'failed' });
  });
});
