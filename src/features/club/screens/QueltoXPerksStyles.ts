/*
 * Styles the perks page: padded cards with the icon beside its texts, and link rows divided by a
 * top border. `darkPerk` holds just a background because it is laid over `perk`, and `texts` takes
 * the remaining width so that long lines wrap.
 */
import { ms, paletteStyles, s, vs } from '#/core/theme';

export const QueltoXPerksStyles = paletteStyles((palette) => ({
  container: { flex: 1, backgroundColor: palette.primaryBackground },
  heading: { marginVertical: vs(20), textAlign: 'center' },
  perks: { gap: vs(10), paddingHorizontal: s(16), paddingBottom: vs(24) },
  perk: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(14),
    padding: s(14),
    borderRadius: ms(4),
    backgroundColor: palette.cartQueltoXBackground,
  },
  darkPerk: { backgroundColor: palette.modalBg },
  texts: { flex: 1, gap: vs(2) },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: vs(56),
    paddingHorizontal: s(16),
    borderTopWidth: 1,
    borderTopColor: palette.dividerColor,
  },
}));
