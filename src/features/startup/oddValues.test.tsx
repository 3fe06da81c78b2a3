import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { Root } from '#/app/Root';
import { createStore } from '#/app/store';
import { push } from '#/core/navigation';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../backend/testing';

const backend = testBackend();
const nullLists = (_: string, value: unknown) => (Array.isArray(value) ? null : value);

test.each([
  ['/admin/*/static/banners', {}],
  ['/main/products/product-details', { pinCode: { a: 1 }, isPlusStore: null, area: 7, plpGrid: 'none' }],
])('home and product page open with null lists in %s and the stored choices %j', async (path, choices) => {
  await AsyncStorage.setItem('app', JSON.stringify(choices));
  const [products] = backend.world.catalogue.list({ product_type: 'Shirts' });
  const data = { products, top: [], bottom: [] };
  backend.fail(path, { body: JSON.parse(JSON.stringify({ data }, nullLists)) });
  const store = createStore();
  render(
    <InApp store={store}>
      <Root />
    </InApp>,
  );
  await waitFor(() => expect(store.getState().shop.shopList).not.toEqual([]));
  expect(store.getState().home.heroCarouselData).not.toEqual([]);
  act(() => push('PDP', { productId: products.shopify_product_id }));
  await screen.findByRole('header', { name: products.title });
  expect(screen.queryByText(/Oops|Could not load/)).toBeNull();
});
