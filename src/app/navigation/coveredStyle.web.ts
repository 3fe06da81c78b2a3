import type { ViewStyle } from 'react-native';

type Navigation = { getState(): { index: number; routes: { key: string }[] } };

const top = { flex: 1 };

// Not `display: none`: lists would get zero height, render every row and lose their scroll position.
const covered = { flex: 1, contentVisibility: 'hidden' } as ViewStyle;

const slidOver = {
  ...covered,
  transitionProperty: 'content-visibility',
  transitionDuration: '500ms',
  transitionBehavior: 'allow-discrete',
} as ViewStyle;

/**
 * The browser skips a covered screen and keeps its layout and scroll position: another tab at once, a screen of a stack
 * when the one above has slid in.
 */
export function coveredStyle(
  navigation: Navigation,
  route: { key: string },
  cover: 'slides' | 'replaces' = 'slides',
): ViewStyle | undefined {
  const { routes, index } = navigation.getState();
  if (routes[index].key === route.key) return top;
  return cover === 'slides' ? slidOver : covered;
}
