import { paletteStyles } from '#/core/theme';

export const LinkableTextStyles = paletteStyles((palette) => ({
  link: { color: palette.tertiaryColor },
  underlined: { textDecorationLine: 'underline' },
}));
