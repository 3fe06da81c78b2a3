import { paletteStyles, vs } from '#/core/theme';

export const NewAndPopularStyles = paletteStyles((palette) => ({
  chips: { backgroundColor: palette.primaryBackground },
  title: { textAlign: 'center', paddingTop: vs(12) },
  /** As high as the row of chips that they stand for. */
  shimmers: { height: vs(56), justifyContent: 'center' },
}));
