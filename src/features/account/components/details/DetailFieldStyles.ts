/*
 * Styles a detail field's frame and text. The field lays `filled`, `wanted` and `readOnly` over
 * `frame` in that order, so the read-only border wins over the others.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const DetailFieldStyles = paletteStyles((palette) => ({
  frame: {
    justifyContent: 'center',
    minHeight: Math.max(44, vs(50)),
    paddingHorizontal: s(14),
    borderWidth: 1,
    borderColor: palette.borderColor,
    backgroundColor: palette.primaryBackground,
  },
  filled: { borderColor: palette.primaryText },
  wanted: { borderColor: palette.red },
  readOnly: { borderColor: palette.disableButton },
  text: { color: palette.primaryText },
  greyText: { color: palette.disableButton },
}));
