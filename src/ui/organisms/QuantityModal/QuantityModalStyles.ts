/*
 * Styles for the option rows; the minimum height is a fixed 44, unlike the scaled padding.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const QuantityModalStyles = paletteStyles((palette) => ({
  row: {
    minHeight: 44,
    justifyContent: 'center',
    paddingLeft: vs(16),
    paddingVertical: vs(10),
    borderBottomWidth: s(0.5),
    borderBottomColor: palette.dividerColor,
  },
  chosen: { color: palette.disableButton },
}));
