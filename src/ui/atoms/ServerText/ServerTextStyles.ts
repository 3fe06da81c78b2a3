import { fonts, ms, paletteStyles, s, vs } from '#/core/theme';

export const ServerTextStyles = paletteStyles((palette) => ({
  blocks: { gap: vs(8) },
  row: { flexDirection: 'row' },
  marker: { minWidth: s(16), paddingRight: s(4) },
  entry: { flex: 1 },
  heading: { fontFamily: fonts.bold, fontSize: ms(14) },
  // Inline styles merge over the base text style, so each sets only its own property.
  bold: { fontFamily: fonts.bold },
  italic: { fontStyle: 'italic' },
  underline: { textDecorationLine: 'underline' },
  strike: { textDecorationLine: 'line-through' },
  small: { fontSize: ms(10) },
  link: { color: palette.tertiaryColor, textDecorationLine: 'underline' },
}));
