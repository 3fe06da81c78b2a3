import { ms, paletteStyles, s, vs } from '#/core/theme';
import { isIos } from '#/core/vocabulary';

export const ProductSpotlightStyles = paletteStyles((palette) => ({
  container: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    justifyContent: 'center',
    paddingHorizontal: s(16),
    overflow: 'hidden',
  },
  /** Larger line height than the variant's, because Android clips glyphs that overflow the line. */
  title: { color: palette.white, lineHeight: ms(25), marginVertical: vs(14) },
  item: { color: palette.white, marginVertical: vs(10), marginRight: s(isIos ? 24 : 10) },
  value: { color: palette.white },
}));
