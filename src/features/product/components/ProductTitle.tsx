import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { Text } from '#/ui';
import { PDPStyles } from '../screens/PDPStyles';
import type { ProductDetailRecord, ProductId } from '../types';
import { ProductPrice } from './ProductPrice';
import { RatingLine } from './RatingLine';

type ProductTitleProps = {
  productDetails: ProductDetailRecord;
  productId: ProductId;
  onPressRating: () => void;
};

export function ProductTitle({ productDetails, productId, onPressRating }: ProductTitleProps) {
  const styles = PDPStyles(usePalette());
  return (
    <View style={styles.title}>
      <View style={styles.titleRow}>
        <Text variant="textMedium14" accessibilityRole="header" style={styles.titleText}>
          {productDetails.title}
        </Text>
        <ProductPrice productDetails={productDetails} />
      </View>
      <RatingLine productId={productId} onPress={onPressRating} />
    </View>
  );
}
