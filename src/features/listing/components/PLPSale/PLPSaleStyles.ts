import { fonts, ms, paletteStyles, vs } from '#/core/theme';

export const PLPSaleStyles = paletteStyles((palette) => ({
  strip: { backgroundColor: palette.primaryText },
  stripText: {
    color: palette.primaryBackground,
    fontSize: ms(12),
    fontFamily: fonts.light,
    textTransform: 'none',
    marginVertical: vs(4),
  },
}));
