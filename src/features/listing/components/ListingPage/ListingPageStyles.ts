import { paletteStyles } from '#/core/theme';

export const ListingPageStyles = paletteStyles(() => ({
  /** Clips the bar as it slides out at the top. */
  area: { flex: 1, overflow: 'hidden' },
}));
