import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * A browser pins parts one over the other, and the end of a higher one shows below the next. Here each stands in a
 * box with what follows it, and leaves with it.
 */
export function pinnedParts(children: ReactNode, stickyHeaderIndices?: number[]) {
  if (!stickyHeaderIndices || stickyHeaderIndices.length < 2) return { children, stickyHeaderIndices };
  const parts = Children.toArray(children);
  const groups = stickyHeaderIndices.map((place, index) => (
    <View key={place}>
      <View style={styles.pinned}>{parts[place]}</View>
      {parts.slice(place + 1, stickyHeaderIndices[index + 1])}
    </View>
  ));
  return { children: [parts.slice(0, stickyHeaderIndices[0]), groups] };
}

const styles = StyleSheet.create({
  // Browsers know it; the types are the phone's.
  pinned: { position: 'sticky' as 'relative', top: 0, zIndex: 10 },
});
