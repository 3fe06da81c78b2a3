/*
 * Lays out the gig lists: title, filter chips, card list, the box that stands in for missing gigs,
 * and the empty page. `GigSection` layers `tallBox` over `box`, so its vs(300) minimum height
 * replaces vs(150) while the colour, margins and radius still come from `box`.
 */
import { ms, paletteStyles, s, vs } from '#/core/theme';

/**
 * `viewAll` keeps an unscaled 44 minimum height as a touch target. Its negative vertical margin
 * gives back vs(8) above and below, so the link does not push its neighbours apart by that full
 * height.
 */
export const GigListStyles = paletteStyles((palette) => ({
  title: { marginHorizontal: s(16), marginTop: vs(16) },
  chips: { flexGrow: 0, paddingVertical: vs(10) },
  chip: { borderRadius: ms(16), paddingVertical: vs(5) },
  cards: { marginTop: vs(12) },
  list: { flexGrow: 1, paddingBottom: vs(24) },
  viewAll: {
    alignSelf: 'center',
    justifyContent: 'center',
    minHeight: 44,
    marginVertical: -vs(8),
    paddingHorizontal: s(24),
  },
  link: { textDecorationLine: 'underline' },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: vs(150),
    marginHorizontal: s(16),
    marginBottom: vs(10),
    paddingHorizontal: s(16),
    borderRadius: ms(16),
    backgroundColor: palette.primaryBackground,
  },
  tallBox: { minHeight: vs(300), gap: vs(12) },
  emptyPage: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: vs(8),
    paddingHorizontal: s(32),
    paddingBottom: vs(60),
  },
  centred: { textAlign: 'center' },
}));
