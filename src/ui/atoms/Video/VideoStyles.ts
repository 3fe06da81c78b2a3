/*
 * Stacks the thumbnail, gradients and sound button over the video.
 */
import { paletteStyles, s, vs } from '#/core/theme';

/**
 * The gradients cover the bottom 50% and the top 40%, leaving a 10% band undarkened.
 */
export const VideoStyles = paletteStyles((palette) => ({
  container: { backgroundColor: palette.loadingBackgroundColor, overflow: 'hidden' },
  thumbnail: { position: 'absolute', top: 0, left: 0 },
  gradient: { position: 'absolute', bottom: 0, left: 0, right: 0, height: '50%' },
  topGradient: { position: 'absolute', top: 0, left: 0, right: 0, height: '40%' },
  sound: {
    position: 'absolute',
    right: 0,
    bottom: vs(24),
    paddingHorizontal: s(12),
    paddingVertical: vs(10),
  },
}));
