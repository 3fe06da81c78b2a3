import { paletteStyles, s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

const gap = s(8);
const side = s(16);

export const NotifyMeStyles = paletteStyles((palette) => ({
  sheet: {
    flex: 1,
    alignItems: 'center',
    gap: vs(12),
    paddingHorizontal: side,
    backgroundColor: palette.primaryBackground,
  },
  text: { textAlign: 'center' },
  sizes: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap },
  /** Five in a row. */
  size: {
    width: Math.floor((screenWidth - 2 * side - 4 * gap) / 5),
    minHeight: 44,
    paddingVertical: 0,
    paddingHorizontal: 0,
  },
  submit: { width: screenWidth / 1.1, height: vs(54), paddingVertical: 0, marginTop: 'auto' },
  /** Dimmed until a size is selected. */
  waiting: { opacity: 0.4 },
}));
