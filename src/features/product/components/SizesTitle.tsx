import type { ReactNode } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { Text } from '#/ui';
import { SizesStyles } from './SizesStyles';

/** Heading of the sizes; `children` is an optional link beside it. */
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
