import { View } from 'react-native';
import { useEachMinute } from '#/core/hooks/useEachMinute';
import { useAppSelector, usePalette } from '#/core/store';
import { displayWTWTimer } from '#/core/utils/prices';
import { useSale } from '#/features/home/useSale';
import { Text } from '#/ui';
import { ProductPriceWrapper } from '#/ui/molecules/ProductCard/ProductPriceWrapper';
import { PDPStyles } from '../screens/PDPStyles';
import { type ProductDetailRecord, type ProductId } from '../types';
import { RatingLine } from './RatingLine';

type ProductTitleProps = {
  productDetails: ProductDetailRecord;
  productId: ProductId;
  onPressRating: () => void;
};

/** What the product is called, how it is rated and what it costs. */
export function ProductTitle({ productDetails, productId, onPressRating }: ProductTitleProps) {
  const styles = PDPStyles(usePalette());
  const { isSaleLive } = useSale();
  const active = useAppSelector((state) => state.wtw.launchingSoonSkus1);
  const offer = useAppSelector((state) => state.wtw.launchingSoonOfferDetails);
  const hasLaunchPrice = useEachMinute(() => displayWTWTimer(active, offer, productId));
  return (
    <View style={styles.title}>
      <View style={styles.titleRow}>
        <Text variant="textMedium14" accessibilityRole="header" style={styles.titleText}>
          {productDetails.title}
        </Text>
        <ProductPriceWrapper
          productPrice={productDetails.mrp}
          discountedPrice={productDetails.selling_price}
          productId={productId}
          setWTWTimer={hasLaunchPrice}
          isSaleLive={isSaleLive}
          productPriceVariant="textRegular14"
          productDiscountVariant="textRegular14"
          containerStyle={styles.price}
        />
      </View>
      <RatingLine productId={productId} onPress={onPressRating} />
    </View>
  );
}
