/*
 * Follows deep links through the real router and store and compares the route and params they end
 * at. Tables of links drive most of the checks: web addresses, app links, broken links and pages
 * that need a sign-in. The helper `after` runs a step to its end and reads the current route, and
 * `follow` and `followAll` build on it. The later tests hold back or fail backend replies to check
 * what happens when data comes late, or when the shopper has moved on in the meantime.
 */
import { act, render, waitFor } from '@testing-library/react-native';
import { Router } from '#/app/navigation/Router';
import { type AppStore, createStore } from '#/app/store';
import { setShowLoginModal, setUserId } from '#/core/globalSlice';
import { getRouteName, goBack, navigate, navigationRef } from '#/core/navigation';
import { setLoginAccessToken } from '#/features/account/loginSlice';
import { setHeroCarouselData } from '#/features/home/homeSlice';
import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { readCredentials, writeCredentials } from '#/platform/secureStore';
import { InApp } from '#/ui/testing';
import { testBackend } from '../../../backend/testing';
import { generateProductSlug, handleQuickAction, navigateHandler } from '.';

// These tests check routes only, so the screens are stubbed.
jest.mock('#/app/navigation/screens', () => jest.requireActual('#/app/navigation/testing').onlyScreens({}));

const backend = testBackend();
/**
 * Replaced before each test; the helpers read it when called, so they work with the current test's
 * store.
 */
let store: AppStore;

beforeEach(async () => {
  store = createStore();
  render(
    <InApp store={store}>
      <Router />
    </InApp>,
  );
  // Links are followed only after the router has reached home, the route that the tests start
  // from.
  await until(isHome);
});

const isHome = () => getRouteName() === 'home';
/**
 * waitFor retries as long as its callback throws, so the expectation turns a false condition into
 * another attempt 10 ms later.
 */
const until = (holds: () => boolean) => waitFor(() => expect(holds()).toBe(true), { interval: 10 });

/** Runs `step` to its end and returns the resulting route and params. */
async function after(step: () => unknown): Promise<[string?, object?]> {
  // The step is awaited inside act, so the updates it causes are applied before the route is read.
  // `void` discards its result.
  await act(async () => void (await step()));
  // This is the innermost focused route: a link that navigates to `wtwStack` is seen here as
  // `WTW`.
  const route = navigationRef.getCurrentRoute();
  return [route?.name, route?.params as object | undefined];
}

const follow = (link: string) => after(() => navigateHandler(link, store.dispatch));

/**
 * Gives the next link a known start, so that a link which does nothing is recognised by the route
 * still being `home`.
 */
async function goHome() {
  act(() => navigate('home'));
  await until(isHome);
}

function signIn() {
  const customer = backend.world.customers.create({ phone: '9800000001' });
  act(() => {
    store.dispatch(setLoginAccessToken(backend.world.customers.tokenFor(customer)));
    store.dispatch(setUserId(String(customer.id)));
  });
}

/**
 * Leaving out `params` means that the route must have none; when given, they need only be part of
 * the actual params.
 */
type LinkCase = [link: string, route: string, params?: object];

const web = 'https://www.quelto.example';
/**
 * Addresses of the web shop, with and without `www`. The pair with `#top` shows that a fragment
 * does not change the page, and the query of a listing arrives as its filters, with `+` read as a
 * space.
 */
const webWays: LinkCase[] = [
  [`${web}/men-shirts/linen-shirt/8123/buy`, 'PDP', { productId: '8123' }],
  [`${web}/men-shirts/`, 'PLP', { key: 'product_type', value: 'Shirts', title: 'Shirts' }],
  [
    `${web}/men-shirts?color=Light+Blue&sort_by=price`,
    'PLP',
    { filters: { color: 'Light Blue', sort_by: 'price' } },
  ],
  ['https://quelto.example/men-new-arrivals', 'WTW', { isWTW: false }],
  [`${web}/wtw`, 'WTW', { isWTW: true }],
  [`${web}/new-drops`, 'WTW', { isWTW: false }],
  [`${web}/quelto-it`, 'discover'],
  [`${web}/quelto-it#top`, 'discover'],
  [`${web}/account/profile`, 'UpdateProfile'],
  [`${web}/account/wishlist`, 'WishListScreen'],
  [`${web}/checkout/cart`, 'CartScreen', { fromDeepLinking: true }],
  [`${web}/festive-sale`, 'SaleHome'],
  [`${web}/store-near-me`, 'StoreLocator'],
  [`${web}/quelto-x-perks`, 'XPerks'],
  [`${web}/x-coins-on-the-way`, 'XCoins', { isOnTheWay: true }],
  [`${web}/join-quelto-squad/42`, 'CreatorsLandingPage', { id: '42' }],
  [`${web}/x-transactions`, 'XCoins'],
  [`${web}/gift-card/buy`, 'GiftCardBuyPage'],
  [`${web}/gift-card/past-purchases`, 'GiftCardPastPurchasesPage'],
  [`${web}/gift-card/about`, 'GiftCardTnCPage'],
  [`${web}/gift-card/faqs`, 'GiftCardFaqsPage'],
  [`${web}/gift-card/redeem`, 'GiftCardRedeem'],
  [`${web}/gift-card`, 'GiftCardLandingPage'],
  [`${web}/quick`, 'QC_PLP'],
];

