import { paletteStyles, vs } from '#/core/theme';

export const NewAndPopularStyles = paletteStyles((palette) => ({
  chips: { backgroundColor: palette.primaryBackground },
  title: { textAlign: 'center', paddingTop: vs(12) },
  /** Same height as the chip row. */
  shimmers: { height: vs(56), justifyContent: 'center' },
}));
