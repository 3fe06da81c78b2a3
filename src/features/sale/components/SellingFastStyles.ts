/*
 * Takes the background behind the chips from the current palette's `primaryBackground`.
 */
import { paletteStyles } from '#/core/theme';

export const SellingFastStyles = paletteStyles((palette) => ({
  chips: { backgroundColor: palette.primaryBackground },
}));
