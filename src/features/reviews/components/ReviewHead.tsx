/*
 * Lays out the line above a review: rating, name, verified label and the helpful button. Likes are
 * only displayed and passed on, so the parent must supply the new count and state after a press.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { Text } from '#/ui';
import { anonymous } from '../reviewText';
import { HelpfulButton } from './HelpfulButton';
import { RatingBadge } from './RatingBadge';
import { reviewsPageStyles } from './ReviewsStyles';

type ReviewHeadProps = {
  rating?: number | null;
  /**
   * Pass the result of nameOf: the verified label is left out only when this equals the anonymous
   * constant exactly.
   */
  name: string;
  likes?: number;
  isLiked: boolean;
  onPressLike: () => void;
  /** Rendered over a photo, so it uses the same colors in both themes. */
  onPhoto?: boolean;
};

export function ReviewHead({ rating, name, likes, isLiked, onPressLike, onPhoto }: ReviewHeadProps) {
  const palette = usePalette();
  const styles = reviewsPageStyles(palette);
  // The same color goes to the name and the helpful button, so both stay legible on the dark
  // shade.
  const color = onPhoto ? palette.white : palette.primaryText;
  return (
    <View style={styles.head}>
      <RatingBadge rating={rating} onPhoto={onPhoto} />
      <Text variant="textMedium14" numberOfLines={1} style={[styles.name, { color }]}>
        {name}
      </Text>
      {name !== anonymous && (
        <Text variant="textRegular10" numberOfLines={1} style={styles.verified}>
          Verified User
        </Text>
      )}
      <HelpfulButton likes={likes} isLiked={isLiked} onPress={onPressLike} color={color} />
    </View>
  );
}
