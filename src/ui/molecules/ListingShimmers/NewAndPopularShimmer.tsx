import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';
import { Shimmer } from '#/ui/atoms/Shimmer/Shimmer';
import { PLPStyles } from './PLPStyles';

/** Loading placeholder for one half-width product card. */
export function CardShimmer() {
  const styles = PLPStyles(usePalette());
  return (
    <View>
      <Shimmer height={vs(282)} width={screenWidth / 2 - s(2.5)} />
      <View style={styles.loadingCardContent}>
        <Shimmer height={vs(15)} width={s(167)} style={styles.loadingTitle} />
        <Shimmer height={vs(15)} width={s(83)} style={styles.loadingPrice} />
        <Shimmer height={vs(8)} width={s(44)} style={styles.loadingColor} />
      </View>
    </View>
  );
}

/** Loading placeholder for a two-column product grid. */
export function NewAndPopularShimmer() {
  const styles = PLPStyles(usePalette());
  return [1, 2].map((row) => (
    <View key={row} style={[styles.loadingCardRow, { marginTop: s(12) }]}>
      <CardShimmer />
      <CardShimmer />
    </View>
  ));
}
