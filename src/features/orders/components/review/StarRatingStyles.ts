import { paletteStyles, s } from '#/core/theme';
import { minTouchSize } from '#/ui/atoms/Touchable/touchSlop';

export const starSize = s(21);
/** Larger than the minimum on tablets, where the stars are. */
const touchSize = { width: Math.max(minTouchSize, s(36)), height: Math.max(minTouchSize, s(28)) };

export const StarRatingStyles = paletteStyles(() => ({
  row: { flexDirection: 'row', marginHorizontal: (starSize - touchSize.width) / 2 },
  star: { ...touchSize, alignItems: 'center', justifyContent: 'center' },
}));
