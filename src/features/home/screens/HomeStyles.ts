import { paletteStyles, s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

export const HomeStyles = paletteStyles((palette) => ({
  container: { flex: 1, backgroundColor: palette.primaryBackground },
  hero: { width: screenWidth, height: vs(560) },
  message: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.primaryBackground,
  },
  logo: { width: s(120), height: vs(120) },
  retry: { minHeight: 48, justifyContent: 'center' },
}));
