import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { svgIconsName } from '#/core/vocabulary';
import { SvgIcon, Touchable } from '#/ui';
import { StarRatingStyles, starSize } from './StarRatingStyles';

type StarRatingProps = {
  /** What is being rated, for screen readers. */
  label: string;
  value: number;
  onChange: (stars: number) => void;
  color?: string;
  /** Fill of an empty star. */
  emptyColor?: string;
  disabled?: boolean;
};

/** Five star buttons. The outer stars line up with the edges of the row. */
export function StarRating({ label, value, onChange, color, emptyColor, disabled = false }: StarRatingProps) {
  const palette = usePalette();
  const styles = StarRatingStyles(palette);
  return (
    <View role="radiogroup" aria-label={label} style={styles.row}>
      {[1, 2, 3, 4, 5].map((star) => (
        <Touchable
          key={star}
          accessibilityRole="radio"
          accessibilityLabel={star === 1 ? '1 star' : `${star} stars`}
          aria-checked={star === value}
          disabled={disabled}
          style={styles.star}
          onPress={() => onChange(star)}
        >
          <SvgIcon
            name={star <= value ? svgIconsName.RatedStar : svgIconsName.UnratedStar}
            width={starSize}
            height={starSize}
            primaryColor={color ?? palette.ratingStarBackground}
            secondaryColor={emptyColor}
          />
        </Touchable>
      ))}
    </View>
  );
}
