import { paletteStyles, s } from '#/core/theme';
import { minTouchSize } from '#/ui/atoms/Touchable/touchSlop';

export const starSize = s(21);

export const StarRatingStyles = paletteStyles(() => ({
  row: { flexDirection: 'row', marginHorizontal: (starSize - minTouchSize) / 2 },
  star: { width: minTouchSize, height: minTouchSize, alignItems: 'center', justifyContent: 'center' },
}));
