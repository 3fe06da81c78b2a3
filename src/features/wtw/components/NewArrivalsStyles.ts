/*
 * One row style with centred content, sized by the theme's scaling helpers.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const NewArrivalsStyles = paletteStyles(() => ({
  line: { height: vs(26), alignItems: 'center', justifyContent: 'center', paddingHorizontal: s(16) },
}));
