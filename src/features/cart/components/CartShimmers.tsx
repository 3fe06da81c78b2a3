/*
 * Loading placeholders for the bag: single lines, the coupon row, the recommendation grid and the
 * whole screen put together from them. They borrow the real card's style and image size, so the
 * layout shifts little when the content arrives.
 */
import { useDeferredValue } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';
import { Shimmer } from '#/ui';
import { CartCardStyles, cardImage } from './CartCardStyles';
import { cartStyles } from './cartStyles';

/**
 * A third of the screen less a small allowance for the gaps, so that three tiles fit side by side.
 */
export const recommendationTile = { height: vs(175), width: screenWidth / 3 - s(3) };

/**
 * Also stands in for a single bag line whose price is not known yet.
 */
export function CartItemShimmers() {
  const palette = usePalette();
  const styles = cartStyles(palette);
  return (
    <View style={CartCardStyles(palette).card}>
      <Shimmer {...cardImage} />
      <View style={styles.shimmerColumn}>
        <View style={styles.shimmerRow}>
          <Shimmer height={vs(20)} width={s(170)} />
          <Shimmer height={vs(20)} width={s(20)} />
        </View>
        <Shimmer height={vs(12)} width={s(44)} />
        <View style={[styles.shimmerRow, styles.shimmerBottom]}>
          <Shimmer height={vs(16)} width={s(75)} />
          <Shimmer height={vs(16)} width={s(29)} />
        </View>
      </View>
    </View>
  );
}

export function CouponShimmers() {
  const styles = cartStyles(usePalette());
  return (
    <View style={[styles.shimmerRow, styles.shimmerCoupon]}>
      <Shimmer height={vs(16)} width={s(183)} />
      <Shimmer height={vs(16)} width={s(48)} />
    </View>
  );
}

/**
 * Serves as both the rows and the columns of the grid below.
 */
const three = [0, 1, 2];

/**
 * Each row has three tiles, so 1 row gives 3 and the default gives 9. More than three rows cannot
 * be had, as the slice ends with the array.
 */
export function YMALShimmer({ rows = 3 }: { rows?: number }) {
  const styles = cartStyles(usePalette());
  return three.slice(0, rows).map((row) => (
    <View key={row} style={styles.shimmerRow}>
      {three.map((tile) => (
        <View key={tile} style={styles.shimmerTile}>
          <Shimmer {...recommendationTile} />
          <Shimmer height={vs(11)} width={s(37)} />
        </View>
      ))}
    </View>
  ));
}

export function CartShimmers() {
  const styles = cartStyles(usePalette());
  // Left out of the first frame, so that the tap that opens the bag is answered sooner.
  const isMounted = useDeferredValue(true, false);
  // The first render gets false and draws nothing; React then renders again in the background with
  // true.
  if (!isMounted) return null;
  return (
    <View accessible role="progressbar" accessibilityLabel="Loading your bag">
      <CartItemShimmers />
      <CartItemShimmers />
      <CouponShimmers />
      <Shimmer height={vs(16)} width={s(159)} style={styles.shimmerHeading} />
      <YMALShimmer rows={1} />
    </View>
  );
}
