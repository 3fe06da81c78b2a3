/*
 * Draws a busy placeholder in the shape of the offers: a centered title bar above a row of three
 * cards.
 */
import { StyleSheet, View } from 'react-native';
import { s, vs } from '#/core/theme';
import { Shimmer } from '#/ui';

export const TrendingOffersLoading = () => (
  <View accessibilityLabel="Loading offers for you" aria-busy style={styles.section}>
    <Shimmer width={s(117)} height={vs(20)} style={styles.title} />
    <View style={styles.cards}>
      {[1, 2, 3].map((card) => (
        <Shimmer key={card} width={s(155)} height={vs(203)} />
      ))}
    </View>
  </View>
);

/**
 * Three cards and two gaps take 3 * 155 + 2 * 4 = 473 scaled units, so `overflow` clips what runs
 * past the edge.
 */
const styles = StyleSheet.create({
  section: { paddingVertical: vs(16), gap: vs(16), overflow: 'hidden' },
  title: { alignSelf: 'center' },
  cards: { flexDirection: 'row', gap: s(4) },
});
