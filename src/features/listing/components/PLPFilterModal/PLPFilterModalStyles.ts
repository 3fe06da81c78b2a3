import { ms, paletteStyles, s, vs } from '#/core/theme';

export const PLPFilterModalStyles = paletteStyles((palette) => ({
  groups: { flex: 1 },
  /** The price slider's handles need the full width. */
  group: { marginHorizontal: 0 },
  ratings: { gap: vs(10), paddingHorizontal: s(16) },
  rating: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: s(14),
    borderWidth: ms(0.5),
    borderColor: palette.primaryTabIcon,
  },
  chosenRating: { backgroundColor: palette.primaryTabIcon },
  ratingText: { color: palette.primaryTabIcon },
  chosenRatingText: { color: palette.secondaryTabIcon },
  stars: { flexDirection: 'row', gap: s(3) },
  price: { alignItems: 'center' },
  prices: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignSelf: 'stretch',
    paddingHorizontal: s(24),
  },
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: vs(12) },
}));
