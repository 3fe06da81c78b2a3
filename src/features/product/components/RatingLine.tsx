import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { svgIconsName } from '#/core/vocabulary';
import { SvgIcon, Text, Touchable } from '#/ui';
import { PDPStyles } from '../screens/PDPStyles';
import type { ProductId } from '../types';
import { PDPReviewsShimmers } from './PDPShimmers';

type RatingLineProps = {
  productId: ProductId;
  /** Opens the reviews. */
  onPress: () => void;
};

const counted = (count: number, word: string) => ` ${word}${count > 1 ? 's' : ''}`;

export function RatingLine({ productId, onPress }: RatingLineProps) {
  const palette = usePalette();
  const styles = PDPStyles(palette);
  const reviews = useAppSelector((state) => state.reviews.productReviews[productId]);
  if (!reviews) return null;
  const { totalCount, reviewsCount, averageRating, dataPaging } = reviews;
  if (!totalCount) {
    if (dataPaging.status !== 'loading') return null;
    return (
      <View style={styles.rating}>
        <PDPReviewsShimmers />
      </View>
    );
  }
  return (
    <Touchable accessibilityHint="Opens the reviews" onPress={onPress} style={styles.rating}>
      <Text variant="textBold12">{averageRating}</Text>
      <SvgIcon name={svgIconsName.RatedStar} primaryColor={palette.tertiaryColor} height={14} width={14} />
      <Text variant="textLight12">
        <Text variant="textBold12">{totalCount}</Text>
        {counted(totalCount, 'Rating')}
        {reviewsCount > 0 && (
          <>
            {' and '}
            <Text variant="textBold12">{reviewsCount}</Text>
            {counted(reviewsCount, 'Review')}
          </>
        )}
      </Text>
    </Touchable>
  );
}
