/*
 * Builds the rating block's styles from the palette, so the failure text and the text field follow
 * the theme.
 */
import { paletteStyles, s, vs } from '#/core/theme';
import { longTextField } from '#/ui/atoms/TextInput/longTextField';

/**
 * At least 44, however small the scaled value gets: an `s(32)` of 30 gives 44, one of 50 gives 50.
 */
const starSide = Math.max(44, s(32));

export const RatingPageStyles = paletteStyles((palette) => ({
  block: { alignSelf: 'stretch', gap: vs(12) },
  stars: { flexDirection: 'row', justifyContent: 'center' },
  star: { width: starSide, height: starSide, alignItems: 'center', justifyContent: 'center' },
  centred: { textAlign: 'center' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: s(8) },
  chip: { height: 44, margin: 0, paddingVertical: 0, paddingHorizontal: s(10) },
  field: { ...longTextField(palette), height: vs(136) },
  failure: { color: palette.red },
  submit: { height: vs(54), margin: 0, paddingVertical: 0 },
}));
