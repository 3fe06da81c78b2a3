import { paletteStyles, s, vs } from '#/core/theme';

export const NewArrivalsStyles = paletteStyles(() => ({
  container: { flex: 1 },
  line: { height: vs(26), alignItems: 'center', justifyContent: 'center', paddingHorizontal: s(16) },
}));
