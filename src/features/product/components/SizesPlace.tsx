import { View } from 'react-native';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { LoadFailed, Shimmer, Text } from '#/ui';
import { fetchSizeInfo } from '../pdpSlice';
import type { ProductDetailRecord } from '../types';
import { SizesStyles } from './SizesStyles';
import { SizesTitle } from './SizesTitle';

/**
 * Placeholder while the sizes load, with a retry on failure. The product record lists the sizes too, but its stock
 * counts are not reliable.
 */
export function SizesPlace({
  productDetails: { shopify_product_id: productId, shopify_product_type: productType, variants },
}: {
  productDetails: ProductDetailRecord;
}) {
  const styles = SizesStyles(usePalette());
  const dispatch = useAppDispatch();
  const hasFailed = useAppSelector((state) => state.pdp.sizeInfoStatus[productId] === 'error');
  if (!variants.some(({ size }) => size !== null)) return null;
  return (
    <View style={styles.section}>
      <SizesTitle productType={productType} />
      {hasFailed ? (
        <LoadFailed
          message="The sizes could not be loaded."
          onRetry={() => dispatch(fetchSizeInfo(productId))}
        />
      ) : (
        <View style={styles.grid}>
          {variants.map(({ variant_id }) => (
            <View key={variant_id} style={styles.place}>
              <Shimmer width={styles.place.width} height={styles.size.height} />
              <Text variant="textLight10" style={styles.left} />
            </View>
          ))}
        </View>
      )}
    </View>
  );
}
