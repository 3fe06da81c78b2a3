/*
 * Fills the screen with the palette's background and spaces the sections of a text page.
 */
import { ms, paletteStyles, s, vs } from '#/core/theme';

export const TextPageStyles = paletteStyles((palette) => ({
  container: { flex: 1, backgroundColor: palette.primaryBackground },
  sections: { gap: vs(24), padding: s(16) },
  section: { gap: vs(8) },
  text: { lineHeight: ms(21) },
}));
