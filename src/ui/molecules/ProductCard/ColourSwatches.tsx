import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { getColor } from '#/core/vocabulary';
import { Text } from '#/ui/atoms/Text/Text';
import { ProductCardStyles } from './ProductCardStyles';

const shown = 3;

/** The first three colours and a count of the rest; renders nothing for fewer than three names. */
export function ColourSwatches({ names }: { names: readonly string[] }) {
  const styles = ProductCardStyles(usePalette());
  if (names.length < shown) return null;
  // Shades of one colour share its name.
  const colours = [...new Set(names)];
  return (
    <View accessible accessibilityLabel={`${names.length} colours`} style={styles.swatches}>
      {colours.slice(0, shown).map((name) => (
        <View key={name} style={[styles.swatch, { backgroundColor: getColor[name] }]} />
      ))}
      {colours.length > shown && (
        <Text allowFontScaling={false} variant="textLight10">
          +{colours.length - shown}
        </Text>
      )}
    </View>
  );
}
