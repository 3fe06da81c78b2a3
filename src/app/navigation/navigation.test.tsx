/*
 * Drives the real `Router` and the real navigation helpers against a fresh store, with
 * placeholders for the screens. A test is mostly a list of steps, each a function that navigates,
 * presses a tab or goes back. `walk` runs them one by one, and `where` then turns the navigation
 * state into a short path to compare. The tables cover calls made from code first and presses on
 * the tab bar after them, where the store's `previousTab` and the recorded analytics events are
 * checked too.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { setIsPlusStore, setUserId } from '#/core/globalSlice';
import { getRouteName, goBack, navigate, navigationRef, pop, push, reset } from '#/core/navigation';
import { openThankYou } from '#/features/checkout/checkoutNavigation';
import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { leaveBagForShop } from '#/ui/organisms/ErrorScreen/errorScreens';
import { InApp } from '#/ui/testing';
import { type AppStore, createStore } from '../store';
import { Router } from './Router';
import { mainStack } from './routeTable';

// Every screen is a placeholder: these tests cover navigation, not screen content.
jest.mock('./screens', () => jest.requireActual('./testing').onlyScreens({}));

/**
 * The part of the navigation state that the helpers read. A route has a nested `state` only once
 * the navigator inside it has been shown, so the field is optional and both helpers handle its
 * absence.
 */
type State = {
  type: string;
  index: number;
  routes: { name: string; params?: object; state?: State }[];
};

/** "TabBar>ShopStack>shop,PLP": the focused path, with what each stack on it holds. */
function where(state = navigationRef.getRootState() as unknown as State): string {
  // Follows the focused route downwards. A tab navigator adds only the selected tab, while a stack
  // adds all its routes, bottom first. With `PLP` open in the shop tab, the root adds "TabBar",
  // the tabs add "ShopStack" and the stack adds "shop,PLP". With `Payment` on top, the result is
  // "TabBar,Payment": the focused route has no nested state, so the tabs below it are not
  // described.
  const top = state.routes[state.index];
  const own = state.type === 'tab' ? top.name : state.routes.map((route) => route.name).join(',');
  return top.state ? `${own}>${where(top.state)}` : own;
}

/**
 * Looks into a tab that need not be selected, which `where` cannot do. It expects the tabs at the
 * bottom of the root stack, so it is of no use after a reset to another screen.
 */
const stackOfTab = (name: string) => {
  const tabs = (navigationRef.getRootState() as unknown as State).routes[0].state;
  const tab = tabs?.routes.find((route) => route.name === name);
  return tab?.state ? where(tab.state) : 'not shown yet';
};

type Step = () => void;
/**
 * The async `act` lets state updates and resolved promises settle before the next step or
 * assertion.
 */
const go = (step: Step) => act(async () => step());
/**
 * Runs in sequence, not with `Promise.all`, because a step's result depends on the state that the
 * step before it left.
 */
const walk = async (steps: Step[]) => {
  for (const step of steps) await go(step);
};

// Untyped on purpose: these cases test the routing rules, also with unknown names and arbitrary parameters.
type Untyped = (name: string, params?: object) => void;
/**
 * Returns a step instead of navigating at once: Jest builds the tables while it collects the
 * tests, before any router is rendered.
 */
const to =
  (name: string, params?: object): Step =>
  () =>
    (navigate as Untyped)(name, params);
const add =
  (name: string, params?: object): Step =>
  () =>
    (push as Untyped)(name, params);
const close =
  (count: number): Step =>
  () =>
    pop(count);
/**
 * The tab is looked up when the step runs, and `getByRole` throws if it is not there. A press
 * while the tab bar is hidden therefore fails the test instead of passing unnoticed.
 */
const press =
  (label: string): Step =>
  () => {
    fireEvent.press(screen.getByRole('tab', { name: label }));
  };

let store: AppStore;

// Every test starts signed in, with its own store and a newly rendered router, so no open screen
// or `previousTab` carries over. The guest test changes the user afterwards.
beforeEach(async () => {
  store = createStore();
  store.dispatch(setUserId('c1'));
  render(
    <InApp store={store}>
      <Router />
    </InApp>,
  );
  // An empty step: it only lets the effects of the first render settle, so that the navigation
  // container is ready for the first real step.
  await go(() => {});
});

const home = 'TabBar>HomeStack>home';

