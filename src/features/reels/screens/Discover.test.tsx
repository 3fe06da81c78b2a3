/*
 * Drives the discover feed and its grid through the app's router and a new store, against a test
 * backend. `open` prepares storage, renders the app and follows a link into the feed, `scrollTo`
 * reports scroll offsets to the pager, and `settled` waits for outstanding page requests. The
 * cases then compare what is shown and played with the analytics events recorded and the clicks
 * that the backend counted.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Keyboard, ScrollView, Share } from 'react-native';
import { Router } from '#/app/navigation/Router';
import { type AppStore, createStore } from '#/app/store';
import { getRouteName, goBack, navigationRef } from '#/core/navigation';
import { setLocalStorage } from '#/core/storage';
import { incrementTooltipCount } from '#/core/utils/tooltips';
import { navigateHandler } from '#/features/links';
import { apiEndPoints } from '#/net';
import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { Pager } from '#/ui';
import { Film } from '#/ui/atoms/Film/Film';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../../backend/testing';
import type { CapsuleFeedPage } from '../types';

// Jest hoists this call above the imports, so the factory can't rely on imported names and
// requires what it needs itself.
jest.mock('#/app/navigation/screens', () =>
  jest.requireActual('#/app/navigation/testing').onlyScreens({
    Discover: () => jest.requireActual('./Discover').Discover,
    GridDiscover: () => jest.requireActual('./GridDiscover').GridDiscover,
  }),
);

const path = apiEndPoints.queltoIt;
const backend = testBackend();
let store: AppStore;

/**
 * Neighbouring pages are mounted too, with buttons of the same names. They are hidden from screen
 * readers, and role queries skip them, so this finds the button of the visible page.
 */
const button = (name: string | RegExp) => screen.getByRole('button', { name });
const title = (name: string) => screen.findByRole('header', { name });
/**
 * `end` extends the path of the feed's link: '/9011' asks for that capsule, and an empty one just
 * opens the feed.
 */
const follow = (end = '') =>
  act(async () => void navigateHandler(`https://www.quelto.example/quelto-it${end}`, store.dispatch));
/**
 * The counter covers running and waiting requests, so zero means that neither kind is left.
 */
const settled = () => waitFor(() => expect(store.getState().reels.pendingFetches).toBe(0));
const players = () => screen.UNSAFE_queryAllByType(Film);
/**
 * Gives the file names of the playing videos: a uri that ends in /it-ferry.mp4 becomes
 * 'it-ferry.mp4', and a paused player adds nothing, because flatMap drops its empty array.
 */
const playing = () => players().flatMap(({ props }) => (props.playing ? props.uri.split('/').pop() : []));
const clicks = () => backend.world.capsules.countsOf(9001);

/**
 * The given ids are stored as served just now, so the feed leaves them out. The tooltip mark has
 * to be set as well, or the first request would drop that list. The link is followed only once the
 * Home tab is there, that is, when navigation has been mounted.
 */
async function open(end?: string, viewedIds: number[] = []) {
  await AsyncStorage.clear();
  await incrementTooltipCount('clearsQueltoIt');
  await setLocalStorage('queltoItInfo', 'viewedState', { viewedIds, lastRefreshTime: Date.now() });
  forgetEvents();
  store = createStore();
  render(
    <InApp store={store}>
      <Router />
    </InApp>,
  );
  await screen.findByRole('tab', { name: 'Home' });
  await follow(end);
  await settled();
}

/**
 * Takes a page number, fractions included, and turns it into pixels with the pager's current
 * height.
 */
function scrollTo(page: number) {
  const pager = screen.UNSAFE_getByType(Pager);
  const contentOffset = { x: 0, y: page * pager.props.height };
  fireEvent.scroll(pager.findByType(ScrollView), { nativeEvent: { contentOffset } });
}

// Lets outstanding requests finish, so that none is answered in the middle of the next case.
afterEach(settled);

