/*
 * Lays the review head, the foldable text and a pressable product row over a gradient. The text
 * and the product row are each left out when their data is missing, while the head is rendered
 * regardless. The component holds no state: presses go to the parent, which supplies the like
 * state and handles navigation.
 */
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { withQuality } from '#/core/utils/pictures';
import { Image, Text, Touchable } from '#/ui';
import { Gradient } from '#/ui/atoms/Gradient/Gradient';
import { ReviewHead } from './ReviewHead';
import { ReviewOverlayStyles, shade } from './ReviewOverlayStyles';
import { TruncatedText } from './TruncatedText';

type ReviewOverlayProps = {
  rating?: number | null;
  reviewerName: string;
  review?: string | null;
  /** The product row needs both the image and the title. */
  productImage?: string;
  productTitle?: string;
  /**
   * Shown as it is after the rupee sign. Undefined and 0 both leave the price line out, and the
   * rest of the row stays.
   */
  productPrice?: number;
  onProductPress: () => void;
  isLiked: boolean;
  likesCount?: number;
  onLikePress: () => void;
};

/** Reviewer, review text and product, shown at the bottom of a photo. */
export function ReviewOverlay({
  rating,
  reviewerName,
  review,
  productImage,
  productTitle,
  productPrice,
  onProductPress,
  isLiked,
  likesCount,
  onLikePress,
}: ReviewOverlayProps) {
  // The panel is box-none, so touches on its empty areas reach the carousel below while the
  // buttons in it still work.
  const styles = ReviewOverlayStyles(usePalette());
  return (
    <Gradient colors={shade} pointerEvents="box-none" style={styles.panel}>
      <ReviewHead
        rating={rating}
        name={reviewerName}
        likes={likesCount}
        isLiked={isLiked}
        onPressLike={onLikePress}
        onPhoto
      />
      {!!review && <TruncatedText review={review} style={styles.text} />}
      {!!productImage && !!productTitle && (
        <Touchable
          onPress={() => {
            // Logged before the callback, which in the photo viewer closes the modal and may open
            // another page.
            addFirebaseEvent(eventName.review_product_click);
            onProductPress();
          }}
          style={styles.product}
        >
          <Image
            uri={withQuality(productImage, 50)}
            height={vs(46)}
            width={s(34)}
            resizeMode="cover"
            isProduct
          />
          <View style={styles.productText}>
            <Text variant="textMedium14" numberOfLines={1} style={styles.text}>
              {productTitle}
            </Text>
            {!!productPrice && (
              <Text variant="textRegular12" style={styles.text}>
                ₹ {productPrice}
              </Text>
            )}
          </View>
        </Touchable>
      )}
    </Gradient>
  );
}