// A row holds the name, the steps, the expected path and, if given, the parameters of the focused
// screen. Many rows turn on who takes a name that several navigators hold. `Orders` is in the root
// stack and in the profile's: with the profile selected it opens there, but from the home tab it
// covers the tabs, although the profile's stack still exists.
test.each<[string, Step[], string, object?]>([
  ['starts on the home screen', [], home],

  ['a screen opens in the innermost stack that holds it', [to('PDP')], `${home},PDP`],
  [
    'a tab is selected as it was left',
    [to('ShopStack'), to('PLP'), to('HomeStack'), to('ShopStack')],
    'TabBar>ShopStack>shop,PLP',
  ],
  ['what only the root stack holds covers the tabs', [to('ShopStack'), to('Payment')], 'TabBar,Payment'],
  [
    'the root stack is asked before a tab that is out of sight',
    [to('profile'), to('HomeStack'), to('Orders')],
    'TabBar,Orders',
  ],
  [
    'orders opened from the profile stay there',
    [to('profile'), to('Orders')],
    'TabBar>profile>profile,Orders',
  ],
  [
    'a listing and a search opened from the profile’s looks stay above them',
    [to('profile'), to('discover'), to('PLP'), to('SearchEntryPage'), to('PLPSearch')],
    'TabBar>profile>profile,discover,PLP,SearchEntryPage,PLPSearch',
  ],
  ['above the tabs, the root stack keeps what it can', [to('Payment'), to('PDP')], 'TabBar,Payment,PDP'],
  [
    'a screen inside the tabs is brought into view',
    [to('ShopStack'), to('SavedAddress'), to('Payment'), to('home')],
    home,
  ],
  [
    'of several tabs that hold a screen, the selected one takes it',
    [to('ShopStack'), to('wtwStack'), to('ShopStack'), to('Payment'), to('PLP')],
    'TabBar>ShopStack>shop,PLP',
  ],
  ['a name that nobody holds changes nothing', [to('PDP'), to('DiscoverStack'), to('shop')], `${home},PDP`],

  [
    'the last entry of that name takes the new parameters',
    [
      to('PDP', { productId: 1, from: 'x' }),
      add('PDP', { productId: 2 }),
      to('Reviews'),
      to('PDP', { productId: 3 }),
    ],
    `${home},PDP,PDP`,
    { productId: 3 },
  ],
  ['no parameters clear the old ones', [to('PDP', { productId: 1 }), to('PDP')], `${home},PDP`, undefined],

  [
    'a tab that was never shown opens with its first screen below',
    [to('ShopStack', { screen: 'PLP', params: { id: 7 } })],
    'TabBar>ShopStack>shop,PLP',
    { id: 7 },
  ],
  [
    'the first screen of a tab closes what was above it',
    [to('PLP'), to('HomeStack', { screen: 'home', params: { scrollToTop: true } })],
    home,
    { scrollToTop: true },
  ],
  [
    'a screen of another tab, from a page above the tabs',
    [to('ShopStack'), to('HomeStack'), to('Payment'), to('ShopStack', { screen: 'PDP' })],
    'TabBar>ShopStack>shop,PDP',
  ],
  [
    'two levels deep',
    [
      to('Payment'),
      to('TabBar', { screen: 'ShopStack', params: { screen: 'PDP', params: { productId: 8 } } }),
    ],
    'TabBar>ShopStack>shop,PDP',
    { productId: 8 },
  ],
  [
    'two requests at once both count',
    [
      to('PLP'),
      () => {
        // Both calls run inside one step, with no render between them. The first must already have
        // closed `PLP` when the second is routed; if the second worked from the old state, `PLP`
        // would still be in the path.
        navigate('HomeStack', { screen: 'home' });
        // Proves that the name is read from the updated state at once, not after the next render.
        expect(getRouteName()).toBe('home');
        navigate('PDP', { productId: 4 });
      },
    ],
    `${home},PDP`,
    { productId: 4 },
  ],
  ['a parameter that is called "screen"', [to('PDP', { screen: 'x' })], `${home},PDP`, { screen: 'x' }],

  ['push opens a second copy', [to('ShopStack'), add('PDP'), add('PDP')], 'TabBar>ShopStack>shop,PDP,PDP'],
  ['push reaches the root stack', [add('Payment')], 'TabBar,Payment'],

  ['pop(1) on a listing leads home', [to('ShopStack'), to('PLP'), close(1)], home],
  [
    'pop(2) closes payment and the address page below it',
    [to('ShopStack'), to('SavedAddress'), to('Payment'), close(2)],
    'TabBar>ShopStack>shop',
  ],
  ['pop(2) on payment alone leads home', [to('ShopStack'), to('Payment'), close(2)], home],
  ['pop(1) closes one page', [to('SavedAddress'), to('Payment'), close(1)], 'TabBar,SavedAddress'],

  [
    'reset replaces everything',
    [to('Payment'), () => reset('PDP', { productId: 1 })],
    'PDP',
    { productId: 1 },
  ],
  ['reset to fresh tabs', [to('PDP'), to('Payment'), () => reset('TabBar')], home],

  [
    'the bag stays under the thank-you page',
    [to('PDP'), to('CartScreen'), openThankYou, goBack],
    `${home},PDP,CartScreen`,
  ],
  [
    'the shop closes the empty bag in the tab that the back key returns to',
    [to('PDP'), to('CartScreen'), openThankYou, leaveBagForShop, goBack],
    `${home},PDP`,
  ],
  [
    'and in the profile, which opens as it was left',
    [to('profile'), to('WishListScreen'), to('CartScreen'), leaveBagForShop, to('profile')],
    'TabBar>profile>profile,WishListScreen',
  ],
  [
    'but not in the bag’s own tab',
    [to('CartStack'), openThankYou, leaveBagForShop, to('CartStack')],
    'TabBar>CartStack>CartScreen',
  ],
])('%s', async (...[, steps, path, params]) => {
  await walk(steps);
  expect(where()).toBe(path);
  // `getCurrentRoute` gives the innermost focused route, so for a nested request such as `TabBar`
  // with `ShopStack` with `PDP`, these are the parameters of `PDP`, not the wrapping ones.
  if (params) expect(navigationRef.getCurrentRoute()?.params).toEqual(params);
});

