import type { ViewStyle } from 'react-native';

type Navigation = { getState(): { index: number; routes: { key: string }[] } };

const top = { flex: 1 };

// Not `display: none`: lists would get zero height, render every row and lose their scroll position.
const covered = {
  flex: 1,
  contentVisibility: 'hidden',
  transitionProperty: 'content-visibility',
  transitionDuration: '500ms',
  transitionBehavior: 'allow-discrete',
} as ViewStyle;

/** The browser skips a covered screen once the one above has slid in, and keeps its layout and scroll position. */
export function coveredStyle(navigation: Navigation, route: { key: string }): ViewStyle | undefined {
  const { routes, index } = navigation.getState();
  return routes[index].key === route.key ? top : covered;
}
