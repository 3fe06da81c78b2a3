import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { createStore } from '#/app/store';
import { setIsXUser } from '#/core/globalSlice';
import { navigate } from '#/core/navigation';
import { hour } from '#/core/utils/timeUnits';
import { screenWidth } from '#/core/vocabulary';
import type { PromoTile } from '#/features/home/types';
import { setSaleInfo } from '#/features/sale/SaleHomeSlice';
import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { InApp, inApp } from '#/ui/testing';
import { HeroCarousel, type HeroCarouselProps } from './HeroCarousel';
import { useAutoAdvance } from './useAutoAdvance';

jest.mock('#/core/navigation', () => ({ ...jest.requireActual('#/core/navigation'), navigate: jest.fn() }));

beforeEach(forgetEvents);

const tile = (id: number, more: Partial<PromoTile> = {}): PromoTile => ({
  id,
  position: id,
  x_visibility: 'all',
  type: 'collection',
  value: `${id}00`,
  cta: `TILE ${id}`,
  media_type: 'image',
  media_url: `https://pictures.example/${id}.webp`,
  ...more,
});

const show = (props: HeroCarouselProps) => render(<HeroCarousel {...props} />, { wrapper: InApp });
const scrollTo = (slide: number) =>
  fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), {
    nativeEvent: { contentOffset: { x: slide * screenWidth, y: 0 } },
  });
const promotions = () =>
  recordedEvents().flatMap(({ name, params }) =>
    /promotion/.test(name) ? [`${name.split('_')[0]} ${params.creative_name}`] : [],
  );

it('logs viewed and selected tiles, and opens their targets', () => {
  const tiles = [
    tile(1),
    tile(2, { x_visibility: 'x_only' }),
    tile(3, { cta: '', is_sale_banner: true }),
    tile(4, { type: '' }),
  ];
  show({ carouselData: tiles, widget: 'Hero', isHomeCarousal: true, showViewAllButton: true });
  scrollTo(0.3);
  scrollTo(0.5);
  scrollTo(1);
  expect(promotions()).toEqual(['view Home_Hero_TILE 1', 'view Home_Hero_x_TILE 2', 'view Home_Hero_TILE 1']);

  forgetEvents();
  fireEvent.press(screen.getByRole('button', { name: 'TILE 2' }));
  expect(navigate).toHaveBeenLastCalledWith(
    'PLP',
    expect.objectContaining({ value: '200', title: 'TILE 2' }),
  );
  fireEvent.press(screen.getByRole('button', { name: 'Picture 3 of 4' }));
  expect(navigate).toHaveBeenLastCalledWith('SaleHome');
  fireEvent.press(screen.getByRole('button', { name: 'TILE 4' }));
  expect(navigate).toHaveBeenCalledTimes(2);
  expect(promotions()).toEqual([
    'select Home_Hero_x_TILE 2',
    'select Home_Hero_300',
    'select Home_Hero_TILE 4',
  ]);
});

it('logs the visible sale tile again when the data changes', () => {
  const sale = { widget: 'Hero', isSalePage: true };
  const { rerender } = show({ carouselData: [tile(1), tile(2)], ...sale });
  rerender(<HeroCarousel carouselData={[tile(1), tile(2)]} {...sale} />);
  expect(promotions()).toEqual(['view Sale_Hero_TILE 1', 'view Sale_Hero_TILE 1']);
});

it('pages review photos with the arrows and fetches more near the end', () => {
  const fetchImages = jest.fn();
  show({
    carouselData: Array.from({ length: 5 }, (_, id) => `https://pictures.example/${id}.webp`),
    fromReviews: true,
    hideProgressBar: true,
    fetchImages,
  });
  const arrows = () =>
    ['Previous photo', 'Next photo'].filter((name) => screen.queryByRole('button', { name }));
  const seen = [0, 2, 4].map((photo) => {
    scrollTo(photo);
    return [arrows(), fetchImages.mock.calls.length];
  });
  expect(seen).toEqual([
    [['Next photo'], 0],
    [['Previous photo', 'Next photo'], 0],
    [['Previous photo'], 1],
  ]);
  expect(promotions()).toEqual([]);
});

it('keeps one mark for each slide as it turns', () => {
  // React would leave marks behind that share a key with another.
  const complain = jest.spyOn(console, 'error');
  const props = { carouselData: [1, 2, 3].map((id) => tile(id)), isInViewport: true };
  const { rerender } = show(props);
  rerender(<HeroCarousel {...props} autoPlay />);
  for (const slide of [1, 2, 1, 0]) scrollTo(slide);
  expect(complain).not.toHaveBeenCalled();
});

it.each([
  [30, 'Starts In 29 hours 59 minutes', 'Starts In 5 hours 59 minutes'],
  [10, 'Starts In 9 hours 59 minutes', 'Ends In 57 hours 59 minutes'],
  [-1, 'Ends In 46 hours 59 minutes', 'Ends In 46 hours 59 minutes'],
  [-50, undefined, undefined],
])('%i hours before a sale, its tile says "%s", and to a member "%s"', (hoursLeft, forGuests, forMembers) => {
  const store = createStore();
  const inHours = (hours: number) => new Date(Date.now() + hours * hour).toISOString();
  const indianTime = (hours: number) => inHours(hours + 5.5);
  store.dispatch(
    setSaleInfo({
      sale_start_time: indianTime(hoursLeft),
      sale_end_time: indianTime(hoursLeft + 48),
      early_access_hour: 24,
    }),
  );
  const sale = tile(1, { is_sale_banner: true, sale_end_time: inHours(hoursLeft), date_type: 'start_date' });
  render(<HeroCarousel carouselData={[sale]} isInViewport />, { wrapper: inApp(store) });
  const countdown = () => screen.queryByRole('timer')?.props.accessibilityLabel;
  expect(countdown()).toBe(forGuests);
  act(() => void store.dispatch(setIsXUser(true)));
  expect(countdown()).toBe(forMembers);
  act(() => void store.dispatch(setIsXUser(false)));
  expect(countdown()).toBe(forGuests);
});

it('restarts the timer for each slide and after a pause', () => {
  jest.useFakeTimers();
  const advance = jest.fn();
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
  const { rerender, result } = renderHook(
    ({ isRunning, index }: { isRunning: boolean; index: number }) =>
      useAutoAdvance(isRunning, index, advance),
    { initialProps: { isRunning: true, index: 0 } },
  );
  const first = result.current;
  wait(9000);
  rerender({ isRunning: false, index: 0 });
  wait(20_000);
  expect(advance).toHaveBeenCalledTimes(0);
  rerender({ isRunning: true, index: 0 });
  expect(result.current).not.toBe(first);
  wait(9000);
  rerender({ isRunning: true, index: 1 });
  wait(9000);
  expect(advance).toHaveBeenCalledTimes(0);
  wait(1000);
  expect(advance).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
