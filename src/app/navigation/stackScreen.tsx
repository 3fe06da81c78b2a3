import { NavHeader } from '#/ui/molecules/NavHeader/NavHeader';
import type { RouteEntry } from './routeTable';

/** Drawn above a screen that asks for a header and has no titled one of its own. */
const headers = {
  withSearch: () => <NavHeader />,
  plain: () => <NavHeader headerRight={false} />,
};

/** What a stack is told of one of its screens, whichever stack it is. */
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
