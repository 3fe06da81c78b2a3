/*
 * Renders a numbered entry as two columns, a number and its text.
 */
import { StyleSheet, View } from 'react-native';
import { s, vs } from '#/core/theme';
import { Text } from '#/ui';

/** One line of a numbered list; `index` counts from 0. */
export function NumberedLine({ item, index }: { item: string; index: number }) {
  // Index 0 is shown as "1.".
  return (
    <View style={styles.line}>
      <Text variant="textLight12" style={styles.number}>{`${index + 1}.`}</Text>
      <Text variant="textLight12" style={styles.text}>
        {item}
      </Text>
    </View>
  );
}

/**
 * `flex: 1` keeps wrapped text in its own column, and `minWidth` lines up the texts of short
 * numbers.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', marginVertical: vs(4) },
  number: { minWidth: s(18), paddingRight: s(4) },
  text: { flex: 1 },
});
