import { paletteStyles, s, vs } from '#/core/theme';

export const SegmentedControlStyles = paletteStyles((palette) => ({
  row: {
    flexDirection: 'row',
    marginHorizontal: s(16),
    borderBottomWidth: 1,
    borderBottomColor: palette.borderColor,
  },
  segment: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: vs(10),
    borderBottomWidth: 2,
    borderBottomColor: palette.transparent,
  },
  selectedSegment: { borderBottomColor: palette.tertiaryColor },
  label: { color: palette.grey, textAlign: 'center' },
  selectedLabel: { color: palette.tertiaryColor },
}));
