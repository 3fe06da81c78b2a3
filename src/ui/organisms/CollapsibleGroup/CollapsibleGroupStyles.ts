/*
 * Centres and underlines the link that expands or shortens a value list.
 */
import { paletteStyles, s } from '#/core/theme';

export const CollapsibleGroupStyles = paletteStyles(() => ({
  viewAll: { alignSelf: 'center', marginTop: s(10) },
  viewAllText: { textDecorationLine: 'underline', textAlign: 'center' },
}));
