import { paletteStyles, s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

export const HomeHeroStyles = paletteStyles((palette) => ({
  hero: { width: screenWidth, height: vs(600) },
  fallback: { backgroundColor: palette.black, padding: s(16) },
}));
