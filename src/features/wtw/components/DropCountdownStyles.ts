import { paletteStyles, vs } from '#/core/theme';

export const DropCountdownStyles = paletteStyles((palette) => ({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: vs(26),
    backgroundColor: palette.primaryText,
  },
  text: { color: palette.primaryBackground },
  /** As broad as its digits. */
  timer: { width: 'auto', height: 'auto', paddingTop: 0 },
}));
