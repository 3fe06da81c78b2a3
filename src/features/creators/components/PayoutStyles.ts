/*
 * Styles the payout pages: the scrolling frame, the figures card with its rows, and the invoice
 * preview. The preview has a fixed height because it sits in a scroll view, where it could not
 * take its height from the screen.
 */
import { ms, paletteStyles, s, vs } from '#/core/theme';

/**
 * `link` is applied after `value` and resets the zero basis that `flex: 1` sets. With a zero basis
 * the row would not see the text's real width and would never wrap it under the title. The 44
 * minimum height keeps the link row easy to tap.
 */
export const PayoutStyles = paletteStyles((palette) => ({
  page: { gap: vs(8), padding: s(16), paddingBottom: vs(32) },
  card: {
    marginTop: vs(8),
    paddingHorizontal: s(16),
    paddingVertical: vs(12),
    borderRadius: ms(16),
    backgroundColor: palette.primaryBackground,
  },
  cardTitle: { marginBottom: vs(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: s(12), paddingVertical: vs(5) },
  /** A link that does not fit beside its title goes under it. */
  linkRow: { flexWrap: 'wrap', rowGap: 0, minHeight: 44 },
  value: { flex: 1, minWidth: 0, textAlign: 'right' },
  link: { flexBasis: 'auto', color: palette.brandPurpleText, textDecorationLine: 'underline' },
  invoice: {
    height: vs(500),
    marginTop: vs(16),
    borderRadius: ms(16),
    overflow: 'hidden',
    backgroundColor: palette.white,
  },
  action: { alignSelf: 'center', marginTop: vs(12) },
  error: { color: palette.tertiaryColor, textAlign: 'center' },
}));
