import { paletteStyles, s, vs } from '#/core/theme';

export const HomeHeroStyles = paletteStyles((palette) => ({
  /** The search and the promise stand in white, so the ground is dark in both modes. */
  missing: {
    height: vs(280),
    paddingTop: vs(140),
    justifyContent: 'center',
    backgroundColor: palette.black,
  },
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    minHeight: vs(160),
    paddingTop: vs(12),
    paddingHorizontal: s(16),
    gap: vs(10),
  },
}));
