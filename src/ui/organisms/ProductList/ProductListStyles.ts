/*
 * Sizes and styles shared by the list's tiles and rows. Spacing and heights go through `s` and
 * `vs`, while tile widths derive from the screen width.
 */
import { paletteStyles, s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

/**
 * Two of these leave twice `s(3)` of the screen width free, which makes room for the `s(5)` gap
 * between them.
 */
export const halfTile = { height: vs(282), width: screenWidth / 2 - s(3) };
/** Size of a full-width mosaic tile. */
export const fullTile = { height: vs(580), width: screenWidth };

export const ProductListStyles = paletteStyles((palette) => ({
  container: { backgroundColor: palette.primaryBackground },
  row: { flexDirection: 'row', paddingBottom: vs(4) },
  gap: { marginRight: s(5) },
  withDetails: { marginBottom: vs(14) },
  details: { paddingHorizontal: s(10) },
  header: { textAlign: 'center', marginVertical: vs(14) },
  loader: { height: vs(100) },
  count: { textAlign: 'center', marginVertical: vs(12) },
  countNumber: { color: palette.tertiaryColor },
}));
