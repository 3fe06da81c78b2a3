/*
 * Styles the panel over a photo, with text that stays white in front of a dark gradient.
 */
import { paletteStyles, s, vs } from '#/core/theme';

/**
 * Starts transparent so the photo fades into the panel; the large top padding leaves room for that
 * fade above the text.
 */
export const shade = ['transparent', 'rgba(0, 0, 0, 0.8)', 'rgba(0, 0, 0, 1)'] as const;

export const ReviewOverlayStyles = paletteStyles((palette) => ({
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    gap: vs(8),
    paddingTop: vs(90),
    paddingHorizontal: s(16),
    paddingBottom: vs(40),
  },
  text: { color: palette.white },
  product: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(10),
    borderWidth: 0.5,
    borderColor: 'rgba(255, 255, 255, 0.20)',
    backgroundColor: 'rgba(255, 255, 255, 0.10)',
  },
  productText: { flex: 1, paddingRight: s(10) },
}));
