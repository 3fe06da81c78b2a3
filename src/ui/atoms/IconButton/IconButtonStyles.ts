import { fonts, ms, paletteStyles, vs } from '#/core/theme';

export const IconButtonStyles = paletteStyles((palette) => ({
  container: {},
  wishlistStats: {
    position: 'absolute',
    left: vs(30),
    top: vs(10),
    color: palette.black,
    fontSize: ms(8),
    fontFamily: fonts.bold,
  },
}));
