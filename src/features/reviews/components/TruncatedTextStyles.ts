/*
 * Places the toggle at the left edge, below the text.
 */
import { paletteStyles, vs } from '#/core/theme';

export const truncateTextPageStyles = paletteStyles((palette) => ({
  toggle: { alignSelf: 'flex-start', marginTop: vs(5) },
  toggleText: { color: palette.primaryTabIcon },
}));
