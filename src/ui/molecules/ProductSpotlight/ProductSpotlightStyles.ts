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
  /** Higher than its text style has it: Android cuts off what hangs out of a line. */
  title: { color: palette.white, lineHeight: ms(25), marginVertical: vs(14) },
  item: { color: palette.white, marginVertical: vs(10), marginRight: s(isIos ? 24 : 10) },
  value: { color: palette.white },
}));
