import { fonts, ms, paletteStyles, s, vs } from '#/core/theme';

export const RatingPageStyles = paletteStyles((palette) => ({
  block: { alignSelf: 'stretch', gap: vs(12) },
  stars: { flexDirection: 'row', justifyContent: 'center' },
  star: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  centred: { textAlign: 'center' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: s(8) },
  chip: { height: 44, margin: 0, paddingVertical: 0, paddingHorizontal: s(10) },
  field: {
    height: vs(136),
    padding: s(12),
    borderWidth: 1,
    borderColor: palette.descriptionText,
    color: palette.primaryText,
    fontFamily: fonts.light,
    fontSize: ms(14),
    textAlignVertical: 'top',
  },
  failure: { color: palette.red },
  submit: { height: vs(54), margin: 0, paddingVertical: 0 },
}));
