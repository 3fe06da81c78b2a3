import { fonts, ms, paletteStyles, s } from '#/core/theme';
import { isIos } from '#/core/vocabulary';
import { minTouchSize } from '#/ui/atoms/Touchable/touchSlop';

export const SearchBarStyles = paletteStyles(() => ({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    // The 2 extra points keep the area inside the border at the minimum touch size.
    height: Math.max(minTouchSize + 2, s(isIos ? 34 : 40)),
    borderWidth: ms(0.5),
  },
  /** Touch area from the left edge to the end of the text. */
  way: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', paddingLeft: s(10) },
  place: { flex: 1, alignSelf: 'stretch', justifyContent: 'center', marginLeft: s(10) },
  field: {
    flex: 1,
    minWidth: 0,
    padding: 0,
    fontFamily: fonts.light,
    fontSize: ms(14),
    // No focus outline: the bar has its own border.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  /** Over the empty field; touches go through to it. */
  hint: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  ticker: { alignItems: 'flex-start', backgroundColor: 'transparent' },
  hintText: { textTransform: 'none', fontFamily: fonts.light, fontSize: ms(12) },
  button: {
    width: Math.max(minTouchSize, s(33)),
    height: minTouchSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
  bars: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
}));
