import { ms, paletteStyles, s, vs } from '#/core/theme';

export const cartStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.primaryBackground },
  count: { left: Math.max(s(33), vs(33)), top: vs(9), color: palette.primaryText },
  pinned: { backgroundColor: palette.primaryBackground },
  heading: { textAlign: 'center', paddingTop: vs(20), paddingBottom: vs(12) },
  notice: { position: 'absolute', right: s(6), top: -s(84), zIndex: 2 },

  // Wallet and coins
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(12),
    marginHorizontal: s(16),
    paddingVertical: vs(12),
    borderBottomWidth: 1,
    borderBottomColor: palette.dividerColor,
  },
  coinsNote: { marginTop: s(16), marginLeft: s(16) },
  rowTexts: { flex: 1, gap: vs(2) },
  success: { color: palette.success },
  disabled: { color: palette.disableButton },

  // Price details
  prices: { paddingHorizontal: s(16), paddingTop: vs(20), gap: vs(10) },
  priceRow: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  totalRow: { paddingTop: vs(10), borderTopWidth: 1, borderTopColor: palette.dividerColor },
  accent: { color: palette.tertiaryColor },

  // Placeholders
  shimmerRow: { flexDirection: 'row', justifyContent: 'space-between' },
  shimmerColumn: { flex: 1, gap: vs(8) },
  shimmerBottom: { marginTop: 'auto' },
  shimmerCoupon: { marginHorizontal: s(20), marginVertical: vs(20) },
  shimmerHeading: { alignSelf: 'center', marginVertical: vs(20) },
  shimmerTile: { gap: vs(8), marginBottom: s(24) },

  // Free gift and club
  gift: {
    marginHorizontal: s(16),
    marginVertical: vs(8),
    padding: s(12),
    gap: vs(10),
    overflow: 'hidden',
    backgroundColor: palette.black,
  },
  giftLimit: { marginHorizontal: s(16), marginVertical: vs(8) },
  giftBanner: { position: 'absolute', top: 0, left: 0 },
  giftRow: { flexDirection: 'row', alignItems: 'center', gap: s(10) },
  giftButton: { width: s(80), height: vs(29), paddingVertical: 0, paddingHorizontal: 0 },
  black: { color: palette.black },
  white: { color: palette.white },
  join: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(10),
    paddingHorizontal: s(16),
    paddingVertical: vs(10),
    backgroundColor: palette.cartQueltoXBackground,
  },
  joinText: { flex: 1 },
  track: { height: vs(2), marginTop: vs(10), backgroundColor: palette.white },
  bar: { height: vs(2), backgroundColor: palette.mediumOrange },
  trackLabel: { position: 'absolute', right: 0, top: -ms(15) },
}));
