/*
 * Styles the sale page: a palette background, and vertical spacing scaled with `vs`.
 */
import { paletteStyles, vs } from '#/core/theme';

export const SaleHomeStyles = paletteStyles((palette) => ({
  container: { flex: 1, backgroundColor: palette.primaryBackground },
  content: { paddingBottom: vs(50) },
  title: { textAlign: 'center', marginTop: vs(24) },
  loader: { marginVertical: vs(40) },
}));
