import { paletteStyles, s, vs } from '#/core/theme';

export const ProductColorVariantsStyles = paletteStyles((palette) => ({
  section: { paddingTop: vs(12), paddingBottom: vs(12) },
  title: { textAlign: 'center', marginBottom: vs(8) },
  row: { paddingHorizontal: s(16), gap: s(8) },
  /** The line lies around the picture, also where it does not show: nothing moves when another colour is shown. */
  colour: { borderWidth: 1, borderColor: palette.transparent, padding: 1 },
  shown: { borderColor: palette.primaryText },
}));
