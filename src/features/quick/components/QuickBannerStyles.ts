import { paletteStyles, s, vs } from '#/core/theme';

export const QuickBannerStyles = paletteStyles((palette) => ({
  strip: { flexDirection: 'row', justifyContent: 'flex-end', backgroundColor: palette.primaryText },
  lines: { flex: 1, backgroundColor: palette.transparent },
  line: { color: palette.primaryBackground },
  /** High enough for two lines beside it, so that the list does not move when they rotate. */
  link: { minHeight: Math.max(44, vs(40)), justifyContent: 'center', paddingRight: s(16) },
  linkText: { color: palette.primaryBackground, textDecorationLine: 'underline' },
}));
