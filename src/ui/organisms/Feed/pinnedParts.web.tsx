import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * CSS sticky headers overlap, so a taller one would show below the next. Wrapping each header with its
 * section makes it scroll away with that section.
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
  // `sticky` is valid on web but missing from React Native's types.
  pinned: { position: 'sticky' as 'relative', top: 0, zIndex: 10 },
});
