import type { ViewStyle } from 'react-native';

type Navigation = { getState(): { index: number; routes: { key: string }[] } };

/** No style is needed: the native stack detaches covered screens itself. */
export const coveredStyle = (
  _navigation: Navigation,
  _route: { key: string },
  _cover?: 'slides' | 'replaces',
): ViewStyle | undefined => undefined;
