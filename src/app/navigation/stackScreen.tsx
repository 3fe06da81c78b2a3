/*
 * Maps a route table entry to stack screen props; the header stays hidden unless the entry sets
 * `headerVisible`.
 */
import { NavHeader } from '#/ui/molecules/NavHeader/NavHeader';
import type { RouteEntry } from './routeTable';

type HeaderProps = { options: { title?: string } };

/** Screen props shared by the native and web stacks. */
export const stackScreen = ({
  name,
  screen,
  title,
  headerVisible = false,
  headerRight = true,
  gestureEnabled,
}: RouteEntry) => ({
  name,
  getComponent: screen,
  options: {
    title,
    headerShown: headerVisible,
    // Reads the title from the options at render, so a later `setOptions` shows.
    header: ({ options }: HeaderProps) => <NavHeader headerTitle={options.title} headerRight={headerRight} />,
    gestureEnabled,
  },
});
