import { paletteStyles, vs } from '#/core/theme';

export const TrendingStyles = paletteStyles((palette) => ({
  chips: { backgroundColor: palette.primaryBackground },
  title: { textAlign: 'center', paddingTop: vs(12) },
}));
