/*
 * Shows a bottom sheet with a radio group of values. The parent owns the open state, while the
 * sheet keeps the highlighted value itself. A pick is highlighted, reported and followed by a
 * request to close, and reopening puts the highlight back on the parent's value.
 */
import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { Text } from '#/ui/atoms/Text/Text';
import { Touchable } from '#/ui/atoms/Touchable/Touchable';
import { AnimatedBottomSheet } from '#/ui/molecules/AnimatedBottomSheet/AnimatedBottomSheet';
import { QuantityModalStyles } from './QuantityModalStyles';

export type QuantityModalProps<Value extends number | string> = {
  showModal?: boolean;
  closeModal: () => void;
  /** Called with the selected value. */
  callback: (value: Value) => void;
  /**
   * Values double as React keys, so they must be unique. The first is highlighted initially when
   * there is no `defaultValue`.
   */
  numbers?: readonly Value[];
  /** Current value; the selection resets to it each time the sheet opens. */
  defaultValue?: Value;
};

const upToFive = [1, 2, 3, 4, 5];

/** Sheet for picking one of a few values, such as the quantity of a bag item. */
export function QuantityModal<Value extends number | string = number>({
  showModal = false,
  closeModal,
  callback,
  numbers = upToFive as unknown as readonly Value[],
  defaultValue,
}: QuantityModalProps<Value>) {
  const styles = QuantityModalStyles(usePalette());
  const [picked, setPicked] = useState(defaultValue ?? numbers[0]);
  // Depending on `showModal` discards an earlier pick on reopening even if `defaultValue` is
  // unchanged. Without a `defaultValue`, the last pick stays highlighted.
  useEffect(() => {
    if (showModal && defaultValue !== undefined) setPicked(defaultValue);
  }, [showModal, defaultValue]);

  const pick = (value: Value) => {
    setPicked(value);
    callback(value);
    // Only asks the parent to close; the sheet stays open until `showModal` turns false.
    closeModal();
  };
  return (
    <AnimatedBottomSheet
      isOpen={showModal}
      backdropOnPress={closeModal}
      height={vs(264)}
      grabberPosition="header"
    >
      <ScrollView accessibilityRole="radiogroup">
        {numbers.map((value) => (
          <Touchable
            key={value}
            accessibilityRole="radio"
            aria-checked={value === picked}
            onPress={() => pick(value)}
            style={styles.row}
          >
            <Text variant="textMedium14" style={value === picked && styles.chosen}>
              {value}
            </Text>
          </Touchable>
        ))}
      </ScrollView>
    </AnimatedBottomSheet>
  );
}
