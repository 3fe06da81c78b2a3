/*
 * Lays out the error screen as a column with the message at the top and the buttons at the bottom.
 * When space runs short the message shrinks, while the buttons keep their fixed height. The
 * column's base height and the last button's bottom margin differ on iOS.
 */
import { paletteStyles, s, vs } from '#/core/theme';
import { isIos, screenHeight } from '#/core/vocabulary';

export const ErrorScreenStyles = paletteStyles((palette) => ({
  screen: { flexGrow: 1, flexShrink: 1, backgroundColor: palette.primaryBackground },
  /** Screen height in an unbounded parent; otherwise fits the available space. */
  column: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: screenHeight - vs(isIos ? 100 : 80),
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: s(16),
    paddingVertical: vs(16),
  },
  message: { flexShrink: 1, alignSelf: 'stretch' },
  picture: { alignItems: 'center', marginVertical: vs(30) },
  title: { textAlign: 'center' },
  description: { textAlign: 'center', lineHeight: vs(18), marginVertical: vs(14) },
  link: { color: palette.tertiaryColor },
  buttons: { alignSelf: 'stretch', gap: vs(12) },
  button: { height: vs(54) },
  lastButton: { marginBottom: isIos ? vs(21) : 0 },
}));
