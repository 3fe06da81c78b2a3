/*
 * Styles the wishlist screen, its list and the counter on the bag icon, with colours from the
 * current palette.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const wishListStyles = paletteStyles((palette) => ({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: palette.primaryBackground },
  count: { left: Math.max(s(34), vs(34)), top: vs(9), color: palette.primaryText },
  list: { paddingBottom: vs(24) },
}));
