/*
 * Styles of the shop header. `alone` gives the search bar the same space below as it has above.
 */
import { ms, paletteStyles, s, vs } from '#/core/theme';

export const ShopHeaderStyles = paletteStyles((palette) => ({
  container: { backgroundColor: palette.primaryBackground },
  search: { paddingTop: vs(12), paddingHorizontal: s(16) },
  /** Without chips below it. */
  alone: { paddingBottom: vs(12) },
  divider: { height: ms(0.5), backgroundColor: palette.borderColor },
}));
