import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { SvgIcon, Touchable } from '#/ui';
import { StarRatingStyles } from './StarRatingStyles';

type StarRatingProps = {
  /** What is being rated, for screen readers. */
  label: string;
  value: number;
  onChange: (stars: number) => void;
  size?: number;
  /** Space between two stars. */
  gap?: number;
  color?: string;
  /** Fill of an empty star. */
  emptyColor?: string;
  disabled?: boolean;
};

/** Five star buttons. The outer stars line up with the edges of the row. */
export function StarRating({
  label,
  value,
  onChange,
  size = 16,
  gap = 14,
  color,
  emptyColor,
  disabled = false,
}: StarRatingProps) {
  const palette = usePalette();
  const styles = StarRatingStyles(palette);
  return (
    <View role="radiogroup" aria-label={label} style={[styles.row, { marginHorizontal: -s(gap / 2) }]}>
      {[1, 2, 3, 4, 5].map((star) => (
        <Touchable
          key={star}
          accessibilityRole="radio"
          accessibilityLabel={star === 1 ? '1 star' : `${star} stars`}
          aria-checked={star === value}
          disabled={disabled}
          style={[styles.star, { width: s(size + gap) }]}
          onPress={() => onChange(star)}
        >
          <SvgIcon
            name={star <= value ? svgIconsName.RatedStar : svgIconsName.UnratedStar}
            width={s(size)}
            height={s(size)}
            primaryColor={color ?? palette.ratingStarBackground}
            secondaryColor={emptyColor}
          />
        </Touchable>
      ))}
    </View>
  );
}
