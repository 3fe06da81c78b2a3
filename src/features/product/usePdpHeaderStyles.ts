/*
 * Styles for the header that floats over the top of the product page, with touch targets of at
 * least 44 points.
 */
import { fonts, ms, paletteStyles, s, vs } from '#/core/theme';

export const PdpHeaderStyles = paletteStyles(() => ({
  layer: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  bar: { flexDirection: 'row', justifyContent: 'space-between' },
  icon: { minWidth: 44, minHeight: 44, paddingHorizontal: s(16), paddingVertical: vs(12) },
  actions: { alignSelf: 'flex-end' },
  count: { left: s(36), top: vs(10), fontSize: ms(9), fontFamily: fonts.bold },
}));
