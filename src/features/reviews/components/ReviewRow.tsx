import { memo } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { withQuality } from '#/core/utils/pictures';
import { Image, Text, Touchable } from '#/ui';
import { anonymous, nameOf } from '../reviewText';
import { type ReviewItem } from '../types';
import { HelpfulButton } from './HelpfulButton';
import { RatingBadge } from './RatingBadge';
import { reviewsPageStyles } from './ReviewsStyles';
import { TruncatedText } from './TruncatedText';

type ReviewRowProps = {
  review: ReviewItem;
  likes?: number;
  isLiked: boolean;
  onPressLike: (reviewId: number) => void;
  onPressPhoto: (review: ReviewItem, index: number) => void;
};

/** What one shopper says, with his photos. */
export const ReviewRow = memo(function ReviewRow({
  review,
  likes,
  isLiked,
  onPressLike,
  onPressPhoto,
}: ReviewRowProps) {
  const styles = reviewsPageStyles(usePalette());
  const name = nameOf(review);
  return (
    <View style={styles.review}>
      <View style={styles.head}>
        <RatingBadge rating={review.rating} />
        <Text variant="textMedium14" numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {name !== anonymous && (
          <Text variant="textRegular10" numberOfLines={1} style={styles.verified}>
            Verified User
          </Text>
        )}
        <HelpfulButton likes={likes} isLiked={isLiked} onPress={() => onPressLike(review.id)} />
      </View>
      {!!review.review && <TruncatedText review={review.review} />}
      {!!review.review_images?.length && (
        <View style={styles.photos}>
          {review.review_images.map((url, index) => (
            <Touchable
              key={url}
              accessibilityLabel={`Photo ${index + 1} by ${name}`}
              onPress={() => onPressPhoto(review, index)}
            >
              <Image uri={withQuality(url, 50)} height={vs(50)} width={s(50)} resizeMode="cover" />
            </Touchable>
          ))}
        </View>
      )}
    </View>
  );
});
