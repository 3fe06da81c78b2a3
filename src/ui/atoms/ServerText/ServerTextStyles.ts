import { fonts, ms, paletteStyles, s, vs } from '#/core/theme';

export const ServerTextStyles = paletteStyles((palette) => ({
  blocks: { gap: vs(8) },
  row: { flexDirection: 'row' },
  marker: { minWidth: s(16) },
  entry: { flex: 1 },
  heading: { fontFamily: fonts.bold, fontSize: ms(14) },
  // Marks lie over the style of the whole text and change nothing but what they are for.
  bold: { fontFamily: fonts.bold },
  italic: { fontStyle: 'italic' },
  underline: { textDecorationLine: 'underline' },
  strike: { textDecorationLine: 'line-through' },
  small: { fontSize: ms(10) },
  link: { color: palette.tertiaryColor, textDecorationLine: 'underline' },
}));
