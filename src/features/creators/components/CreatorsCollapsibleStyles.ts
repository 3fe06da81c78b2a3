import { ms, paletteStyles, vs } from '#/core/theme';

export const CreatorsCollapsibleStyles = paletteStyles((palette) => ({
  card: {
    marginTop: vs(8),
    borderRadius: ms(16),
    borderBottomWidth: 0,
    overflow: 'hidden',
    backgroundColor: palette.primaryBackground,
  },
}));
