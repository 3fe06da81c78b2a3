import { StyleSheet } from 'react-native';
import { ms, paletteStyles, s, vs } from '#/core/theme';

export const packageImage = { width: ms(72), height: ms(96) };

export const ShippingCardStyles = paletteStyles((palette) => ({
  card: {
    marginHorizontal: s(16),
    paddingVertical: vs(14),
    borderBottomWidth: 1,
    borderColor: palette.borderColor,
  },
  names: { flexDirection: 'row', gap: s(4) },
  name: { flexShrink: 1 },
  body: { flexDirection: 'row', alignItems: 'flex-start', gap: s(12), marginTop: vs(10) },
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  count: { color: palette.white },
  options: { flex: 1, gap: ms(8) },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(8),
    minHeight: Math.max(ms(44), 44),
    paddingHorizontal: s(12),
    borderWidth: 1,
    borderColor: palette.borderColor,
  },
  chosen: { borderColor: palette.primaryText },
  // The radio drawings fill only the top left of their box, each to a different extent.
  radio: { width: 32, height: 32, marginRight: -10, transform: [{ translateX: 1 }, { translateY: 6 }] },
  radioOn: { transform: [{ translateX: 2.3 }, { translateY: 7.3 }] },
  grow: { flex: 1 },
  soldOut: { color: palette.tertiaryColor },
}));
