/*
 * A bottom sheet that lays out a store bill's products in a sideways strip, each picture with its
 * price beneath. The parent owns the open state: both the backdrop and the CLOSE button just call
 * `onClose`, so the sheet stays up until the parent clears `order`. Prices are looked up by
 * product id, so a product listed twice shows the same price both times.
 */
import { ScrollView, View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { AnimatedBottomSheet, Text, TextButton } from '#/ui';
import type { StoreBill } from '../../orderTypes';
import { OrderPicture } from '../OrderPicture';
import { OrderStyles } from '../OrderStyles';

/**
 * A missing amount becomes NaN through `Number`, and `|| 0` turns that into "₹ 0". An amount of
 * 249.5 gives "₹ 250".
 */
export const wholeRupees = (amount?: number) => `₹ ${Math.round(Number(amount)) || 0}`;

/** The items of a store bill; open while `order` is set. */
export function StoreOrdersModal({ order, onClose }: { order?: StoreBill; onClose: () => void }) {
  const palette = usePalette();
  const styles = OrderStyles(palette);
  return (
    <AnimatedBottomSheet isOpen={!!order} backdropOnPress={onClose} height={vs(350)}>
      <Text variant="h2" accessibilityRole="header" style={styles.billTitle}>
        ITEMS IN THIS ORDER
      </Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.billItems}>
        {order?.shopify_product_ids.map((id, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a bill can hold a product twice
          <View key={index} style={styles.billItem}>
            <OrderPicture productId={id} width={s(90)} height={vs(120)} />
            <Text variant="h4">{wholeRupees(order.product_price_mapping[id])}</Text>
          </View>
        ))}
      </ScrollView>
      <TextButton
        variant="contained"
        title="CLOSE"
        titleVariant="h2"
        color={palette.primaryText}
        textColor={palette.primaryBackground}
        onPress={onClose}
        style={styles.closeButton}
      />
    </AnimatedBottomSheet>
  );
}
