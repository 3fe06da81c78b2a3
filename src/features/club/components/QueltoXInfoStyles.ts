import { paletteStyles, s, vs } from '#/core/theme';

export const QueltoXInfoStyles = paletteStyles((palette) => ({
  card: { paddingHorizontal: s(24) },
  fact: { flexDirection: 'row', alignItems: 'center', gap: s(14), paddingVertical: vs(18) },
  divided: { borderTopWidth: 1, borderTopColor: palette.dividerColor },
}));
