/*
 * Gives the banner and the sticky head opaque backgrounds from the palette.
 */
import { paletteStyles } from '#/core/theme';

export const LaunchingSoonStyles = paletteStyles((palette) => ({
  banner: { backgroundColor: palette.primaryText },
  head: { backgroundColor: palette.primaryBackground },
}));
