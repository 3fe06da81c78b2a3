/*
 * Renders one review in the list: head, foldable text and small photos that open the viewer.
 * Presses are reported with the review or its id, so the parent can share one pair of handlers
 * among the rows.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { withQuality } from '#/core/utils/pictures';
import { Image, Touchable } from '#/ui';
import { nameOf } from '../reviewText';
import type { ReviewItem } from '../types';
import { ReviewHead } from './ReviewHead';
import { reviewsPageStyles } from './ReviewsStyles';
import { TruncatedText } from './TruncatedText';

type ReviewRowProps = {
  review: ReviewItem;
  likes?: number;
  isLiked: boolean;
  onPressLike: (reviewId: number) => void;
  /**
   * The index counts within review.review_images, which photosOf maps one to one, so it also fits
   * the viewer's photos.
   */
  onPressPhoto: (review: ReviewItem, index: number) => void;
};

/**
 * Memo compares props shallowly. It saves work only while the parent passes stable callbacks and
 * the same review object; an inline handler there would re-render each row on every like.
 */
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
      <ReviewHead
        rating={review.rating}
        name={name}
        likes={likes}
        isLiked={isLiked}
        onPressLike={() => onPressLike(review.id)}
      />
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
