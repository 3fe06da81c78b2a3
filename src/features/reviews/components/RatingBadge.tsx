/*
 * Draws the rating as a number with a star and announces both as one label, for example "4 out of
 * 5 stars". On a photo it switches to fixed light colors.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { SvgIcon, Text } from '#/ui';
import { reviewsPageStyles } from './ReviewsStyles';

type RatingBadgeProps = { rating?: number | null; onPhoto?: boolean };

/** Renders nothing without a rating. */
export function RatingBadge({ rating, onPhoto = false }: RatingBadgeProps) {
  const palette = usePalette();
  const styles = reviewsPageStyles(palette);
  // Covers undefined, null and 0, so an unrated review gets no badge. The return has to stay below
  // usePalette, as hooks must run on every render.
  if (!rating) return null;
  return (
    <View
      accessible
      accessibilityLabel={`${rating} out of 5 stars`}
      style={[styles.badge, onPhoto && styles.lightBadge]}
    >
      <Text variant="h6" style={[styles.badgeText, onPhoto && styles.lightBadgeText]}>
        {rating}
      </Text>
      <SvgIcon
        name={svgIconsName.RatedStar}
        height={vs(9)}
        width={s(9)}
        primaryColor={onPhoto ? palette.black : palette.buttonTitle}
      />
    </View>
  );
}
