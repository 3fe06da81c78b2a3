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
  shimmers: { flexDirection: 'row', paddingLeft: vs(16), overflow: 'hidden' },
  shimmer: { marginRight: vs(8) },
}));
