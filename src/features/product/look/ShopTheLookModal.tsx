import { useState } from 'react';
import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import type { ProductSummary } from '#/features/listing/types';
import { AnimatedBottomSheet, SegmentedControl, Text } from '#/ui';
import type { ProductId } from '../types';
import { LookCards } from './LookCards';
import { LookStyles, ShopTheLookSheetHeight } from './LookStyles';

type ShopTheLookModalProps = {
  isOpen: boolean;
  onClose: () => void;
  productId: ProductId;
  onRequestAddToCart: (product: ProductSummary) => void;
};

const tabs = ['IN THIS STYLE', 'PAIR IT WITH'];

/** The grabber, and the part of the sheet below the window's edge. */
const frameHeight = vs(42);

/** Shop-the-look modal over the product page. It stays open while products are added to the bag. */
export function ShopTheLookModal({ isOpen, onClose, productId, onRequestAddToCart }: ShopTheLookModalProps) {
  const palette = usePalette();
  const styles = LookStyles(palette);
  const look = useAppSelector((state) => state.pdp.shopTheLookData[productId]);
  const exact = look?.shop_the_look ?? [];
  const pairs = look?.similar_shop_the_look_products ?? [];

  const [choice, setChoice] = useState({ hasExact: exact.length > 0, tab: 0 });
  if (choice.hasExact !== exact.length > 0) setChoice({ hasExact: exact.length > 0, tab: 0 });
  const hasTabs = exact.length > 0 && pairs.length > 0;
  const isExactShown = exact.length > 0 && choice.tab === 0;
  // Large texts and short phones need more, or the prices would lie below the edge.
  const [contentHeight, setContentHeight] = useState(0);

  return (
    <AnimatedBottomSheet
      isOpen={isOpen}
      backdropOnPress={onClose}
      height={Math.max(ShopTheLookSheetHeight, contentHeight + frameHeight)}
    >
      <View style={styles.sheet} onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height)}>
        <Text variant="h2" accessibilityRole="header" style={styles.title}>
          SHOP THE LOOK
        </Text>
        {hasTabs && (
          <SegmentedControl
            options={tabs}
            selectedIndex={choice.tab}
            onSelectionChange={(tab) => setChoice({ ...choice, tab })}
            theme={palette}
          />
        )}
        <LookCards
          key={isExactShown ? 'exact' : 'pairs'}
          products={isExactShown ? exact : pairs}
          isExact={() => isExactShown}
          place="modal"
          onAdd={onRequestAddToCart}
        />
      </View>
    </AnimatedBottomSheet>
  );
}
