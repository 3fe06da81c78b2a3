/*
 * Spaces the help pages' scrolling content, bullets, cards and paper panel. `fill` lets the
 * loading spinner take the whole height, which centres it on the page.
 */
import { ms, paletteStyles, s, vs } from '#/core/theme';

/**
 * `page` is a content container style, so its bottom padding scrolls with the content.
 */
export const HelpPageStyles = paletteStyles((palette) => ({
  fill: { flex: 1 },
  page: { paddingHorizontal: s(16), paddingTop: vs(8), paddingBottom: vs(32) },
  heading: { marginTop: vs(16) },
  description: { color: palette.blackOpacity60 },
  bullets: { gap: vs(8) },
  bullet: { flexDirection: 'row', gap: s(10) },
  paper: {
    marginTop: vs(8),
    padding: s(16),
    borderRadius: ms(16),
    backgroundColor: palette.primaryBackground,
  },
  pair: { flexDirection: 'row', gap: s(8), marginTop: s(8) },
  card: { marginTop: s(8) },
  toast: { backgroundColor: palette.brandPurple },
}));
