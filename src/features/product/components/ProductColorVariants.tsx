import { memo } from 'react';
import { ScrollView, View } from 'react-native';
import { recordLog } from '#/core/analytics';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { stringConstants } from '#/core/vocabulary';
import { ImageCard, Shimmer, Text } from '#/ui';
import type { ProductDetailRecord, ProductId } from '../types';
import { ProductColorVariantsStyles } from './ProductColorVariantsStyles';

type ProductColorVariantsProps = {
  productDetails?: ProductDetailRecord;
  /** Called with the product id of the pressed colour. */
  callback: (productId: ProductId) => void;
};

const size = { width: s(49), height: vs(70) };

/** The colours of the style, each a product of its own. */
export const ProductColorVariants = memo(function ProductColorVariants({
  productDetails,
  callback,
}: ProductColorVariantsProps) {
  const styles = ProductColorVariantsStyles(usePalette());
  const colours = productDetails?.color_variants;
  const awaited = colours ? 0 : (productDetails?.colors?.length ?? 0);
  if (!colours?.length && !awaited) return null;
  return (
    <View style={styles.section}>
      <Text variant="h3" uppercase accessibilityRole="header" style={styles.title}>
        {stringConstants.colorVariantTitle}
      </Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {Array.from({ length: awaited }, (_, index) => (
          <Shimmer key={String(index)} {...size} style={styles.colour} />
        ))}
        {colours?.map(({ shopify_product_id: id, preview_image }, index) => {
          const isShown = id === productDetails?.shopify_product_id;
          return (
            <View key={id} style={[styles.colour, isShown && styles.shown]}>
              <ImageCard
                url={preview_image}
                {...size}
                isInViewport
                isProduct
                accessibilityLabel={`Colour ${index + 1} of ${colours.length}${isShown ? ', shown' : ''}`}
                onPress={() => {
                  recordLog('PDP', 'clicked on color variant');
                  callback(id);
                }}
              />
            </View>
          );
        })}
      </ScrollView>
    </View>
  );
});
