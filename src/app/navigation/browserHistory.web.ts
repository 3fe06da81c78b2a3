import type { NavigationState } from '@react-navigation/native';
import { navigationRef } from '#/core/navigation';
import { goToEntry, onBrowserMove } from '#/platform/backButton.web';
import { mainStack } from './routeTable';

type Route = NavigationState['routes'][number];
type Page = {
  /** The focused screen's route. */
  route: Route;
  /** The navigation state when the page was last in front. */
  state: NavigationState;
};

/** One page for each entry of the browser's history, those that the forward button leads to included. */
let pages: Page[] = [];
/** Index of the page in front. */
let front = 0;
/** Types of the navigation actions since the last change of state. */
let actions: string[] = [];

const closingActions = /^(GO_BACK|POP.*|REPLACE|RESET|JUMP_TO)$/;
/** A payment or a registration that was closed must not come back. */
const oneWayRoutes: string[] = mainStack
  .filter(({ gestureEnabled }) => gestureEnabled === false)
  .map(({ name }) => name);

const inside = (route: Route) => route.state as NavigationState | undefined;

/** The focused route of every navigator, outermost first. */
const focusedRoutes = (state?: NavigationState): Route[] =>
  state ? [state.routes[state.index], ...focusedRoutes(inside(state.routes[state.index]))] : [];

const holds = (state: NavigationState | undefined, key: string): boolean =>
  !!state?.routes.some((route) => route.key === key || holds(inside(route), key));

/** The screens that closing the one in front would show, one after the other. */
const screensBelow = (state?: NavigationState): (Route | undefined)[] =>
  state
    ? [
        ...(state.type === 'stack' ? state.routes.slice(0, state.index) : []).map(
          (route) => focusedRoutes(inside(route)).at(-1) ?? route,
        ),
        ...screensBelow(inside(state.routes[state.index])),
      ]
    : [];

/** Brings a mounted route to the front: closes the screens above it and selects its tab. */
function focus(state: NavigationState, key: string): NavigationState {
  const index = state.routes.findIndex((route) => route.key === key || holds(inside(route), key));
  const routes = state.routes.map((route, at) => {
    const nested = inside(route);
    return at === index && nested && route.key !== key ? { ...route, state: focus(nested, key) } : route;
  });
  if (state.type === 'stack') return { ...state, index, routes: routes.slice(0, index + 1) };
  const history = [...new Set([0, index])].map((at) => ({ type: 'route', key: routes[at].key }));
  return { ...state, index, routes, history };
}

function followState() {
  const state = navigationRef.isReady() ? (navigationRef.getRootState() as NavigationState) : undefined;
  if (!state) return;
  const isClosing = actions.some((type) => closingActions.test(type));
  const isReset = actions.includes('RESET');
  actions = [];

  const last = pages.at(front);
  const focused = focusedRoutes(state);
  const page = { route: focused[focused.length - 1], state };

  // What a step forward has closed can be returned to; what the app has closed cannot.
  const stays = ({ route }: Page) =>
    holds(state, route.key) ||
    (!oneWayRoutes.includes(route.name) && !(isClosing && (isReset || holds(last?.state, route.key))));
  let behind = pages.slice(0, front + 1).filter(stays);

  if (last && focused.some(({ key }) => key === last.route.key)) {
    // Only its parameters have changed, or pages that it covers were closed.
    behind[behind.length - 1] = page;
    if (behind.length === front + 1) {
      pages[front] = page;
      return;
    }
  } else {
    const isSame = ({ key }: Route) => key === page.route.key;
    const index = behind.findLastIndex(({ route }) => isSame(route));
    const isReturn = isClosing || screensBelow(last?.state).some((route) => route && isSame(route));
    if (index >= 0 && isReturn) behind = behind.slice(0, index);
    behind.push(page);
  }
  pages = behind;
  front = pages.length - 1;
  goToEntry(front);
}

navigationRef.addListener('ready', () => {
  pages = [];
  front = 0;
  // Removes a launch link from the address, so that a reload does not open it again.
  history.replaceState(history.state, '', location.pathname);
});
navigationRef.addListener('__unsafe_action__', ({ data }) => {
  if (!data.noop) actions.push(data.action.type);
});
navigationRef.addListener('state', followState);

onBrowserMove((step) => {
  const page = pages[step];
  const state = navigationRef.getRootState() as NavigationState | undefined;
  if (!page || !state) return false;
  const { key, name } = page.route;
  const isOpen = holds(state, key);
  if (!isOpen && oneWayRoutes.includes(name)) return false;
  navigationRef.resetRoot(isOpen ? focus(state, key) : page.state);
  actions = [];
  // A screen can refuse to close.
  const isInFront = focusedRoutes(navigationRef.getRootState() as NavigationState).some(
    (route) => route.key === key,
  );
  if (isInFront) front = step;
  return isInFront;
});