/**
 * Links handled by appLinks. An https address belongs here too if its host is not the web shop's.
 * In the `desk-to-dine` case, `a%253Db=c` is decoded to `a%3Db=c` with the whole link and to
 * `a=b=c` once the query is split, so the encoded `=` survives. The collection's own `occassion`
 * filter replaces the link's `Party`.
 */
const appWays: LinkCase[] = [
  ['quelto://app/products/linen-shirt', 'PDP', { productName: 'linen-shirt' }],
  ['https://www.quelto-it.example/products/linen-shirt', 'PDP', { productName: 'linen-shirt' }],
  ['quelto%3A%2F%2Fapp%2Fcart', 'CartScreen', { fromDeepLinking: true }],
  [
    'quelto://app/collections/desk-to-dine?occassion=Party&color=a%253Db=c',
    'PLP',
    { value: 'Shirts,Trousers', filters: { occassion: 'Formal wear,Formal Wear', color: 'a=b=c' } },
  ],
  ['quelto://any/collections/new-drops', 'WTW', { isWTW: false }],
  ['quelto://app/collections/linen', 'PLP', { key: 'name', value: 'linen', filters: {} }],
  ['quelto://app/launching_soon', 'WTW', { isWTW: true }],
  ['quelto://app/quelto-it', 'discover'],
  ['quelto://app/quelto-it/9011', 'discover', { isFromDeepLinking: true, collectionId: '9011' }],
  ['quelto://app/wishlist', 'WishListScreen'],
  ['quelto://app/update-profile', 'UpdateProfile'],
  ['quelto://app/order-list', 'Orders'],
  ['quelto.example://app/x-transactions', 'XCoins'],
  ['quelto-it.example://app/x-coins-on-the-way', 'XCoins', { isOnTheWay: true }],
  ['quelto://app/pages/store-locator-1', 'StoreLocator'],
];

/** Opens each link from the home page and returns the resulting routes. */
async function followAll(links: string[]) {
  const ends: [string, string?, object?][] = [];
  // One at a time, because all links share a single navigation state.
  for (const link of links) {
    await goHome();
    ends.push([link, ...(await follow(link))]);
  }
  return ends;
}

const linkOf = ([link]: LinkCase) => link;
/**
 * The matcher ignores additional top-level params but compares each listed one fully, so `filters:
 * {}` demands empty filters.
 */
const endOf = ([link, route, params]: LinkCase) => [link, route, params && expect.objectContaining(params)];

test('each URL opens its page', async () => {
  const ways = [...webWays, ...appWays];
  expect(await followAll(ways.map(linkOf))).toEqual(ways.map(endOf));
});

test('a listing that is found late opens where its link was followed, and only the last one', async () => {
  const followLate = (...paths: string[]) => {
    // Holds back the slug replies until the returned function is called.
    const release = backend.fail('/admin/v1/slugs', { held: true });
    // The promises are not awaited, since they cannot settle while the reply is held.
    for (const path of paths) navigateHandler(`${web}/${path}`, store.dispatch);
    return release;
  };
  const release = followLate('men-jeans');
  // The shopper moves on before the listing is found, so the late reply must leave this page in
  // place.
  act(() => navigate('StoreLocator'));
  expect(await after(release)).toEqual(['StoreLocator', undefined]);

  act(goBack);
  await after(followLate('men-jeans', 'men-shirts'));
  // `after` waits for the release but not for the links' own promises, so the listing may open a
  // little later.
  await until(() => getRouteName() === 'PLP');
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ title: 'Shirts' });
});

const brokenLinks = [
  '',
  'quelto',
  'quelto://',
  'quelto://app',
  'quelto://app/%E0%A4%A?secret=1',
  'quelto://app/constructor',
  'quelto://app/products',
  'quelto://app/pages/about',
  web,
  `${web}/products/linen-shirt`,
  `${web}/checkout/payment`,
  `${web}/men-no-such-thing`,
  `${web}/mens`,
];

test('a broken link does nothing', async () => {
  const ends = brokenLinks.map((link) => [link, 'home', undefined]);
  expect(await followAll(brokenLinks)).toEqual(ends);
});

