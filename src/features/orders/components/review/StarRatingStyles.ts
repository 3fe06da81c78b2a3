import { paletteStyles } from '#/core/theme';

export const StarRatingStyles = paletteStyles(() => ({
  row: { flexDirection: 'row' },
  star: { height: 44, alignItems: 'center', justifyContent: 'center' },
}));
