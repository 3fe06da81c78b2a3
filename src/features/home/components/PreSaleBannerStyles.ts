import { paletteStyles, s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

export const bannerHeight = vs(100);
const margin = vs(8);

/** Sale data arrives after the rest of the page, so the banner expands instead of shifting the layout at once. */
export const unfold = {
  animationName: { from: { height: 0, opacity: 0 }, to: { height: bannerHeight + 2 * margin, opacity: 1 } },
  animationDuration: 300,
} as const;

export const PreSaleBannerStyles = paletteStyles((palette) => ({
  container: { paddingVertical: margin, overflow: 'hidden' },
  /** The banner image leaves its right half free for the countdown. */
  countdown: {
    position: 'absolute',
    left: screenWidth / 2 - s(120),
    right: 0,
    bottom: margin + vs(10),
    paddingRight: s(12),
    pointerEvents: 'none',
  },
  /** Sized to its text, so that it does not cover the artwork above it. */
  pill: { alignSelf: 'flex-end', width: 'auto', height: 'auto', backgroundColor: palette.transparent },
}));
