import type { InitialState } from '@react-navigation/native';
// Loaded now, so that its `popstate` listener is added before the router's and can hide events from it.
import '#/platform/backButton';

/** Number of back steps available from this state. */
const stepsBack = (state?: InitialState): number => {
  if (!state) return 0;
  const { type, routes, index = routes.length - 1 } = state;
  const behind =
    type === 'tab' ? routes.filter((_, i) => i === 0 || i === index) : routes.slice(0, index + 1);
  return behind.reduce((sum, route) => sum + 1 + stepsBack(route.state as InitialState), -1);
};

/** One entry of the browser's history for each step back, without route names in the address: "/", "/?1", "/?2". */
export const linking = {
  prefixes: [],
  getStateFromPath: () => undefined,
  getPathFromState: (state: InitialState) => {
    const steps = stepsBack(state);
    return steps ? `${location.pathname}?${steps}` : location.pathname;
  },
};
