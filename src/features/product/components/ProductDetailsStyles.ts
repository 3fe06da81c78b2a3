import { paletteStyles, s, vs } from '#/core/theme';

export const ProductDetailsStyles = paletteStyles((palette) => ({
  group: { borderTopWidth: 0.5, borderColor: palette.borderColor },
  body: { gap: vs(8) },
  centred: { alignItems: 'center' },
  accent: { color: palette.tertiaryColor },
  link: { textDecorationLine: 'underline' },
  pincode: { minHeight: 44, justifyContent: 'center' },
  quiet: { color: palette.grey },
  kinds: { flexDirection: 'row', justifyContent: 'center', gap: s(24) },
  kind: { minHeight: 44, justifyContent: 'center' },
  summary: { alignItems: 'center', gap: vs(4) },
  summaryText: { textAlign: 'center' },
  viewAll: { alignSelf: 'center', minHeight: 44, paddingVertical: vs(8) },
  numbered: { flexDirection: 'row', gap: s(6) },
  lineText: { flex: 1 },
}));
