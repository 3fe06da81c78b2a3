import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { getColor } from '#/core/vocabulary';
import { Text } from '#/ui/atoms/Text/Text';
import { ProductCardStyles } from './ProductCardStyles';

const shown = 3;

/** The first colours of a product that has at least three, and how many more there are. */
export function ColourSwatches({ names }: { names: readonly string[] }) {
  const styles = ProductCardStyles(usePalette());
  if (names.length < shown) return null;
  return (
    <View accessible accessibilityLabel={`${names.length} colours`} style={styles.swatches}>
      {names.slice(0, shown).map((name, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two colours may bear one name
        <View key={index} style={[styles.swatch, { backgroundColor: getColor[name] }]} />
      ))}
      {names.length > shown && <Text variant="textLight10">+{names.length - shown}</Text>}
    </View>
  );
}
