/*
 * Styles the shop screen's container, which fills the space over the palette's background.
 */
import { paletteStyles } from '#/core/theme';

export const ShopStyles = paletteStyles((palette) => ({
  container: { flex: 1, backgroundColor: palette.primaryBackground },
}));
