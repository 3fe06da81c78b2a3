import { paletteStyles, s, vs } from '#/core/theme';

const dotSize = s(8);

export const StreaksInfoBarStyles = paletteStyles((palette) => ({
  track: { height: vs(2), justifyContent: 'center', backgroundColor: palette.progressBarBg },
  fill: { height: '100%', backgroundColor: palette.tertiaryColor },
  dot: {
    position: 'absolute',
    width: dotSize,
    height: dotSize,
    marginLeft: -dotSize / 2,
    borderRadius: dotSize,
  },
}));
