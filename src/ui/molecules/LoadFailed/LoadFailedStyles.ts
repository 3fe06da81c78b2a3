import { paletteStyles, s, vs } from '#/core/theme';

export const LoadFailedStyles = paletteStyles(() => ({
  container: { alignItems: 'center', padding: s(16), gap: vs(14) },
  message: { textAlign: 'center' },
  button: { minHeight: 44, paddingVertical: vs(8), paddingHorizontal: s(28) },
}));
