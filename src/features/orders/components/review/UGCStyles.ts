import { paletteStyles, s, vs } from '#/core/theme';

export const imageSize = { width: s(60), height: vs(86) };

export const UGCStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.primaryBackground },
  fill: { flex: 1 },
  card: { flexDirection: 'row', gap: s(14), paddingHorizontal: s(18), paddingVertical: vs(14) },
  body: { flex: 1, justifyContent: 'center' },
  spaced: { gap: vs(6) },
  row: { flexDirection: 'row', alignItems: 'center', gap: s(8) },
  rating: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(3),
    paddingHorizontal: s(6),
    backgroundColor: palette.secondaryBackground,
  },
  divider: { height: 1, marginHorizontal: s(18), backgroundColor: palette.dividerColor },
  empty: { flex: 1, alignItems: 'center', gap: vs(10), paddingTop: vs(60), paddingHorizontal: s(32) },
  centred: { textAlign: 'center' },
}));
