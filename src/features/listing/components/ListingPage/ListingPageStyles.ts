import { paletteStyles } from '#/core/theme';

export const ListingPageStyles = paletteStyles(() => ({
  /** The bar leaves through its upper edge. */
  area: { flex: 1, overflow: 'hidden' },
}));
