import { paletteStyles, s, vs } from '#/core/theme';

export const WeatherNoticeStripStyles = paletteStyles((palette) => ({
  strip: {
    minHeight: vs(26),
    justifyContent: 'center',
    paddingVertical: s(4),
    paddingHorizontal: s(8),
    backgroundColor: palette.primaryText,
  },
  message: { textAlign: 'center', color: palette.primaryBackground },
}));
