/*
 * Renders the sale page inside a real navigator, with a new store and a test backend, and works it
 * through its buttons as a shopper would. The tests cover the failure of one part at a time,
 * filtering by chip, and the wording of the offers before and during the sale.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type AppStore, createStore } from '#/app/store';
import { dispatchAndWait } from '#/core/store';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { fetchTrendingPage } from '../SaleHomeSlice';
import { SaleHome } from './SaleHome';

const backend = testBackend();
let store: AppStore;

const Stack = createNativeStackNavigator();
/**
 * Replaces the shared `store` on each call, so a second `open` fetches everything anew and the
 * tests can read the state of the page on show.
 */
function open() {
  store = createStore();
  render(
    <InApp store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="SaleHome" component={SaleHome} />
        </Stack.Navigator>
      </NavigationContainer>
    </InApp>,
  );
}

test.each([
  ['highlights', '/admin/v2/sale/carousel/'],
  ['offers', '/admin/v1/sale/offers/'],
  ['rail', '/main/search/sale-feed'],
])('when its %s fail, the rest of the page renders and offers a retry', async (own, path) => {
  // Must come before `open`, as the page sends its requests when it mounts.
  backend.fail(path, 500);
  open();
  // One button per part that appears only with that part's data. The keys match the first column
  // of the table.
  const parts = { highlights: 'SHOP THE SALE', offers: 'Shirts in the sale', rail: 'Jackets' };
  for (const [part, name] of Object.entries(parts)) {
    if (part !== own) expect(await screen.findByRole('button', { name })).toBeTruthy();
    else expect(screen.queryByRole('button', { name })).toBeNull();
  }
  // `findByRole` rejects when several elements match, so this also checks that only the failed
  // part offers a retry.
  const retry = await screen.findByRole('button', { name: 'Refetch' });
  backend.heal();
  fireEvent.press(retry);
  expect(await screen.findByRole('button', { name: parts[own as keyof typeof parts] })).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Refetch' })).toBeNull();
});

test('a chip filters the trending products', async () => {
  open();
  fireEvent.press(await screen.findByRole('button', { name: 'Jackets' }));
  // A list still filled with other products would end this wait at once and fail the check below,
  // so the former products have to be gone by now.
  await waitFor(() => expect(store.getState().SaleHome.topProducts).not.toHaveLength(0));
  const types = store.getState().SaleHome.topProducts.map((product) => product.shopify_product_type);
  expect(new Set(types)).toEqual(new Set(['Jackets']));
  expect(screen.getByRole('button', { name: 'Jackets', selected: true })).toBeTruthy();

  // The same page in another tab.
  await act(() => dispatchAndWait(store.dispatch, fetchTrendingPage('All', true)));
  expect(screen.getByRole('button', { name: 'All', selected: true })).toBeTruthy();
});

test('the offers quote sale prices only while the sale runs', async () => {
  open();
  await screen.findByRole('button', { name: 'Shirts in the sale' });
  expect(screen.queryByText(/from ₹/)).toBeNull();
  // The offers are fetched on mount, so the page is closed and opened again to get the prices of
  // the running sale.
  screen.unmount();
  backend.world.sale.set('running');
  open();
  await screen.findByRole('button', { name: 'Shirts from ₹837' });
  // The backend is shared by all tests here, so the sale goes back to its former state.
  backend.world.sale.set('coming');
});
