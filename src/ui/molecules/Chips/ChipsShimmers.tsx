import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { Shimmer } from '#/ui/atoms/Shimmer/Shimmer';
import { ChipsStyles } from './ChipsStyles';

const widths = [s(23), s(102), s(76), s(76), s(128)];

/** Loading placeholder for a row of chips. */
export function ChipsShimmers() {
  const styles = ChipsStyles(usePalette());
  return (
    <View style={styles.shimmers}>
      {widths.map((width, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the blocks never change
        <Shimmer key={index} width={width} height={vs(23)} style={styles.shimmer} />
      ))}
    </View>
  );
}
