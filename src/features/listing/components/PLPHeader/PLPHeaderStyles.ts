import { paletteStyles, s, vs } from '#/core/theme';

/** Minimum touch target. */
const touchSize = 44;

export const PLPHeaderStyles = paletteStyles((palette) => ({
  container: { backgroundColor: palette.primaryBackground },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: vs(50),
    paddingHorizontal: s(16) - (touchSize - s(24)) / 2,
  },
  icon: { width: touchSize, height: touchSize, alignItems: 'center', justifyContent: 'center' },
  filterIcon: { marginLeft: 'auto' },
  notice: { height: vs(50), paddingHorizontal: s(16), justifyContent: 'center' },
  noticeText: { color: palette.descTextColor },
  meantWord: { color: palette.tertiaryColor },
}));
