import { ms, paletteStyles, s, vs } from '#/core/theme';

export const ProductCardStyles = paletteStyles((palette) => ({
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    paddingHorizontal: s(6),
    paddingVertical: vs(2),
    color: palette.primaryBackground,
    backgroundColor: palette.primaryText,
  },
  icon: { position: 'absolute', top: vs(8), right: s(8), zIndex: 1 },
  /** Leaves room for the number beside the heart. */
  iconWithCount: { right: s(14) },
  /** On a tablet, the heart is centred in a wider icon. */
  count: { left: Math.max(ms(17), s(17) - 2), top: -ms(1) },
  addToBag: { padding: ms(7), backgroundColor: palette.white, boxShadow: '0 1px 4px rgba(0, 0, 0, 0.2)' },
  details: { paddingTop: vs(8) },
  /** As high as the swatches, which then line up in neighbouring cards with and without a count. */
  swatches: { flexDirection: 'row', alignItems: 'center', gap: s(4), height: vs(8) },
  swatch: { height: vs(8), width: s(8), borderWidth: ms(0.5), borderColor: palette.iconDisabledColor },
  quickDelivery: { flexDirection: 'row', alignItems: 'center', gap: s(4) },
  quickDeliveryText: { color: palette.primaryBackground },
}));
