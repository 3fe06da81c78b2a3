/*
 * Styles the home tab's terms card and the pair of cards below it. `half` serves both: in the pair
 * it gives equal widths, and in the terms card it lets the text fill the space beside the picture.
 */
import { ms, paletteStyles, s, vs } from '#/core/theme';

export const HomeCardsStyles = paletteStyles((palette) => ({
  terms: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(12),
    marginHorizontal: s(16),
    marginTop: vs(14),
    paddingHorizontal: s(16),
    paddingVertical: vs(14),
    borderRadius: ms(16),
    backgroundColor: palette.primaryBackground,
  },
  description: { color: palette.blackOpacity60 },
  image: { borderRadius: ms(10), overflow: 'hidden' },
  pair: { flexDirection: 'row', gap: s(8), marginHorizontal: s(16), marginTop: s(8), marginBottom: vs(48) },
  half: { flex: 1 },
}));
