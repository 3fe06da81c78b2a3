import { NavHeader } from '#/ui/molecules/NavHeader/NavHeader';
import type { RouteEntry } from './routeTable';

/** Default headers for screens that set `headerVisible` and have no titled header. */
const headers = {
  withSearch: () => <NavHeader />,
  plain: () => <NavHeader headerRight={false} />,
};

/** Screen props shared by the native and web stacks. */
export const stackScreen = ({
  name,
  screen,
  headerVisible = false,
  headerRight = true,
  gestureEnabled,
}: RouteEntry) => ({
  name,
  getComponent: screen,
  options: {
    headerShown: headerVisible,
    header: headerRight ? headers.withSearch : headers.plain,
    gestureEnabled,
  },
});
