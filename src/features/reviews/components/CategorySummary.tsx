/*
 * Shows the summary text of a product type as HTML, followed by a row of stars for each named
 * rating. Each value is also printed with one decimal, so 4 reads 4.0.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { ServerText, Stars, Text } from '#/ui';
import type { CategorySummary as Summary } from '../types';
import { reviewsPageStyles } from './ReviewsStyles';

/** Summary of the reviews of a product type. */
export function CategorySummary({ summary, ratings }: Summary) {
  const styles = reviewsPageStyles(usePalette());
  // Without a summary the ratings are left out too. The hook stays above this return so that it
  // runs on every render.
  if (!summary) return null;
  return (
    <View style={styles.strip}>
      <Text variant="textMedium14" accessibilityRole="header">
        What customers say
      </Text>
      <ServerText html={summary} variant="textLight12" />
      {Object.entries(ratings).map(([name, value]) => (
        <View key={name} style={styles.mark}>
          <Text variant="textLight12" style={styles.markName}>
            {name}
          </Text>
          <Stars rating={value} size={12} />
          <Text variant="textLight12">{value.toFixed(1)}</Text>
        </View>
      ))}
    </View>
  );
}
