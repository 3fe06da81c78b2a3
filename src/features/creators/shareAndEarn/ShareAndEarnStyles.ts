/*
 * Builds the shared styles of the steps, the decision note and the card's placeholder from the
 * palette; the zero minimum width lets a long link shrink beside its button.
 */
import { ms, paletteStyles, s, vs } from '#/core/theme';

export const ShareAndEarnStyles = paletteStyles((palette) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: s(12) },
  fill: { flex: 1, minWidth: 0 },
  action: { alignSelf: 'flex-start' },
  link: {
    minHeight: 44,
    paddingHorizontal: s(12),
    paddingVertical: vs(6),
    borderRadius: ms(8),
    backgroundColor: palette.brandPurpleLight,
  },
  saving: { opacity: 0.4 },
  cardLoadingContainer: { marginTop: vs(8), borderRadius: ms(16) },
}));
