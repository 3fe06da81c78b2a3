import { paletteStyles, vs } from '#/core/theme';

export const HomeHeroStyles = paletteStyles((palette) => ({
  /** The search and the promise stand in white, so the ground is dark in both modes. */
  missing: {
    height: vs(280),
    paddingTop: vs(140),
    justifyContent: 'center',
    backgroundColor: palette.black,
  },
}));
