import { paletteStyles, s, vs } from '#/core/theme';

export const SearchHeaderStyles = paletteStyles((palette) => ({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: s(16),
    backgroundColor: palette.primaryBackground,
  },
  /** The arrow icon sits above the center of its box. */
  back: {
    width: 44,
    height: 44,
    marginLeft: s(4),
    paddingTop: vs(10),
    alignItems: 'center',
    justifyContent: 'center',
  },
  bar: { flex: 1 },
}));
