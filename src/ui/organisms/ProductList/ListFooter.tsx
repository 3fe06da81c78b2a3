/*
 * Provides the two endings of a product list: a bare spinner, and a counter that includes this
 * spinner while products remain. Both are driven by props alone, so the spinner follows the counts
 * and not the state of a request.
 */
import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { Text } from '#/ui/atoms/Text/Text';
import { ProductListStyles } from './ProductListStyles';

/** Spinner shown while the next page loads. */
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

type CountFooterProps = { totalCount?: number; loadedCount: number; loaderStyle?: StyleProp<ViewStyle> };

/** Number of products still to load, or the end-of-list message. */
export function CountFooter({ totalCount, loadedCount, loaderStyle }: CountFooterProps) {
  const styles = ProductListStyles(usePalette());
  // Nothing shows while the total is unknown or zero, or before the first products are in.
  if (!totalCount || !loadedCount) return null;
  const remaining = totalCount - loadedCount || 0;
  // With 3 loaded, a total of 30 leaves 27 and a total of 3 leaves 0. A total below the loaded
  // count also ends here.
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
