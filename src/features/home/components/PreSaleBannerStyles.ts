import { paletteStyles, s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

export const bannerHeight = vs(100);
const margin = vs(8);

/** The news of the sale comes after the rest of the page, which makes room without a jump. */
export const unfold = {
  animationName: { from: { height: 0, opacity: 0 }, to: { height: bannerHeight + 2 * margin, opacity: 1 } },
  animationDuration: 300,
} as const;

export const PreSaleBannerStyles = paletteStyles((palette) => ({
  container: { paddingVertical: margin, overflow: 'hidden' },
  /** In the right half of the picture, where it leaves room for it. */
  countdown: {
    position: 'absolute',
    left: screenWidth / 2 - s(120),
    right: 0,
    bottom: margin + vs(10),
    paddingRight: s(12),
    pointerEvents: 'none',
  },
  /** No larger than its text, so that it clears what lies above it in the picture. */
  pill: { alignSelf: 'flex-end', width: 'auto', height: 'auto', backgroundColor: palette.transparent },
}));
