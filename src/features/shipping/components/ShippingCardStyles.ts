/*
 * Styles for the shipment cards and their delivery options, coloured from the palette. `overlay`
 * fills its parent to darken the picture behind the item count, and `option` is at least 44 high
 * however small the scale makes it.
 */
import { StyleSheet } from 'react-native';
import { ms, paletteStyles, s, vs } from '#/core/theme';

/**
 * Kept apart from the palette styles because it is spread into the image's props.
 */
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
    paddingLeft: s(12),
    paddingRight: s(4),
    borderWidth: 1,
    borderColor: palette.borderColor,
  },
  chosen: { borderColor: palette.primaryText },
  grow: { flex: 1 },
  soldOut: { color: palette.tertiaryColor },
}));