test('only the page that fills the screen plays, and a covered feed has no player', async () => {
  await open();
  expect(playing()).toEqual(['it-ferry.mp4']);
  // Rounds to page 1 but misses it by 0.3, far more than the tolerance of 0.02, so page 0 still
  // counts as the visible one.
  scrollTo(0.7);
  expect(playing()).toEqual(['it-ferry.mp4']);
  scrollTo(1);
  await title('Monday, but sharper');
  expect(playing()).toEqual(['it-monday.mp4']);
  await settled();
  // The visible page and the neighbour on either side hold a player each.
  expect(players()).toHaveLength(3);
  expect(recordedEvents('quelto_it_reel_view').map(({ params }) => params.id)).toEqual([9001, 9002]);

  // The product screen takes the focus from the feed, which removes its players. Going back brings
  // them back on the same page.
  fireEvent.press(button(/Window Seat Poplin Shirt/));
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'PDP', params: { productId: 7050041 } });
  expect(players()).toHaveLength(0);
  act(goBack);
  expect(playing()).toEqual(['it-monday.mp4']);
  await waitFor(() => expect(backend.world.capsules.countsOf(9002)).toEqual({ product_clicks: 1 }));
});

test('pages keep their height while the keyboard is open or the feed is covered', async () => {
  await open();
  const pager = () => screen.UNSAFE_getByType(Pager);
  // The test renderer computes no layout, so the handler on the pager's parent is called directly.
  const resize = (height: number) =>
    act(() => pager().parent?.props.onLayout({ nativeEvent: { layout: { height } } }));
  resize(700);
  const keyboard = jest.spyOn(Keyboard, 'isVisible').mockReturnValue(true);
  resize(400);
  keyboard.mockRestore();
  expect(pager().props.height).toBe(700);
  // The listing now covers the feed, so the next height is ignored for want of focus, not because
  // of the keyboard.
  fireEvent.press(button('View all'));
  resize(750);
  expect(pager().props.height).toBe(700);
});

test('likes, completed shares and the first view-through are counted and posted', async () => {
  await open();
  fireEvent.press(button('Like this look'));
  expect(screen.getByText('1841')).toBeTruthy();
  expect(screen.getByTestId('like burst')).toBeTruthy();
  // Takes the count back and ends the burst without waiting for its timer. Nothing is posted for
  // it, so the backend still has one like at the end of this case.
  fireEvent.press(button('Unlike this look'));
  expect(screen.getByText('1840')).toBeTruthy();
  expect(screen.queryByTestId('like burst')).toBeNull();

  const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' });
  await act(async () => fireEvent.press(button('Share this look')));
  expect(share.mock.calls[0][0].message).toMatch(/👉 https:\/\/www.quelto.example\/quelto-it\/9001$/);
  expect(screen.getByText('205')).toBeTruthy();
  // Stands for a video that plays to its end three times; only the first end is posted and
  // recorded.
  for (const _ of [1, 2, 3]) act(players()[0].props.onEnd);
  await waitFor(() => expect(clicks()).toEqual({ likes: 1, shares: 1, view_through: 1 }));
  expect(recordedEvents('quelto_it_view_through')).toHaveLength(1);

  scrollTo(1);
  // A dismissed sheet must leave the second capsule's count at 101 and post nothing.
  share.mockResolvedValue({ action: 'dismissedAction' });
  await act(async () => fireEvent.press(button('Share this look')));
  expect(screen.getByText('101')).toBeTruthy();
});

test('"View all" opens the listing, headed by the well-stocked products worn', async () => {
  backend.fail(path, {
    edit(body) {
      // A stock of 19 is too low for the first product, so it is missing from the page and from
      // the pinned products of the listing.
      (body as CapsuleFeedPage).collections[0].pinned_product_ids[0].total_inventory = 19;
      return body;
    },
  });
  await open();
  expect(screen.queryByText(/Tidewater Linen Shirt in Sage/)).toBeNull();
  fireEvent.press(button('View all'));
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
    key: 'collection_id',
    title: 'Off the 9:30 ferry',
    pinnedProducts: [{ shopify_product_id: 7979641 }, { shopify_product_id: 7136501 }],
  });
});

