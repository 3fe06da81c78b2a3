import { paletteStyles, s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

const gap = s(4);

export const categoryCard = { width: (screenWidth - 2 * gap) / 3, height: vs(160) };
export const rowHeight = categoryCard.height + gap;

export const CategoryNavStyles = paletteStyles((palette) => ({
  title: { textAlign: 'center', marginVertical: vs(16) },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap, height: rowHeight },
  foot: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    paddingTop: vs(24),
    paddingBottom: vs(8),
    paddingHorizontal: s(4),
    pointerEvents: 'none',
  },
  /** The countdown is 25 points above the bottom edge. */
  footBelowTimer: { paddingBottom: 2 },
  name: { color: palette.white, textAlign: 'center' },
  /** Reserves the grid's height to avoid a layout shift. */
  loading: { height: 4 * rowHeight, justifyContent: 'flex-start', paddingTop: vs(20) },
}));
