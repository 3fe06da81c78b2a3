import { View } from 'react-native';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { SvgIcon } from '#/icons';

/** Rating out of five; any fraction renders as a half star. */
export function Stars({ rating, size = 22 }: { rating: number; size?: number }) {
  const nameOf = (star: number) => {
    if (star <= rating) return svgIconsName.RatedStar;
    return star - rating < 1 ? svgIconsName.HalfRatedStar : svgIconsName.UnratedStar;
  };
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={`${rating} out of 5 stars`}
      style={{ flexDirection: 'row' }}
    >
      {[1, 2, 3, 4, 5].map((star) => (
        <SvgIcon key={star} name={nameOf(star)} height={vs(size)} width={s(size)} />
      ))}
    </View>
  );
}
