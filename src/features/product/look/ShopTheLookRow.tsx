import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import type { ProductSummary } from '#/features/listing/types';
import { Text } from '#/ui';
import type { ProductId } from '../types';
import { LookCards } from './LookCards';
import { LookStyles } from './LookStyles';

type ShopTheLookRowProps = { productId: ProductId; onAdd: (product: ProductSummary) => void };

/** The other products in this product's photos, and suggested matches. */
export function ShopTheLookRow({ productId, onAdd }: ShopTheLookRowProps) {
  const styles = LookStyles(usePalette());
  const look = useAppSelector((state) => state.pdp.shopTheLookData[productId]);
  const exact = look?.shop_the_look ?? [];
  if (!exact.length) return null;
  return (
    <View style={styles.section}>
      <Text variant="h2" accessibilityRole="header" style={styles.title}>
        SHOP THE LOOK
      </Text>
      <LookCards
        products={[...exact, ...(look?.similar_shop_the_look_products ?? [])]}
        isExact={(product) => exact.includes(product)}
        place="widget"
        onAdd={onAdd}
      />
    </View>
  );
}
