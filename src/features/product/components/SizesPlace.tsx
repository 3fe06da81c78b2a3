import { View } from 'react-native';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { Shimmer, Text, TextButton } from '#/ui';
import { fetchSizeInfo } from '../pdpSlice';
import { type ProductId, type SizeVariant } from '../types';
import { SizesStyles } from './SizesStyles';

type SizesPlaceProps = {
  productId: ProductId;
  /** The sizes that the product's record names. How many are left of each, it does not know for certain. */
  variants: readonly SizeVariant[];
};

/** Keeps the place of the sizes until they have come, and offers to ask again when they have not. */
export function SizesPlace({ productId, variants }: SizesPlaceProps) {
  const palette = usePalette();
  const styles = SizesStyles(palette);
  const dispatch = useAppDispatch();
  const hasFailed = useAppSelector((state) => state.pdp.sizeInfoStatus[productId] === 'error');
  if (!variants.some(({ size }) => size !== null)) return null;
  return (
    <View style={styles.section}>
      <View style={styles.titleRow}>
        <Text variant="h3" uppercase>
          {stringConstants.sizeVariantTitle}
        </Text>
      </View>
      {hasFailed ? (
        <View style={styles.failure}>
          <Text variant="textLight12">The sizes could not be loaded</Text>
          <TextButton
            title="Try again"
            color={palette.primaryText}
            textColor={palette.primaryText}
            onPress={() => dispatch(fetchSizeInfo(productId))}
          />
        </View>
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