// Of the four steps back, the first closes `Payment` in the root stack and the second closes `PDP`
// in the shop tab. The third goes to the home tab and not to `wtwStack`, though that was the tab
// visited before. Only the fourth, with nothing left to close, leaves the app.
test('going back closes what is on top, then shows the first tab, then leaves the app', async () => {
  // The mock counts the calls and keeps them from the platform.
  const leave = jest.spyOn(BackHandler, 'exitApp').mockImplementation(() => true);
  await walk([to('wtwStack'), to('ShopStack'), to('PDP'), to('Payment')]);
  const seen = [];
  for (let step = 0; step < 3; step++) {
    await go(goBack);
    seen.push(where());
  }
  expect(seen).toEqual(['TabBar>ShopStack>shop,PDP', 'TabBar>ShopStack>shop', home]);
  expect(leave).not.toHaveBeenCalled();
  await go(goBack);
  expect(leave).toHaveBeenCalledTimes(1);
});

// `beforeEach` has already mounted the router, so unmounting it is how the test gets a state
// without a container. The call must neither throw nor take effect.
test('navigation calls are dropped before the container mounts', () => {
  screen.unmount();
  navigate('SaleHome');
  expect(getRouteName()).toBe('');
});

// A press differs from `navigate` with the same tab: `navigate` shows the tab as it was left,
// while a press on Shop or New leads to its first screen. Profile is the exception and keeps its
// stack when pressed from another tab.
describe('a press on a tab', () => {
  test.each<[string, Step[], string, object?]>([
    ['Home on home scrolls to the top', [press('Home')], home, { scrollToTop: true, fromBottomNav: true }],
    [
      'Home from elsewhere does not',
      [press('Shop'), press('Home')],
      home,
      { scrollToTop: false, fromBottomNav: true },
    ],
    ['Shop returns to its first screen', [press('Shop'), to('PDP'), press('Shop')], 'TabBar>ShopStack>shop'],
    ['New from a listing', [press('Shop'), to('PLP'), press('New')], 'TabBar>wtwStack>WTW'],
    [
      'Profile is as it was left',
      [press('Profile'), to('PDP'), press('Home'), press('Profile')],
      'TabBar>profile>profile,PDP',
    ],
  ])('%s', async (...[, steps, path, params]) => {
    await walk(steps);
    expect(where()).toBe(path);
    if (params) expect(navigationRef.getCurrentRoute()?.params).toEqual(params);
  });

  // Here the profile is already the selected tab, so the press closes what lies above its first
  // screen. `waitFor` allows the closing to finish after the press itself has settled.
  test('Profile closes a listing of its own stack', async () => {
    await walk([press('Profile'), to('discover'), to('PLP'), press('Profile')]);
    await waitFor(() => expect(where()).toBe('TabBar>profile>profile'));
  });

  // Uses `stackOfTab` because the shop is out of sight after the press on Home, and `where` would
  // describe only the home tab.
  test('leaves the stack of another tab alone', async () => {
    await walk([press('Shop'), to('PDP'), press('Home')]);
    expect(stackOfTab('ShopStack')).toBe('shop,PDP');
  });

  // The press is refused but still logged once. The path and `previousTab` must both stay as they
  // were; had `previousTab` become the profile, the bag would later lead back to a tab that was
  // never opened.
  test('Profile asks a guest to sign in and keeps the listing and the way back from the bag', async () => {
    await go(() => store.dispatch(setUserId('')));
    // Drops what was recorded up to here, so that the count below covers this walk alone.
    forgetEvents();
    await walk([press('Shop'), to('PLP', { id: 7 }), press('Profile')]);
    expect(where()).toBe('TabBar>ShopStack>shop,PLP');
    expect(store.getState().global).toMatchObject({ showLoginModal: true, actionBeforeLogin: 'PROFILE' });
    expect(recordedEvents('bottom_nav_profile')).toHaveLength(1);
    expect(store.getState().global.previousTab).toBe('ShopStack');
  });

  // The whole list is compared, so a missing, extra or reordered event fails. One press on Bag
  // gives two events, and as the screens are placeholders, `view_cart` does not depend on the
  // bag's own screen being rendered.
  test('logs an analytics event', async () => {
    forgetEvents();
    await walk([press('New'), press('Bag')]);
    expect(recordedEvents().map(({ name }) => name)).toEqual([
      'bottom_nav_new',
      'bottom_nav_cart',
      'view_cart',
    ]);
  });

  // `previousTab` must name the tab that was selected last before the bag, however it came to be
  // selected. In the last row Bag is pressed again from a `PDP` inside the bag's own tab, and the
  // value has to remain `wtwStack`; with `CartStack` there, going back would lead to the bag
  // itself.
  test.each<[string, Step[], string]>([
    ['a pressed tab', [press('Shop')], 'ShopStack'],
    ['a tab opened by a sign-in or a link', [press('Shop'), to('profile')], 'profile'],
    ['the home tab, reached by the back key', [press('Shop'), () => goBack()], 'HomeStack'],
    ['the tab before the bag', [press('New'), press('Bag'), to('PDP')], 'wtwStack'],
  ])('Bag goes back to %s', async (_, steps, tab) => {
    await walk([...steps, press('Bag')]);
    expect(store.getState().global.previousTab).toBe(tab);
  });

  test('Bag hides the tabs', async () => {
    await walk([press('Shop'), press('Bag')]);
    expect(where()).toBe('TabBar>CartStack>CartScreen');
    // `queryByRole` returns null for a missing tab where `getByRole` would throw.
    expect(screen.queryByRole('tab', { name: 'Home' })).toBeNull();
    await go(goBack);
    expect(screen.getByRole('tab', { name: 'Home' })).toBeTruthy();
  });
});

// With the flag set, the answers are: home yes, `PLP` no, shop yes, `WTW` no. The last one shows
// that being the first screen of a tab is not enough.
test('the button that leaves the plus store shows only on the tabs’ first screens', async () => {
  const isOffered = () => !!screen.queryByRole('button', { name: 'Switch to Quelto Home' });
  expect(isOffered()).toBe(false);
  await go(() => store.dispatch(setIsPlusStore(true)));
  const offered = [isOffered()];
  for (const step of [to('PLP'), press('Shop'), press('New')]) {
    await go(step);
    offered.push(isOffered());
  }
  expect(offered).toEqual([true, false, true, false]);
});

// The names come from the route table, so a route appended to `mainStack` is tested without a
// change here. Some open inside the home tab and others above the tabs, and one step back must
// undo either. The last check catches a screen that stayed open on the way.
test('every screen can be reached and left again', async () => {
  for (const { name } of mainStack.slice(1)) {
    await go(to(name));
    expect(getRouteName()).toBe(name);
    await go(goBack);
  }
  expect(where()).toBe(home);
});
