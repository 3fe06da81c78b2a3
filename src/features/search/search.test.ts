import AsyncStorage from '@react-native-async-storage/async-storage';
import { createStore } from '#/app/store';
import { until } from '#/app/testing';
import { setIsPlusStore } from '#/core/globalSlice';
import type { ListingFilters, ProductSummary } from '#/features/listing/types';
import { testBackend } from '../../../backend/testing';
import { getRecentSearches, setRecentSearches } from './recentSearches';
import { fetchSearchPage } from './searchApi';
import { fetchTopProducts } from './searchSlice';
import { resolveSearch } from './searchTerms';

const map = { shirt: 'Shirts', shirts: 'Shirts', new: 'Jeans' };
const redirectionMap = { new: { key: 'feature', value: 'wtw' } };

test.each([
  ['shirts', 'product_type', 'Shirts'],
  ['new', 'feature', 'wtw'],
  ['Shirts', 'search_type', 'Shirts'],
  // Object.prototype keys must not match.
  ['constructor', 'search_type', 'constructor'],
])('"%s" leads to the %s "%s"', (text, type, value) => {
  expect(resolveSearch(text, map, redirectionMap)).toEqual({ type, value });
  expect(resolveSearch(text, null, undefined)).toEqual({ type: 'search_type', value: text });
});

describe('recent searches', () => {
  const search = (searchValue: string) => setRecentSearches({ searchValue, map, redirectionMap });
  const names = async () => (await getRecentSearches()).map(({ name, position }) => `${position} ${name}`);
  beforeEach(() => AsyncStorage.clear());

  test('are sorted newest first, without duplicates', async () => {
    for (const text of ['shirts', 'linen', 'new', 'shirt', 'Linen']) await search(text);
    expect(await names()).toEqual(['1 Linen', '2 shirt', '3 new']);
  });

  test.each([
    '{"recentSearches":',
    '{"recentSearches":"shirts"}',
    '{"recentSearches":[null,{"name":5}]}',
    '[]',
  ])('start empty when the stored value is %s', async (kept) => {
    await AsyncStorage.setItem('searchResults', kept);
    expect(await names()).toEqual([]);
    await search('polo');
    expect(await names()).toEqual(['1 polo']);
  });
});

describe('with the services', () => {
  const backend = testBackend();

  test.each<[string, boolean, ListingFilters, string]>([
    [
      'search_type',
      true,
      { keyword: 'linen shirt', Category: 'Shirts', 'Customer Review': '4', quick_com: true },
      'search?page=1&limit=100&voice_search=true&keyword=linen+shirt&shopify_product_type=Shirts&Customer+Review=4',
    ],
    [
      'product_type',
      false,
      { product_type: 'Shirts', Category: 'Half Shirts', 'Customer Review': '4' },
      'plp/v2?page=1&limit=100&product_type=Half+Shirts&Customer+Review=4',
    ],
  ])('results of a %s use the matching endpoint and parameters', async (category, voice, filters, path) => {
    const params = { page: 1, limit: 25, category, voice_search: voice };
    const { products } = await fetchSearchPage({ refetch: true, params, filters });
    expect(backend.asked.at(-1)).toBe(`GET /main/products/${path}`);
    expect(products.length).toBeGreaterThan(0);
    for (const { shopify_product_id: id } of products) {
      expect(backend.world.catalogue.byId(id)?.rating.average).toBeGreaterThanOrEqual(4);
    }
  });

  const trending = () => {
    const store = createStore();
    const search = () => store.getState().search;
    const ask = (refetch: boolean, shopify_product_type = '') =>
      store.dispatch(
        fetchTopProducts({
          limit: 25,
          shopify_product_type,
          refetch,
          isPlusStore: store.getState().global.isPlusStore,
        }),
      );
    const settled = async () => {
      await until(store, ({ search }) => !search.trendingProductLoading && !search.isOtherTPLoading);
      return search();
    };
    return { store, ask, settled };
  };
  const typesOf = (products: readonly ProductSummary[]) => [
    ...new Set(products.map((each) => each.shopify_product_type)),
  ];

  test('choosing a type replaces the trending products, ignores stale responses and keeps the chips', async () => {
    const { ask, settled } = trending();
    ask(true);
    const { topProductsChips: chips } = await settled();
    expect(Object.keys(chips ?? {}).length).toBeGreaterThan(5);

    const release = backend.fail('/main/search/trending-products', { held: true, times: 1 });
    ask(true);
    await release.arrived;
    ask(true, 'Joggers & Trackpants');
    await settled();
    await release();
    const { topProducts, topProductsChips } = await settled();
    expect(typesOf(topProducts)).toEqual(['Joggers & Trackpants']);
    expect(topProductsChips).toBe(chips);
  });

  test('in the plus store only its own styles trend', async () => {
    const { store, ask, settled } = trending();
    store.dispatch(setIsPlusStore(true));
    ask(true);
    const { topProducts } = await settled();
    const styles = topProducts.map((each) => backend.world.catalogue.byId(each.shopify_product_id)?.style);
    expect(new Set(styles)).toEqual(new Set(['Quelto Plus']));
  });
});
