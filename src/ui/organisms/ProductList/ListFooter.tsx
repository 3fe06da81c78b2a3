import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { Text } from '#/ui/atoms/Text/Text';
import { ProductListStyles } from './ProductListStyles';

/** Something is on its way. */
export function BottomLoader({ style }: { style?: StyleProp<ViewStyle> }) {
  const palette = usePalette();
  return (
    <ActivityIndicator
      accessibilityLabel="Loading more styles"
      color={palette.primaryText}
      style={[ProductListStyles(palette).loader, style]}
    />
  );
}

type CountFooterProps = { totalCount?: number; held: number; loaderStyle?: StyleProp<ViewStyle> };

/** How many products the list does not hold yet, or that it holds them all. */
export function CountFooter({ totalCount, held, loaderStyle }: CountFooterProps) {
  const styles = ProductListStyles(usePalette());
  if (!totalCount || !held) return null;
  const remaining = totalCount - held || 0;
  if (remaining <= 0) {
    return (
      <Text variant="textRegular12" style={styles.count}>
        {stringConstants.allSeen}
      </Text>
    );
  }
  return (
    <>
      <BottomLoader style={loaderStyle} />
      <Text variant="textRegular12" style={styles.count}>
        <Text variant="textRegular12" style={styles.countNumber}>
          {remaining}
        </Text>{' '}
        {stringConstants.moreStyles}
      </Text>
    </>
  );
}