/**
 * Params shared by the PostOrderWebView cases. They are compared exactly, so they also show that
 * `fromLogin` is absent when the page opens without a sign-in.
 */
const account = {
  fromProfile: true,
  useOverlay: false,
  showHeader: false,
  injectJavaScript: true,
};
/** `prompt` is the expected destination after sign-in. */
const ownPages: [link: string, route: string, params: object | undefined, prompt: object][] = [
  [
    `${web}/account/orders`,
    'PostOrderWebView',
    { item: 'orders', ...account },
    { actionBeforeLogin: 'PROFILE' },
  ],
  [
    `${web}/account/refunds`,
    'PostOrderWebView',
    { item: 'refunds', ...account },
    { actionBeforeLogin: 'PROFILE' },
  ],
  [
    `${web}/invoice`,
    'PostOrderWebView',
    { item: 'store-orders', ...account },
    { actionBeforeLogin: 'PROFILE' },
  ],
  [
    `${web}/contact-us`,
    'PostOrderWebView',
    { item: 'chatbot', ...account },
    { actionBeforeLogin: 'PROFILE' },
  ],
  [
    `${web}/account/rate-and-review`,
    'UGC',
    undefined,
    { actionBeforeLogin: 'UGC', navigationAfterLogin: null },
  ],
  [`${web}/account`, 'profile', undefined, { actionBeforeLogin: 'PROFILE', navigationAfterLogin: null }],
  [
    `${web}/rate-your-experience/delivery/1001?source=sms`,
    'Nps',
    { form_type: 'delivery', order_number: '1001', source: 'sms' },
    { navigationAfterLogin: { name: 'Nps' } },
  ],
  [
    'quelto://app/rate-your-experience/delivery/1001?source=sms',
    'Nps',
    { form_type: 'delivery', order_number: '1001', source: 'sms' },
    { navigationAfterLogin: { name: 'Nps' } },
  ],
  [
    `${web}/rate-your-experience/support-feedback?source=sms`,
    'WebViewScreenChatBot',
    {
      url: expect.stringMatching(/\/rate-your-experience\/support-feedback\?source=sms&isMobile=true$/),
      fromSupport: true,
      supportContext: 'FEEDBACK',
    },
    { navigationAfterLogin: { name: 'WebViewScreenChatBot' } },
  ],
  ...[`${web}/rate-your-experience`, 'quelto://app/rate-your-experience/delivery/'].map(
    (link): (typeof ownPages)[number] => [
      link,
      'WebViewScreenChatBot',
      expect.objectContaining({ url: expect.stringMatching(/\/support-feedback\?isMobile=true$/) }),
      { navigationAfterLogin: { name: 'WebViewScreenChatBot' } },
    ],
  ),
  [
    `${web}/help-center`,
    'WebViewScreenChatBot',
    { url: expect.stringMatching(/\/help-center\?isMobile=true$/) },
    { navigationAfterLogin: { name: 'WebViewScreenChatBot' } },
  ],
];

test('account pages open for a signed-in shopper', async () => {
  signIn();
  // Drops the prompt, which matters only to guests. Unlike in endOf, the params are not wrapped in
  // a matcher, so an unexpected extra one fails the test.
  const ends = ownPages.map(([link, route, params]) => [link, route, params]);
  expect(await followAll(ends.map(([link]) => link as string))).toEqual(ends);
  expect(store.getState().global.showLoginModal).toBe(false);
});

test('account pages ask a guest to sign in first', async () => {
  for (const [link, , , prompt] of ownPages) {
    // Closes the sheet left open by the previous link; otherwise the wait below would succeed at
    // once without this link having opened anything.
    act(() => void store.dispatch(setShowLoginModal({ open: false, type: '' })));
    expect(await follow(link)).toEqual(['home', undefined]);
    // openSignedIn shows the sheet from a timer, so it is not yet open when the link has been
    // handled.
    await until(() => store.getState().global.showLoginModal);
    expect(store.getState().global).toMatchObject(prompt as object);
  }
});

// Both links are followed as a guest: openSignedIn dispatches `remember` before it looks for a
// token, so the target is stored even though no page opens.
test('the page asked for is remembered over the sign-in', async () => {
  await follow(`${web}/open-issue/late?source=sms`);
  await follow(`${web}/rate-your-experience/delivery/1001`);
  expect(store.getState().webView.webViewParams).toEqual({ path: 'open-issue', name: 'late' });
  // The second link has no query, so its `source` is undefined, which toEqual treats like a
  // missing field.
  expect(store.getState().Nps.npsParams).toEqual({ form_type: 'delivery', order_number: '1001' });
});

