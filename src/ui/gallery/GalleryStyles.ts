/*
 * Builds the gallery's styles from the palette that each caller passes in, so they follow the
 * theme. `screen` has a fixed height and hides overflow, which keeps a full-screen example inside
 * its frame.
 */
import { paletteStyles, s, vs } from '#/core/theme';
import { screenHeight } from '#/core/vocabulary';

export const GalleryStyles = paletteStyles((palette) => ({
  page: { flex: 1, backgroundColor: palette.primaryBackground },
  content: { paddingBottom: vs(40) },
  title: { padding: s(16) },
  example: { borderTopWidth: 1, borderTopColor: palette.borderColor, paddingBottom: vs(16) },
  name: { color: palette.grey, paddingHorizontal: s(16), paddingVertical: vs(6) },
  screen: { height: screenHeight, overflow: 'hidden' },
  link: { paddingHorizontal: s(16), paddingVertical: vs(13) },
}));
