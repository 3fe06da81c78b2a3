import type { ViewStyle } from 'react-native';

type Offsets = Pick<ViewStyle, 'top' | 'bottom' | 'left' | 'right' | 'alignItems'>;

const centred = { left: 0, right: 0, alignItems: 'center' } as const;

const big: Record<string, Offsets | undefined> = {
  topLeft: { top: 10, left: 10 },
  topRight: { top: 10, right: 10 },
  bottomLeft: { bottom: 60, left: 10 },
  bottomRight: { bottom: 60, right: 10 },
  centre: { bottom: 75, ...centred },
  centreCategories: { bottom: 25, ...centred },
};

const small: typeof big = {
  topLeft: { top: 5, left: 0 },
  topRight: { top: 5, right: 0 },
  bottomLeft: { bottom: 35, left: 10 },
  bottomRight: { bottom: 35, right: 10 },
  centre: { bottom: 30, ...centred },
  'center-right': { bottom: 50, right: 0, alignItems: 'flex-end' },
  centreCategories: { bottom: 25, ...centred },
};

/** Offsets of the countdown or tag pill on a tile. Unknown positions fall back to bottom right. */
export const getPositionStyle = (position = '', isBig = false): Offsets =>
  isBig ? (big[position] ?? { bottom: 25, right: 10 }) : (small[position] ?? { bottom: 16, right: 0 });
