/*
 * Palette-based styles of the review photos page; the small photo margins form the gaps between
 * the pictures.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const reviewImagesPageStyles = paletteStyles((palette) => ({
  page: { flex: 1, backgroundColor: palette.primaryBackground },
  row: { flexDirection: 'row' },
  photo: { marginHorizontal: s(1), marginVertical: vs(1) },
  loader: { marginVertical: vs(16) },
}));
