import { paletteStyles, s, vs } from '#/core/theme';

export const DropCountdownStyles = paletteStyles((palette) => ({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: vs(26),
    paddingHorizontal: s(16),
    backgroundColor: palette.primaryText,
  },
  text: { flexShrink: 0, color: palette.primaryBackground },
  /** The name comes from the backend; it shrinks so that the countdown is never cut off. */
  name: { flexShrink: 1 },
  /** As broad as its digits. */
  timer: { width: 'auto', height: 'auto', paddingTop: 0, marginHorizontal: s(4) },
}));
