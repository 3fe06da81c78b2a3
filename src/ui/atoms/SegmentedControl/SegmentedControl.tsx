import { View } from 'react-native';
import type { Palette, TextVariant } from '#/core/theme';
import { Text } from '../Text/Text';
import { Touchable } from '../Touchable/Touchable';
import { SegmentedControlStyles } from './SegmentedControlStyles';

export type SegmentedControlProps = {
  options: string[];
  selectedIndex: number;
  /** Also called when the selected segment is pressed again. */
  onSelectionChange: (index: number) => void;
  headerVariant?: TextVariant;
  theme: Palette;
};

/** Controlled row of equal-width tabs; the selected one is underlined. */
export function SegmentedControl({
  options,
  selectedIndex,
  onSelectionChange,
  headerVariant = 'textBold14',
  theme,
}: SegmentedControlProps) {
  const styles = SegmentedControlStyles(theme);
  return (
    <View style={styles.row} accessibilityRole="tablist">
      {options.map((option, index) => {
        const isSelected = index === selectedIndex;
        return (
          <Touchable
            key={option}
            accessibilityRole="tab"
            aria-selected={isSelected}
            activeOpacity={0.7}
            onPress={() => onSelectionChange(index)}
            style={[styles.segment, isSelected && styles.selectedSegment]}
          >
            <Text variant={headerVariant} style={[styles.label, isSelected && styles.selectedLabel]}>
              {option}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}
