import type { ViewStyle } from 'react-native';

type Navigation = { getState(): { index: number; routes: { key: string }[] } };

/** On the phone the system takes covered screens out of the drawing tree itself. */
export const coveredStyle = (_navigation: Navigation, _route: { key: string }): ViewStyle | undefined =>
  undefined;
