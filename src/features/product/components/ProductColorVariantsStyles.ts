import { paletteStyles, s, vs } from '#/core/theme';

export const ProductColorVariantsStyles = paletteStyles((palette) => ({
  section: { paddingTop: vs(12), paddingBottom: vs(12) },
  title: { textAlign: 'center', marginBottom: vs(8) },
  row: { paddingHorizontal: s(16), gap: s(8) },
  /** Unselected colours have a transparent border, so that selecting one does not shift the layout. */
  colour: { borderWidth: 1, borderColor: palette.transparent, padding: 1 },
  shown: { borderColor: palette.primaryText },
}));
