import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { BackHandler, DeviceEventEmitter } from 'react-native';
import { Router } from '#/app/navigation/Router';
import { type AppStore, createStore } from '#/app/store';
import { setIsXUser } from '#/core/globalSlice';
import { getRouteName, push } from '#/core/navigation';
import { dispatchAndWait } from '#/core/store';
import { indianOffset } from '#/core/utils/timeUnits';
import { setQcStatus } from '#/features/delivery/clickPostSlice';
import { setSaleInfo } from '#/features/sale/SaleHomeSlice';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { fetchHomeStaticBanners, selectHeroTiles } from '../homeSlice';

jest.mock('#/app/navigation/screens', () =>
  jest
    .requireActual('#/app/navigation/testing')
    .onlyScreens({ Home: () => jest.requireActual('./Home').Home }),
);

const backend = testBackend();
let store: AppStore;

function open() {
  store = createStore();
  render(
    <InApp store={store}>
      <Router />
    </InApp>,
  );
}
const refetch = async () => fireEvent.press(await screen.findByRole('button', { name: 'Refetch' }));

test('the home tab shows its sections, from the carousel to the chips of the rail', async () => {
  open();
  for (const name of [
    'SHOP LONG WEEKEND',
    'Overshirts',
    'Shop Your Size',
    'Remind me when the sale starts',
  ]) {
    expect(await screen.findByRole('button', { name })).toBeTruthy();
  }
  expect(screen.getByRole('header', { name: 'NEW AND POPULAR' })).toBeTruthy();

  // Quick-delivery and club tiles appear as soon as eligibility is known.
  const tiles = () => selectHeroTiles(store.getState()).map(({ cta }) => cta);
  expect(screen.queryByRole('button', { name: '60 Minutes' })).toBeNull();
  expect(tiles()).toContain('START HERE');
  act(() => {
    store.dispatch(setQcStatus(true));
    store.dispatch(setIsXUser(true));
  });
  expect(screen.getByRole('button', { name: '60 Minutes' })).toBeTruthy();
  expect(tiles()).toEqual(expect.arrayContaining(['SEE THE DROP FIRST', '60-MINUTE STYLES']));
  expect(tiles()).not.toContain('START HERE');
});

test('the back key exits the app only from the home tab', async () => {
  const leave = jest.spyOn(BackHandler, 'exitApp').mockImplementation(() => true);
  const pressBack = () => act(() => void DeviceEventEmitter.emit('hardwareBackPress'));
  open();
  await waitFor(() => expect(getRouteName()).toBe('home'));
  act(() => push('PDP', { productId: 1 }));
  expect(getRouteName()).toBe('PDP');
  pressBack();
  await waitFor(() => expect(getRouteName()).toBe('home'));
  expect(leave).not.toHaveBeenCalled();
  pressBack();
  expect(leave).toHaveBeenCalledTimes(1);
});

test.each([
  ['carousel', '/admin/v5/home/carousel/', 'SHOP LONG WEEKEND', 'Overshirts'],
  ['categories', '/admin/v4/home/featured-category/', 'Overshirts', 'SHOP LONG WEEKEND'],
  ['banners', '/admin/v1/home/static/banners', 'Shop Your Size', 'SHOP LONG WEEKEND'],
])(
  'without its %s the rest of the page stands, and they can be asked for again',
  async (_, path, own, other) => {
    backend.fail(path, 500);
    open();
    expect(await screen.findByRole('button', { name: other })).toBeTruthy();
    expect(await screen.findByText('Could not load the content')).toBeTruthy();
    expect(screen.queryByRole('button', { name: own })).toBeNull();
    expect(screen.getByRole('button', { name: /Enter Pincode/ })).toBeTruthy();
    backend.heal();
    await refetch();
    expect(await screen.findByRole('button', { name: own })).toBeTruthy();
    expect(screen.queryByText('Could not load the content')).toBeNull();
  },
);

test('the banners stay when their renewal fails', async () => {
  open();
  await screen.findByRole('button', { name: 'Shop Your Size' });
  backend.fail('/admin/v1/home/static/banners', 403);
  await act(() => dispatchAndWait(store.dispatch, fetchHomeStaticBanners()));
  expect(store.getState().home.hasStaticBannersFailed).toBe(true);
  expect(screen.getByRole('button', { name: 'Shop Your Size' })).toBeTruthy();
});

test('the tiles reload when the sale starts, also while another screen is in front', async () => {
  const reloads = () => backend.asked.filter((request) => request.includes('/home/carousel/')).length;
  open();
  await screen.findByRole('button', { name: 'Remind me when the sale starts' });
  const start = Date.now() + 2000;
  act(
    () => void store.dispatch(setSaleInfo({ sale_start_time: new Date(start + indianOffset).toISOString() })),
  );
  act(() => push('PDP', { productId: 1 }));
  await waitFor(() => expect(reloads()).toBe(2));
  expect(Date.now()).toBeGreaterThanOrEqual(start);
  await waitFor(() => expect(store.getState().SaleHome.featuredCategories).not.toEqual([]));
});
