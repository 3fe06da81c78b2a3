/*
 * Routes links by their first path segment: navigateTo looks up a handler in a Map and passes it
 * the whole link and dispatch. Handlers that need a name or an id read the later segments
 * themselves. The link's host plays no part in the choice.
 */
import { recordLog } from '#/core/analytics';
import { navigate, push } from '#/core/navigation';
import type { AppDispatch } from '#/core/store';
import { navigationRoutes as routes } from '#/core/vocabulary';
import type { Link } from './link';
import { openFeedback } from './login';
import { openCapsule, openCollection, openLaunchingSoon, openNewPage, to } from './pages';

type Opens = (link: Link, dispatch: AppDispatch) => unknown;

/** Handlers by first path segment. */
const paths = new Map<string, Opens>([
  ['quelto-it', openCapsule],
  ['launching_soon', openLaunchingSoon],
  ['wtw', openLaunchingSoon],
  ['new-wtw', openNewPage],
  ['new-drops', openNewPage],
  ['products', ({ segments: [, productName] }) => productName && push(routes.PDP, { productName })],
  ['collections', ({ segments: [, name], query }, dispatch) => name && openCollection(name, dispatch, query)],
  ['cart', to(routes.CartScreen, { fromDeepLinking: true })],
  ['wishlist', to(routes.WishListScreen)],
  ['update-profile', to(routes.UpdateProfile)],
  ['festive-sale', to(routes.SaleHome)],
  ['sale', to(routes.SaleHome)],
  ['order-list', to(routes.Orders)],
  ['rate-your-experience', openFeedback],
  ['x-transactions', to(routes.XCoins)],
  ['x-coins-on-the-way', to(routes.XCoins, { isOnTheWay: true })],
  ['pages', ({ segments }) => segments[1] === 'store-locator-1' && navigate(routes.storeLocator)],
]);

/** Opens an app-scheme link; unknown paths are ignored. */
export function navigateTo(link: Link, dispatch: AppDispatch) {
  const [first = '', second = ''] = link.segments;
  recordLog('deep-link', `${first}-${second}`);
  // A Map finds only keys that were put into it, so a segment such as `constructor` cannot reach
  // an inherited object member.
  paths.get(first)?.(link, dispatch);
}
