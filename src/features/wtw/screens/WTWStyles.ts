/*
 * Fills the screen with the palette's primary background colour.
 */
import { paletteStyles } from '#/core/theme';

export const WTWStyles = paletteStyles((palette) => ({
  container: { flex: 1, backgroundColor: palette.primaryBackground },
}));
