/*
 * Styles for both forms of the band, where `text` takes the spare width and `centred` is added for
 * the one without icons.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const ClubBandStyles = paletteStyles((palette) => ({
  band: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(8),
    paddingHorizontal: s(18),
    paddingVertical: vs(6),
    backgroundColor: palette.cartQueltoXBackground,
  },
  text: { flex: 1, color: palette.black },
  centred: { marginHorizontal: s(24), textAlign: 'center' },
  /** Puts the mark above the tooltip's arrow. */
  info: { marginRight: s(6) },
}));
