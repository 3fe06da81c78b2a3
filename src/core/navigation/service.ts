// biome-ignore-all lint/correctness/useHookAtTopLevel: three hooks here keep the names that every screen knows them by

import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationState,
  StackActions,
  useFocusEffect,
  useIsFocused,
  useRoute,
} from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { leaveApp } from '#/platform/exitApp';

export type RouteParams = Record<string, unknown>;

/** The navigation container; empty until it has mounted. */
export const navigationRef = createNavigationContainerRef<Record<string, RouteParams | undefined>>();

// The app has its own rules for which navigator takes a request; the library only carries the action out there.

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

/** Naming the navigator also brings it into view: what covers it closes, its tab is selected. */
const dispatchIn = (navigator: NavigationState, action: NavigationAction) =>
  navigationRef.dispatch({ ...action, target: navigator.key });

function open(navigator: NavigationState, name: string, params?: RouteParams): void {
  let given = params;
  if (typeof params?.screen === 'string') {
    const stack = inside(navigator.routes.findLast((route) => route.name === name));
    if (stack && holds(params.screen)(stack)) {
      open(stack, params.screen, params.params as RouteParams | undefined);
      return;
    }
    // A tab that was never shown has no stack yet; its first screen still belongs below the one asked for.
    if (navigator.type === 'tab') given = { ...params, initial: false };
  }
  dispatchIn(navigator, CommonActions.navigate(name, given && { ...given }, { pop: true }));
}

/** Opens a route, or returns to it where its stack holds it already. A name that nobody holds does nothing. */
export function navigate(name: string, params?: RouteParams) {
  const root = rootState();
  const navigator = [...focusedPath(root), ...mounted(root)].find(holds(name));
  if (navigator) open(navigator, name, params);
}

/** Opens a new copy of a route, above one that may be open already. */
export function push(name: string, params?: RouteParams) {
  const stack = focusedPath(rootState()).find((state) => state.type === 'stack' && holds(name)(state));
  if (stack) dispatchIn(stack, StackActions.push(name, params));
}

/** Closes `count` screens; where the root stack holds no more than that, the home screen opens instead. */
export function pop(count: number) {
  const root = rootState();
  if (!root || root.routes.length <= count) return navigate('home');
  navigationRef.dispatch(StackActions.pop(count));
}

/** One step back; with nothing left to go back to, out of the app. */
export function goBack() {
  if (navigationRef.canGoBack()) navigationRef.goBack();
  else leaveApp();
}

/** Replaces everything that is open by one route of the root stack. */
export const reset = (name: string, params: RouteParams = {}) =>
  navigationRef.resetRoot({ index: 0, routes: [{ name, params }] });

/** The screen in front, or "" before there is one. No subscription: read it when it is needed. */
export const getRouteName = (): string =>
  navigationRef.isReady() ? (navigationRef.getCurrentRoute()?.name ?? '') : '';

/** Whether the screen in front is this route with these parameters. */
export function isInFront(name: string, params: RouteParams): boolean {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  const own: RouteParams = route?.params ?? {};
  return route?.name === name && Object.entries(params).every(([key, value]) => own[key] === value);
}

/** Hook: the calling screen's own route. */
export function getRouteParams<Params = RouteParams>() {
  const { name, params } = useRoute();
  return { name, params: params as Params | undefined };
}

/** Hook: whether the calling screen is in front. */
export const isScreenFocused = () => useIsFocused();

/** Hook: runs `effect` each time the calling screen comes to the front, and its clean-up when it leaves. */
export function onScreenFocus(effect: () => undefined | (() => void)) {
  const latest = useRef(effect);
  useEffect(() => {
    latest.current = effect;
  });
  useFocusEffect(useCallback(() => latest.current(), []));
}
