import type { NavigationState } from '@react-navigation/native';
import { getRouteName, navigate, rebuildRoot } from '#/core/navigation';
import { navigationRoutes as routes } from '#/core/vocabulary';

/** Screens that may stay open when a session ends. A screen that is not listed closes. */
const publicScreens = new Set<string>([
  routes.Discover,
  routes.GridDiscover,
  routes.SaleHome,
  routes.WTW,
  routes.SearchEntryPage,
  routes.PLP,
  routes.PLPSearch,
  routes.QC_PLP,
  routes.PDP,
  routes.reviews,
  routes.reviewImages,
  routes.CartScreen,
  routes.storeLocator,
]);

/** Cuts every stack below its first private screen. Routes keep their keys, so what stays is not remounted. */
function withoutPrivateScreens(state: NavigationState): NavigationState {
  const isStack = state.type === 'stack';
  const cut = state.routes.findIndex(({ name }, index) => isStack && index > 0 && !publicScreens.has(name));
  const kept = (cut < 0 ? state.routes : state.routes.slice(0, cut)).map((route) =>
    route.state ? { ...route, state: withoutPrivateScreens(route.state as NavigationState) } : route,
  );
  return { ...state, routes: kept, index: Math.min(state.index, kept.length - 1) };
}

export function closePrivateScreens() {
  rebuildRoot((root) => withoutPrivateScreens(root).routes);
  // The profile is the first screen of its tab, so it is left rather than closed.
  if (getRouteName() === routes.Profile) navigate(routes.Home);
}
