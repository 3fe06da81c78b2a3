import { ms, paletteStyles, s, vs } from '#/core/theme';

export const ChipsStyles = paletteStyles((palette) => ({
  header: { marginTop: vs(40), textAlign: 'center' },
  container: { paddingVertical: vs(12), backgroundColor: palette.primaryBackground },
  height: { height: vs(56) },
  bottomBorder: { borderBottomWidth: vs(1), borderBottomColor: palette.borderColor },
  chip: {
    minWidth: 44,
    marginLeft: s(10),
    marginVertical: vs(3),
    paddingVertical: vs(3),
    paddingHorizontal: s(13),
    borderWidth: ms(0.5),
  },
  firstChip: { marginLeft: s(16) },
  lastChip: { marginRight: s(16) },
  lines: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    paddingVertical: vs(10),
    paddingHorizontal: s(16),
  },
  wrappedChip: { maxWidth: '100%', marginHorizontal: s(4), marginVertical: vs(6) },
  shimmers: { flexDirection: 'row', paddingLeft: vs(16), overflow: 'hidden' },
  shimmer: { marginRight: vs(8) },
}));
