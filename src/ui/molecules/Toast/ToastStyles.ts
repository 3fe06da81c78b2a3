/*
 * Styles of the toast's placement, pill and text. `darkPill` takes the theme's main text colour as
 * its background, so in dark mode `Toast` pairs it with `textOnLight` instead of white.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const ToastStyles = paletteStyles((palette) => ({
  /** Full width to centre the pill; lets touches through. */
  place: {
    position: 'absolute',
    left: s(16),
    right: s(16),
    bottom: vs(10),
    alignItems: 'center',
    zIndex: 6,
    elevation: 6,
    pointerEvents: 'none',
  },
  pill: {
    backgroundColor: palette.tertiaryColor,
    borderRadius: s(8),
    paddingHorizontal: s(16),
    paddingVertical: s(10),
  },
  darkPill: { backgroundColor: palette.primaryText },
  text: { color: palette.white, textAlign: 'center' },
  textOnLight: { color: palette.black },
}));
