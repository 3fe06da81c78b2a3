import { paletteStyles, s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

export const bannerHeight = vs(100);

export const PreSaleBannerStyles = paletteStyles((palette) => ({
  container: { marginVertical: vs(8) },
  /** In the right half of the picture, where it leaves room for it. */
  countdown: {
    position: 'absolute',
    left: screenWidth / 2 - s(120),
    right: 0,
    bottom: vs(10),
    paddingRight: s(12),
    pointerEvents: 'none',
  },
  /** No larger than its text, so that it clears what lies above it in the picture. */
  pill: { alignSelf: 'flex-end', width: 'auto', height: 'auto', backgroundColor: palette.transparent },
}));
