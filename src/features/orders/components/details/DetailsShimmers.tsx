/*
 * Draws the placeholders for parts of the order details screen whose data is still pending. They
 * borrow the styles of the real sections, so paddings and gaps match what replaces them.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { Shimmer } from '#/ui';
import { OrderDetailsStyles } from './OrderDetailsStyles';

/**
 * Takes unscaled sizes and scales them itself: bar(180, 20) is s(180) wide and vs(20) high. A
 * caller that scaled first would scale twice.
 */
const bar = (width: number, height: number) => <Shimmer width={s(width)} height={vs(height)} />;

export function OrderStatusShimmer() {
  const styles = OrderDetailsStyles(usePalette());
  return (
    <View accessible role="progressbar" accessibilityLabel="Loading the status" style={styles.bars}>
      {bar(180, 20)}
      {bar(250, 20)}
    </View>
  );
}

export function TrackingShimmer() {
  const styles = OrderDetailsStyles(usePalette());
  return (
    <View style={[styles.section, styles.bars]}>
      {bar(173, 20)}
      {[0, 1, 2, 3, 4, 5].map((step) => (
        <View key={step} style={styles.bars}>
          {bar(91, 12)}
          {bar(188, 12)}
        </View>
      ))}
    </View>
  );
}

export function TransactionShimmer() {
  const styles = OrderDetailsStyles(usePalette());
  return (
    <View style={[styles.section, styles.bars]}>
      {bar(173, 20)}
      {[0, 1, 2, 3].map((row) => (
        <View key={row} style={[styles.inline, styles.spread]}>
          {bar(60, 18)}
          {bar(40, 18)}
        </View>
      ))}
    </View>
  );
}

/**
 * These two blocks fill the row by percentage, so they bypass bar, which would pass the width
 * through s.
 */
export function ReturnExchangeShimmer() {
  const styles = OrderDetailsStyles(usePalette());
  return (
    <View style={styles.buttons}>
      <Shimmer width="100%" height={vs(54)} />
      <Shimmer width="100%" height={vs(54)} />
    </View>
  );
}
