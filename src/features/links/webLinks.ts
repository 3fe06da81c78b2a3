import { navigate, push, watchScreen } from '#/core/navigation';
import type { AppDispatch } from '#/core/store';
import { navigationRoutes as routes } from '#/core/vocabulary';
import { openStore } from '#/features/home/openStore';
import { navigateToPLP2 } from '#/features/listing/openListing';
import { adminApiBaseUrl, send } from '#/net';
import { logFailure } from '#/net/log';
import { orDefault, withDefaults } from '#/net/shape';
import type { Link } from './link';
import {
  navigateToPostOrderWebViewWithLogin,
  navigateToRouteAfterLogin,
  navigateToWebView,
  openFeedback,
} from './login';
import { navigateToGiftCard, openCapsule, openLaunchingSoon, openNewPage, to } from './pages';

/** The listing that a web shop slug resolves to. */
type Slug = { type: string; target_id: string; title: string; filters: Record<string, unknown> };

export async function fetchSlugsData(slug: string): Promise<Slug> {
  const url = `/v1/slugs?slug=${encodeURIComponent(slug)}`;
  const body = await send<Slug>({ method: 'GET', url, baseUrl: adminApiBaseUrl });
  const record = withDefaults(body, { type: '', title: '', filters: {} });
  // A collection's id may come as a number.
  const id = Number.isFinite(record.target_id) ? String(record.target_id) : record.target_id;
  return { ...record, target_id: orDefault(id, '') };
}

/** The link whose listing was asked for last. */
let latest: Link | undefined;

/** Opens the listing that the web shop has under the link's address, unless the shopper has gone on meanwhile. */
async function openSlug(link: Link, dispatch: AppDispatch) {
  const { segments, query } = link;
  latest = link;
  const isThere = watchScreen();
  const { type, target_id, title, filters: own } = await fetchSlugsData(segments.join('/'));
  if (latest !== link || !isThere()) return;
  if (!type) throw new Error('the address has no listing');
  // Query strings may encode a space as "+".
  const asked = Object.entries(query).map(([key, value]) => [key, value.replaceAll('+', ' ')]);
  const filters: Record<string, unknown> = { ...own, ...Object.fromEntries(asked) };
  if (Array.isArray(own.sort_by) && own.sort_by[0] === 'new') {
    filters.sort_by = ['published_at'];
    filters.sort_order = ['desc'];
  }
  navigateToPLP2({
    key: type,
    value: target_id,
    title,
    dispatch,
    ...(Object.keys(filters).length > 0 && { filters }),
  });
}

type Opens = (link: Link, dispatch: AppDispatch, started: Promise<unknown>) => unknown;

const toAccountPage =
  (item: string): Opens =>
  (_, dispatch) =>
    navigateToPostOrderWebViewWithLogin(dispatch, item);

const accountPages = new Map<string | undefined, Opens>([
  ['profile', to(routes.UpdateProfile)],
  ['orders', toAccountPage('orders')],
  ['refunds', toAccountPage('refunds')],
  ['store-orders', toAccountPage('store-orders')],
  ['wishlist', to(routes.WishListScreen)],
  ['rate-and-review', (_, dispatch) => navigateToRouteAfterLogin(dispatch, routes.UGC, 'UGC')],
]);

const openProfile: Opens = (_, dispatch) => navigateToRouteAfterLogin(dispatch, routes.Profile, 'PROFILE');

const navigateToAccountPages: Opens = (link, ...rest) =>
  (accountPages.get(link.segments[1]) ?? openProfile)(link, ...rest);

const plusPages = new Map<string | undefined, () => void>([
  ['shop', () => navigate('ShopStack', { screen: routes.Shop })],
  ['men-new-arrivals', openNewPage],
]);

/** Opens a page of the plus store once that store is there, unless the shopper has left the home screen meanwhile. */
async function openPlusStore(
  openPage: (() => void) | undefined,
  dispatch: AppDispatch,
  started: Promise<unknown>,
) {
  if (openPage) navigate(routes.Home);
  const isThere = watchScreen();
  const isOpen = await openStore(dispatch, true, started);
  if (isOpen && isThere()) openPage?.();
}

/** Handlers by first path segment. */
const paths = new Map<string, Opens>([
  [
    'men',
    (link, dispatch) =>
      // A product share URL ends in the product id and "buy".
      link.segments.length === 4
        ? push(routes.PDP, { productId: link.segments[2] })
        : openSlug(link, dispatch),
  ],
  ['men-new-arrivals', openNewPage],
  ['quelto-it', openCapsule],
  ['launching_soon', openLaunchingSoon],
  ['wtw', openLaunchingSoon],
  ['new-wtw', openNewPage],
  ['new-drops', openNewPage],
  ['account', navigateToAccountPages],
  [
    'checkout',
    ({ segments }) => segments[1] === 'cart' && navigate(routes.CartScreen, { fromDeepLinking: true }),
  ],
  ['festive-sale', to(routes.SaleHome)],
  ['sale', to(routes.SaleHome)],
  ['rate-your-experience', openFeedback],
  ['store-near-me', to(routes.storeLocator)],
  ['quelto-x-perks', to(routes.XPerks)],
  ['x-transactions', to(routes.XCoins)],
  ['x-coins-on-the-way', to(routes.XCoins, { isOnTheWay: true })],
  ['join-quelto-squad', ({ segments }) => navigate(routes.CreatorsLandingPage, { id: segments[1] })],
  ['gift-card', ({ segments }) => navigateToGiftCard(segments[1])],
  ['contact-us', toAccountPage('chatbot')],
  ['help-center', (_, dispatch) => navigateToWebView(dispatch, { path: 'help-center' })],
  [
    'open-issue',
    ({ segments }, dispatch) => navigateToWebView(dispatch, { path: 'open-issue', name: segments[1] }),
  ],
  ['chatbot', (_, dispatch) => navigateToWebView(dispatch, { path: 'chatbot' })],
  ['plus-size', ({ segments: [, page] }, ...rest) => openPlusStore(plusPages.get(page), ...rest)],
  ['plus-search', (_, ...rest) => openPlusStore(to(routes.SearchEntryPage), ...rest)],
  ['invoice', toAccountPage('store-orders')],
  ['quick', to(routes.QC_PLP)],
]);

/** Opens the screen for a web shop URL; URLs without one are ignored. */
export async function navigationFromCom(link: Link, dispatch: AppDispatch, started: Promise<unknown>) {
  const [first = ''] = link.segments;
  const open = paths.get(first) ?? paths.get(/^men-/.test(first) ? 'men' : '');
  try {
    await open?.(link, dispatch, started);
  } catch (error) {
    logFailure('Error in navigation:', error);
  }
}
