/*
 * A bottom sheet that shows the pictures of one package side by side. The parent owns the open
 * state: it passes the items of the tapped package, and `close`, called by the backdrop or the
 * button, is its chance to clear them. An item holds only a variant id and a quantity, so its
 * picture and title are looked up in the bag.
 */
import { ScrollView } from 'react-native';
import { usePalette } from '#/core/store';
import { ms, vs } from '#/core/theme';
import { stringConstants } from '#/core/vocabulary';
import type { ShippingItem } from '#/features/checkout/types';
import { AnimatedBottomSheet, Image, MainButton, Text } from '#/ui';
import { useLineOf } from '../useLineOf';
import { ShippingStyles } from './ShippingStyles';

/** The images of one shipment's items; open while it has `items`. */
export function PackageSheet({ items, close }: { items?: ShippingItem[]; close: () => void }) {
  const styles = ShippingStyles(usePalette());
  const lineOf = useLineOf();
  // `?? []` inside `flatMap` drops an item whose line is not in the bag: two items of which one is
  // found give one picture.
  const lines = (items ?? []).flatMap((item) => lineOf(item) ?? []);
  return (
    <AnimatedBottomSheet isOpen={!!items} backdropOnPress={close} height={vs(300)}>
      <Text variant="textBold16" accessibilityRole="header" style={styles.centred}>
        ITEMS IN THIS PACKAGE
      </Text>
      <ScrollView horizontal contentContainerStyle={styles.images}>
        {lines.map((line) => (
          <Image
            key={line.product_variant_id}
            uri={line.preview_image}
            accessibilityLabel={line.title}
            width={ms(82)}
            height={ms(120)}
            resizeMode="cover"
            isProduct
          />
        ))}
        {!lines.length && <Text variant="textLight12">No images available</Text>}
      </ScrollView>
      <MainButton title={stringConstants.close} onPress={close} style={styles.close} />
    </AnimatedBottomSheet>
  );
}
