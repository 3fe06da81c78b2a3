import { paletteStyles, s, vs } from '#/core/theme';

export const HomeHeroStyles = paletteStyles((palette) => ({
  /** Dark in both themes, because the search bar and the delivery promise are white. */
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
