import { paletteStyles, s, vs } from '#/core/theme';

/** Touch area around the marker. */
export const thumbWidth = Math.max(s(30), 44);

export const RangeSliderStyles = paletteStyles((palette) => ({
  container: { height: vs(50), justifyContent: 'center' },
  track: {
    position: 'absolute',
    left: thumbWidth / 2,
    height: vs(2),
    backgroundColor: palette.borderColor,
  },
  chosen: { backgroundColor: palette.primaryText },
  thumb: {
    position: 'absolute',
    width: thumbWidth,
    height: vs(50),
    alignItems: 'center',
    justifyContent: 'center',
    cursor: 'pointer',
  },
  marker: { width: s(6), height: vs(20), backgroundColor: palette.primaryText },
}));