test('failed pages are asked for again, and one end of the list asks once', async () => {
  // Only the first request fails, and it leaves the feed without a single capsule to show.
  backend.fail(path, { status: 500, times: 1 });
  await open();
  fireEvent.press(button('Try again'));
  await title('Off the 9:30 ferry');

  const heal = backend.fail(path, 500);
  // Forgets the earlier requests, so that the count below covers the scrolling alone.
  backend.asked.length = 0;
  // With four capsules held, page 1 has two after it, which is near enough to the end to start a
  // request. The scrolls to 2, 3 and 4 come while that one is pending and start no other.
  for (const page of [1, 2, 3, 4]) scrollTo(page);
  await settled();
  expect(backend.asked.filter((request) => request.startsWith(`POST /admin${path}`))).toHaveLength(1);
  heal();
  // The feed rests on the page after the fourth capsule, so the answer turns this very page into
  // the fifth one and its video plays.
  fireEvent.press(button('Refetch'));
  await title('Plus-one, table nine');
  expect(playing()).toEqual(['it-sangeet.mp4']);
});

test('a shared link opens its capsule, whether it is held or not', async () => {
  await open('/9011');
  await title('Goa, wrong season');
  await follow('/9016');
  await title('Big day out');
  await follow('/9002');
  await title('Monday, but sharper');
  // No capsule has this id, so a message appears and the feed shows 9011 again, the one opened
  // first.
  await follow('/1');
  await screen.findByText('That look is no longer available');
  await title('Goa, wrong season');
});

test('the grid grows by blocks of nine, shows a capsule once, and a tile starts the feed there', async () => {
  await open();
  fireEvent.press(button('Show all looks'));
  await settled();
  expect(screen.queryByRole('button', { name: 'Goa, wrong season' })).toBeNull();
  // Reports a scroll far enough down the grid for its next block to appear.
  const nativeEvent = { contentOffset: { y: 2000 }, layoutMeasurement: { height: 600 } };
  fireEvent.scroll(screen.getByTestId('mosaic'), { nativeEvent });
  fireEvent.press(await screen.findByRole('button', { name: 'Goa, wrong season' }));
  expect(getRouteName()).toBe('discover');
  await title('Goa, wrong season');

  // The feed has started over by now; the same tile restarts it.
  scrollTo(5);
  await settled();
  fireEvent.press(button('Show all looks'));
  await settled();
  fireEvent.scroll(screen.getByTestId('mosaic'), { nativeEvent });
  const tile = await screen.findByRole('button', { name: 'Goa, wrong season' });
  expect(screen.getAllByRole('button', { name: 'Off the 9:30 ferry' })).toHaveLength(1);
  fireEvent.press(tile);
  expect(playing()).toEqual(['it-goa.mp4']);
});

test('the grid fills its first block although most capsules were served earlier in the day', async () => {
  // Ten of the sixteen capsules count as served, so only six remain before the feed starts over,
  // fewer than the nine that a block needs.
  await open('', [9001, 9002, 9003, 9004, 9005, 9006, 9007, 9008, 9009, 9010]);
  fireEvent.press(button('Show all looks'));
  expect(await screen.findByRole('button', { name: 'Hill station, 9 PM' })).toBeTruthy();
});

test('a capsule without products, counts or a listing still shows', async () => {
  // Has a text id and lacks the counts, the listing's value and a usable product list, so the page
  // depends on the defaults filled in when the answer is shaped.
  const capsule = { id: 'a', cta: 'Bare', media_url: 'scene/it-date', pinned_product_ids: null };
  backend.fail(path, { body: { collections: [null, capsule] }, times: 1 });
  await open();
  await title('Bare');
  expect(screen.queryByRole('button', { name: 'Shop the whole look' })).toBeNull();
  // There is no listing to open, so the press leaves the feed where it is.
  fireEvent.press(button('View all'));
  expect(getRouteName()).toBe('discover');
  expect(recordedEvents('select_promotion')[0].params.creative_name).toBe('DiscoverReels_QueltoIT_Bare');
});
