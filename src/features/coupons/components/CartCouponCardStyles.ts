import { paletteStyles, s, vs } from '#/core/theme';

/** The strip, and the toast that gift-card redemption shares. */
export const CartCouponCardStyles = paletteStyles((palette) => ({
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: s(4) },
  button: { minWidth: 44, minHeight: 44 },
  accent: { color: palette.tertiaryColor },

  overlay: { zIndex: 3, backgroundColor: 'rgba(0,0,0,0.4)' },
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: {
    alignItems: 'center',
    gap: vs(6),
    paddingHorizontal: s(36),
    paddingVertical: vs(24),
    backgroundColor: palette.sand,
  },
  row: { flexDirection: 'row', gap: s(6) },
  onSand: { color: palette.black },
}));
