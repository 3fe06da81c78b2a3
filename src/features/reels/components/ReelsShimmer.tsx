/*
 * Draws the placeholder that the feed shows while it holds no capsule. The header row stretches
 * and so pushes the other two rows to the bottom.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';
import { Shimmer } from '#/ui';
import { ReelsStyles } from './ReelsStyles';

/**
 * The last row splits 2 to 1 what remains of the screen width after vs(40) is set aside for the
 * side padding and the space between its boxes.
 */
const third = (screenWidth - vs(40)) / 3;

/** Placeholder for the feed's first page. The host's back button takes the top left corner. */
export function ReelsShimmer() {
  const styles = ReelsStyles(usePalette());
  return (
    <View style={styles.shimmer} accessibilityLabel="Loading looks">
      <View style={[styles.shimmerRow, styles.shimmerHeader]}>
        <View style={{ width: s(24) }} />
        <Shimmer width={s(120)} height={vs(24)} />
        <Shimmer width={s(24)} height={vs(24)} />
      </View>
      <View style={styles.shimmerRow}>
        <Shimmer width={s(100)} height={vs(24)} />
        <Shimmer width={s(60)} height={vs(24)} />
      </View>
      <View style={styles.shimmerRow}>
        <Shimmer width={2 * third} height={vs(100)} />
        <Shimmer width={third} height={vs(100)} />
      </View>
    </View>
  );
}
