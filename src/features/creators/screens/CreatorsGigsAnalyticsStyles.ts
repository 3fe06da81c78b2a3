import { paletteStyles, s, vs } from '#/core/theme';

export const CreatorsGigsAnalyticsStyles = paletteStyles(() => ({
  list: { paddingHorizontal: s(16), paddingBottom: vs(24) },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: s(24) },
  centred: { textAlign: 'center' },
}));
