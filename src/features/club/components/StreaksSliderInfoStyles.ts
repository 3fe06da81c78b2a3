/*
 * Lays out a row of centred steps, with a fixed-height box for the icon and palette colours for
 * the text.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const StreaksSliderInfoStyles = paletteStyles((palette) => ({
  row: { flexDirection: 'row', gap: s(24), minHeight: 44, paddingTop: vs(12) },
  step: { alignItems: 'center' },
  icon: { height: s(26), justifyContent: 'center' },
  label: { color: palette.white },
  note: { color: palette.tertiaryColor },
}));
