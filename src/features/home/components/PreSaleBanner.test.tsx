import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type AppStore, createStore } from '#/app/store';
import { setIsPlusStore, setIsXUser } from '#/core/globalSlice';
import { setSaleInfo } from '#/features/sale/SaleHomeSlice';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import { PreSaleBanner, useReloadAtSaleOpening } from './PreSaleBanner';

const hour = 3_600_000;
const name = 'Remind me when the sale starts';
const backend = testBackend();
let store: AppStore;
beforeEach(() => {
  store = createStore();
});

function Feed() {
  useReloadAtSaleOpening();
  return <PreSaleBanner />;
}

/** `startsIn` is the time until the sale, in milliseconds. */
function open(startsIn: number) {
  const start = new Date(Date.now() + startsIn + 5.5 * hour).toISOString();
  const banner = { pre_sale_banner_url_for_x: '/x.webp', pre_sale_banner_url_for_non_x: '/all.webp' };
  store.dispatch(setSaleInfo({ sale_start_time: start, early_access_hour: 12, ...banner }));
  render(
    <InApp store={store}>
      <Feed />
    </InApp>,
  );
}

test.each([
  ['others', false, /^4[67]$/],
  ['members, who are let in 12 hours earlier,', true, /^3[45]$/],
])('it counts the hours for %s', (_, isXUser, hours) => {
  store.dispatch(setIsXUser(isXUser));
  open(47 * hour);
  expect(screen.getByText('Starts In')).toBeTruthy();
  expect(screen.getByText(hours)).toBeTruthy();
});

test('a guest is asked to sign in before the reminder is set', () => {
  open(hour);
  fireEvent.press(screen.getByRole('button', { name }));
  expect(store.getState().global).toMatchObject({
    showLoginModal: true,
    actionBeforeLogin: 'SALE_NOTIFY_ME',
  });
});

test('when the countdown ends, the banner is removed and the current store’s tiles reload', async () => {
  store.dispatch(setIsPlusStore(true));
  open(1500);
  expect(screen.getByRole('button', { name })).toBeTruthy();
  await waitFor(() => expect(store.getState().home.heroCarouselData).not.toHaveLength(0));
  expect(screen.queryByRole('button', { name })).toBeNull();
  expect(store.getState().home.heroCarouselData[0].cta).toBe('SHOP PLUS');
  await waitFor(() => expect(backend.asked).toContain('GET /main/search/shop/v6?store=plus'));
  await waitFor(() => expect(store.getState().SaleHome.SaleHeroCarouselData).not.toHaveLength(0));
});
