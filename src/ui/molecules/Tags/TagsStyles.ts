/*
 * Styles of the tag pill. `narrow`, `light`, `largerText` and `textOnLight` override parts of
 * `pill` or `text`, so they must follow them in a style array. `gone` hides by opacity, which
 * keeps the tag's space.
 */
import { fonts, paletteStyles, s, vs } from '#/core/theme';

export const TagsStyles = paletteStyles((palette) => ({
  pill: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    height: vs(18),
    width: s(112),
    backgroundColor: palette.primaryText,
  },
  narrow: { width: s(64) },
  light: { backgroundColor: palette.secondaryTabIcon },
  inline: { flexDirection: 'row' },
  gone: { opacity: 0 },
  text: { fontSize: 8, fontFamily: fonts.bold, textAlign: 'center', color: palette.primaryBackground },
  largerText: { fontSize: 9 },
  textOnLight: { color: palette.primaryTabIcon },
}));
