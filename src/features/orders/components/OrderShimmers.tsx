/*
 * Draws the placeholders that order lists show while they load. A pair of equal bars stands for
 * each block of text, and the list form repeats three cards, with or without the pair that
 * imitates an order's header.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { Shimmer } from '#/ui';
import { linePicture, OrderStyles } from './OrderStyles';

function Bars({ width, height }: { width: number; height: number }) {
  const styles = OrderStyles(usePalette());
  return (
    <View style={styles.bars}>
      <Shimmer width={width} height={height} />
      <Shimmer width={width} height={height} />
    </View>
  );
}

export const StatusShimmer = () => <Bars width={122} height={17} />;

/**
 * The outer view is one accessible element, so a screen reader announces a single "Loading"
 * instead of stepping through separate bars. The cards reuse the list's own line and cardHeader
 * styles to keep the same paddings.
 */
function ListShimmer({ withHeaders }: { withHeaders: boolean }) {
  const styles = OrderStyles(usePalette());
  return (
    <View accessible role="progressbar" accessibilityLabel="Loading">
      {[0, 1, 2].map((card) => (
        <View key={card}>
          {withHeaders && (
            <View style={styles.cardHeader}>
              <Bars width={152} height={15} />
            </View>
          )}
          <View style={styles.line}>
            <Shimmer {...linePicture} />
            <StatusShimmer />
          </View>
        </View>
      ))}
    </View>
  );
}

export const OrderListShimmer = () => <ListShimmer withHeaders />;
export const RefundsListShimmer = () => <ListShimmer withHeaders={false} />;
