// biome-ignore-all lint/correctness/useHookAtTopLevel: three hooks here keep the names that every screen knows them by

import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationState,
  StackActions,
  TabActions,
  useFocusEffect,
  useIsFocused,
  useRoute,
} from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { leaveApp } from '#/platform/exitApp';
import type { Destination, ParamsArgument, RouteName, RouteParams, TabName } from './routeParams';

type AnyParams = Record<string, unknown>;

/** The navigation container; empty until it has mounted. */
export const navigationRef = createNavigationContainerRef<Record<string, AnyParams | undefined>>();

// The app decides which navigator handles an action; the library only dispatches it there.

type Navigator = NavigationState | undefined;
const inside = (route?: NavigationState['routes'][number]) => route?.state as Navigator;

/** The navigators on the focused path, innermost first. */
const focusedPath = (state: Navigator): NavigationState[] =>
  state ? [...focusedPath(inside(state.routes[state.index])), state] : [];

/** Every mounted navigator, outermost first, the visible branch before the others. */
const mounted = (state: Navigator): NavigationState[] =>
  state
    ? [state, ...[state.routes[state.index], ...state.routes].flatMap((route) => mounted(inside(route)))]
    : [];

const rootState = () => (navigationRef.isReady() ? (navigationRef.getRootState() as Navigator) : undefined);
const holds = (name: string) => (navigator: NavigationState) => navigator.routeNames.includes(name);

/** Navigating in a targeted navigator also focuses it: screens above it close and its tab is selected. */
const dispatchIn = (navigator: NavigationState, action: NavigationAction) =>
  navigationRef.dispatch({ ...action, target: navigator.key });

function open(navigator: NavigationState, name: string, params?: AnyParams): void {
  let given = params;
  if (typeof params?.screen === 'string') {
    const stack = inside(navigator.routes.findLast((route) => route.name === name));
    if (stack && holds(params.screen)(stack)) {
      open(stack, params.screen, params.params as AnyParams | undefined);
      return;
    }
    // An unvisited tab has no stack yet; `initial: false` puts its first screen below the requested one.
    if (navigator.type === 'tab') given = { ...params, initial: false };
  }
  dispatchIn(navigator, CommonActions.navigate(name, given && { ...given }, { pop: true }));
}

function openRoute(name: RouteName, params?: AnyParams) {
  const root = rootState();
  const navigator = [...focusedPath(root), ...mounted(root)].find(holds(name));
  if (navigator) open(navigator, name, params);
}

/** Opens a route, or returns to it if its stack has it already. Does nothing if no mounted navigator has the route. */
export const navigate = <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
  openRoute(name, params as AnyParams | undefined);

/** `navigate` for a route that was stored with its parameters. */
export const navigateToDestination = ({ name, params }: Destination) => openRoute(name, params);

/** Shows a tab as it was left. For the browser's history this is a step back, while `navigate` is one forward. */
export function returnToTab(name: TabName) {
  const tabs = mounted(rootState()).find((navigator) => navigator.type === 'tab' && holds(name)(navigator));
  if (tabs) dispatchIn(tabs, TabActions.jumpTo(name));
}

/** Pushes a new instance of a route, even if one is already open. */
export function push<Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) {
  const stack = focusedPath(rootState()).find((state) => state.type === 'stack' && holds(name)(state));
  if (stack) dispatchIn(stack, StackActions.push(name, params as AnyParams | undefined));
}

/** Pops `count` screens; opens the home screen if the root stack has no more than that. */
export function pop(count: number) {
  const root = rootState();
  if (!root || root.routes.length <= count) return navigate('home');
  navigationRef.dispatch(StackActions.pop(count));
}

/** Gives the root stack the routes that `keep` returns, and opens `then` on top in the same step. */
export function rebuildRoot(keep: (root: NavigationState) => NavigationState['routes'], then?: Destination) {
  const root = rootState();
  if (!root) return;
  const routes = [...keep(root)];
  if (then) routes.push({ ...then, key: `${then.name}-${Date.now()}` });
  // A reset that changes nothing would still remove pages from the browser's history.
  else if (root.routes.every((route) => routes.includes(route))) return;
  navigationRef.resetRoot({ ...root, routes, index: routes.length - 1 });
}

/** Closes these screens of the root stack, in front or covered, and no others; opens `then` on top. */
export const closeScreens = (names: RouteName[], then?: Destination) =>
  rebuildRoot(({ routes }) => routes.filter(({ name }) => !names.includes(name as RouteName)), then);

/** Closes this screen wherever it is on top of a stack, without selecting that tab. A stack keeps its first screen. */
export function closeOnTop(name: RouteName) {
  for (const stack of new Set(mounted(rootState()))) {
    const { type, index, routes } = stack;
    if (type === 'stack' && index > 0 && routes[index].name === name) dispatchIn(stack, StackActions.pop());
  }
}

/** Goes back, or exits the app when there is no history. */
export function goBack() {
  if (navigationRef.canGoBack()) navigationRef.goBack();
  else leaveApp();
}

/** Resets the root stack to a single route. */
export const reset = <Name extends RouteName>(name: Name, ...[params]: ParamsArgument<Name>) =>
  navigationRef.resetRoot({ index: 0, routes: [{ name, params: params ?? {} }] });

/** The focused route's name, or "" before the container is ready. Not reactive: call it when needed. */
export const getRouteName = (): string =>
  navigationRef.isReady() ? (navigationRef.getCurrentRoute()?.name ?? '') : '';

/**
 * For an answer that can come late: remembers the screen in front. The returned function tells whether it is there, still
 * or again.
 */
export function watchScreen() {
  const key = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);
  const own = key();
  return () => key() === own;
}

/** The selected tab; undefined while a screen covers the tabs. */
export function getTabName() {
  const tabs = focusedPath(rootState()).find(({ type }) => type === 'tab');
  return tabs?.routes[tabs.index].name as TabName | undefined;
}

/** Whether the focused screen is this route with these parameters. */
export function isInFront<Name extends RouteName>(
  name: Name,
  params: Partial<NonNullable<RouteParams[Name]>>,
): boolean {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  const own: AnyParams = route?.params ?? {};
  return route?.name === name && Object.entries(params).every(([key, value]) => own[key] === value);
}

/**
 * Hook: the calling screen's own route, as in `getRouteParams<'PDP'>()`. Even required parameters can be missing,
 * because a link in a server's text may open any route by its name alone.
 */
export function getRouteParams<Name extends RouteName>() {
  const { name, params } = useRoute();
  return { name: name as Name, params: params as RouteParams[Name] | undefined };
}

/** Hook: whether the calling screen is focused. */
export const isScreenFocused = () => useIsFocused();

/** Hook: runs `effect` on focus and its cleanup on blur. */
export function onScreenFocus(effect: () => undefined | (() => void)) {
  const latest = useRef(effect);
  useEffect(() => {
    latest.current = effect;
  });
  useFocusEffect(useCallback(() => latest.current(), []));
}
