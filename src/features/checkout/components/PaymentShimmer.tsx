/*
 * Draws a placeholder for the payment methods while there is nothing to show yet: a title line,
 * three lines with an icon, then four more titles, like an accordion with its first group open.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { Shimmer } from '#/ui';
import { PaymentPageStyles } from './PaymentPageStyles';

function UPIItemShimmer() {
  return (
    <View style={PaymentPageStyles(usePalette()).row}>
      <Shimmer width={s(40)} height={s(40)} />
      <Shimmer width={s(100)} height={vs(14)} />
    </View>
  );
}

/**
 * `shimmerTitle` adds to `row` and pushes the two bars to opposite edges.
 */
function PaymentItemShimmer() {
  const styles = PaymentPageStyles(usePalette());
  return (
    <View style={[styles.row, styles.shimmerTitle]}>
      <Shimmer width={s(150)} height={vs(18)} />
      <Shimmer width={s(18)} height={s(18)} />
    </View>
  );
}

export function PaymentShimmer() {
  return (
    <View style={PaymentPageStyles(usePalette()).shimmer}>
      <PaymentItemShimmer />
      {[1, 2, 3].map((row) => (
        <UPIItemShimmer key={row} />
      ))}
      {[1, 2, 3, 4].map((row) => (
        <PaymentItemShimmer key={row} />
      ))}
    </View>
  );
}
