import { paletteStyles, s, vs } from '#/core/theme';

export const ProductDetailsStyles = paletteStyles((palette) => ({
  group: { borderTopWidth: 0.5, borderColor: palette.borderColor },
  body: { gap: vs(8) },
  centred: { alignItems: 'center' },
  accent: { color: palette.tertiaryColor },
  link: { textDecorationLine: 'underline' },
  pincode: { minHeight: 44, justifyContent: 'center' },
  numbered: { flexDirection: 'row', gap: s(6) },
  lineText: { flex: 1 },
}));
