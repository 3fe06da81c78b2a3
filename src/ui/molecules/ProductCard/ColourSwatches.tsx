import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { getColor } from '#/core/vocabulary';
import { Text } from '#/ui/atoms/Text/Text';
import { ProductCardStyles } from './ProductCardStyles';

const shown = 3;

/** The first three colours and a count of the rest; renders nothing for fewer than three. */
export function ColourSwatches({ names }: { names: readonly string[] }) {
  const styles = ProductCardStyles(usePalette());
  if (names.length < shown) return null;
  return (
    <View accessible accessibilityLabel={`${names.length} colours`} style={styles.swatches}>
      {names.slice(0, shown).map((name, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: colour names can repeat
        <View key={index} style={[styles.swatch, { backgroundColor: getColor[name] }]} />
      ))}
      {names.length > shown && <Text variant="textLight10">+{names.length - shown}</Text>}
    </View>
  );
}
