import { paletteStyles, s } from '#/core/theme';

export const DeliveryPromiseStyles = paletteStyles((palette) => ({
  strip: { flexDirection: 'row', alignItems: 'center', gap: s(12) },
  estimate: { flex: 1, minHeight: 44, justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'center', gap: s(5) },
  text: { color: palette.white },
  underlined: { textDecorationLine: 'underline' },
  place: { flexShrink: 1 },
  quick: { flexDirection: 'row', alignItems: 'center', gap: s(4), minHeight: 44 },
}));
