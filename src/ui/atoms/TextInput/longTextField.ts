import { fonts, ms, type Palette, s } from '#/core/theme';

/** The frame and font of a field that takes several lines. */
export const longTextField = (palette: Palette) =>
  ({
    padding: s(12),
    borderWidth: 1,
    borderColor: palette.descriptionText,
    color: palette.primaryText,
    fontFamily: fonts.light,
    fontSize: ms(14),
    textAlignVertical: 'top',
  }) as const;
