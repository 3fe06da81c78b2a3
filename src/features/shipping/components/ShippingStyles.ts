/*
 * Styles shared by the shipping screen and its package sheet. `hidden` takes the footer out of the
 * layout while it stays mounted, and `flexGrow` in `images` centres a few pictures while a longer
 * row can still scroll.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const ShippingStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.primaryBackground },
  loading: { alignItems: 'center', justifyContent: 'center', gap: vs(8) },
  hidden: { display: 'none' },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(12),
    marginHorizontal: s(16),
    marginTop: vs(8),
    padding: s(12),
    backgroundColor: palette.secondaryBackground,
  },
  grow: { flex: 1 },
  info: { gap: vs(10), padding: s(16) },
  centred: { textAlign: 'center' },
  images: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(8),
    paddingHorizontal: s(16),
  },
  close: { minHeight: 48, marginHorizontal: s(16), marginBottom: vs(16) },
}));
