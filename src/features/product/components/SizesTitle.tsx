import type { ReactNode } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { Text } from '#/ui';
import { SizesStyles } from './SizesStyles';

/** Heads the sizes of a product; a link may stand at its side. */
export function SizesTitle({ productType, children }: { productType: string; children?: ReactNode }) {
  const styles = SizesStyles(usePalette());
  return (
    <View style={styles.titleRow}>
      <Text variant="h3" uppercase accessibilityRole="header">
        {productType === 'Shoes' ? 'Sizes (UK)' : stringConstants.sizeVariantTitle}
      </Text>
      {children}
    </View>
  );
}