// The first token has a readable middle part whose `exp` is 1, one second after the start of 1970.
// The second does not have the three dot-separated parts of a JWT.
test.each([
  ['has run out', () => `x.${btoa('{"exp":1}')}.x`],
  ['cannot be read', () => 'no token'],
])('a login that %s is forgotten, so that the sign-in sheet can show', async (_, token) => {
  // The login is put into secure storage as well as into the store, because ending the session has
  // to clear both.
  await writeCredentials('c1', token());
  act(() => {
    store.dispatch(setUserId('c1'));
    store.dispatch(setLoginAccessToken(token()));
  });
  // openSignedIn ends the expired session first and then asks for the token again. Without that
  // reset it would still find one and open the page instead of the sheet.
  await follow(`${web}/account/orders`);
  await until(() => store.getState().global.showLoginModal);
  const { global, login } = store.getState();
  expect([global.userId, login.loginAccessToken]).toEqual(['', '']);
  expect(await readCredentials()).toBeNull();
});

test('a link into the plus store shows the loader of the home screen until that store is there', async () => {
  const { getState } = store;
  // The placeholder satisfies the compiler; the Promise constructor runs its callback immediately,
  // so `start` is the real resolver from then on.
  let start = () => {};
  const started = new Promise<void>((resolve) => {
    start = resolve;
  });
  // `void` keeps the promise from `after`, which would otherwise wait forever for `started`.
  const open = () => void navigateHandler(`${web}/plus-size/shop`, store.dispatch, started);
  expect(await after(open)).toEqual(['home', undefined]);
  expect([getState().home.isHomeLoading, getState().global.isPlusStore]).toEqual([true, false]);

  // Empties the carousel, so that tiles found at the end must have come with the plus store.
  store.dispatch(setHeroCarouselData([]));
  act(start);
  await until(() => getRouteName() === 'shop');
  expect([getState().home.isHomeLoading, getState().global.isPlusStore]).toEqual([false, true]);
  expect(getState().home.heroCarouselData.length).toBeGreaterThan(0);
});

test('a shopper who leaves the home screen is not taken to the plus store’s page', async () => {
  const [route] = await after(() => {
    // The shopper leaves while the switch is still under way. Returning the promise makes `after`
    // read the route only when the link is finished: the store has changed by then, but the page
    // has not.
    const opened = navigateHandler(`${web}/plus-search`, store.dispatch);
    navigate('StoreLocator');
    return opened;
  });
  expect([route, store.getState().global.isPlusStore]).toEqual(['StoreLocator', true]);
});

test('without the plus store’s data the shopper stays on the home screen', async () => {
  const path = '/admin/v1/home/plus-store/carousel/';
  // One failed reply, here the carousel's, is enough to keep the regular store and its home
  // screen.
  const stop = backend.fail(path, 500);
  backend.asked.length = 0;
  await follow(`${web}/plus-search`);
  expect([getRouteName(), store.getState().global.isPlusStore]).toEqual(['home', false]);
  stop();
});

test('the address under which a product is shared leads back to it', async () => {
  const path = generateProductSlug('Joggers & Trackpants', 'soft-jogger', 77);
  // The category is lower-cased, loses its `&` and gains the `men-` prefix.
  expect(path).toBe('/men-joggers-trackpants/soft-jogger/77');
  // The id went in as the number 77 and comes back as a string, because it is read from the path.
  expect(await follow(`${web}${path}/buy`)).toEqual(['PDP', { productId: '77' }]);
});

test('quick actions open their pages, and each is counted', async () => {
  // Clears earlier events, so that each count below starts at zero.
  forgetEvents();
  const ends = [];
  // `dont_uninstall` is counted although it opens no page; the unknown type is neither counted nor
  // opened.
  for (const type of ['talk_to_us', 'store_locator', 'item_search', 'dont_uninstall', 'anything else']) {
    await goHome();
    const [name, params] = await after(() => handleQuickAction(type));
    ends.push([name, params, recordedEvents(`quick_action_${type}`).length]);
  }
  expect(ends).toEqual([
    ['ContactUs', undefined, 1],
    ['StoreLocator', undefined, 1],
    ['SearchEntryPage', { fromQuickAction: true }, 1],
    ['home', undefined, 1],
    ['home', undefined, 0],
  ]);
});

test('a slug response with fields of the wrong kind still opens its listing', async () => {
  // The numeric id becomes a string, the object given as title becomes an empty title, and the
  // text given as filters becomes an empty object.
  const body = { type: 'collection', target_id: 314582009001, title: { en: 'Sale' }, filters: 'none' };
  const stop = backend.fail('/admin/v1/slugs', { body });
  const [route, params] = await follow(`${web}/men-anything`);
  stop();
  expect([route, params]).toEqual([
    'PLP',
    expect.objectContaining({ value: '314582009001', title: '', filters: {} }),
  ]);
});
