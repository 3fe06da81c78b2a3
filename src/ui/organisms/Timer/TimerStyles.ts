/*
 * Styles for the countdown pill and its contents. `Timer` layers `large`, `narrow` and `light`
 * over `pill`, so each holds only what differs; `narrow`, for one, keeps the base height.
 */
import { paletteStyles, s } from '#/core/theme';

export const TimerStyles = paletteStyles((palette) => ({
  pill: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    height: s(19),
    width: s(98),
    maxWidth: '100%',
    paddingTop: s(2),
    backgroundColor: palette.primaryText,
  },
  large: { height: s(24), width: s(124) },
  narrow: { width: s(64) },
  light: { backgroundColor: palette.secondaryTabIcon },
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { color: palette.primaryBackground },
  textOnLight: { color: palette.primaryTabIcon },
  label: { marginRight: s(4) },
  digits: { minWidth: s(10), textAlign: 'center', fontVariant: ['tabular-nums'] },
}));
