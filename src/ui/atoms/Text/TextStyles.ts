import { paletteStyles } from '#/core/theme';

export const TextStyles = paletteStyles((palette) => ({
  style: { color: palette.primaryText },
  uppercase: { textTransform: 'uppercase' },
}));
