/*
 * Styles the weather notice with the palette's text and background colours swapped, so the strip
 * contrasts with the screen around it.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const WeatherNoticeStripStyles = paletteStyles((palette) => ({
  strip: {
    minHeight: vs(26),
    justifyContent: 'center',
    paddingVertical: s(4),
    paddingHorizontal: s(16),
    backgroundColor: palette.primaryText,
  },
  sticky: { position: 'absolute', left: 0, right: 0, zIndex: 19 },
  message: { textAlign: 'center', color: palette.primaryBackground },
}));
