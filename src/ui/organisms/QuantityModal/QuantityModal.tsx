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
  /** Something was picked. */
  callback: (value: Value) => void;
  numbers?: readonly Value[];
  /** What the owner has now; taken up at each opening. */
  defaultValue?: Value;
};

const upToFive = [1, 2, 3, 4, 5];

/** A sheet with a few values to pick one from, such as the quantity of a line in the bag. */
export function QuantityModal<Value extends number | string = number>({
  showModal = false,
  closeModal,
  callback,
  numbers = upToFive as unknown as readonly Value[],
  defaultValue,
}: QuantityModalProps<Value>) {
  const styles = QuantityModalStyles(usePalette());
  const [picked, setPicked] = useState(defaultValue ?? numbers[0]);
  useEffect(() => {
    if (showModal && defaultValue !== undefined) setPicked(defaultValue);
  }, [showModal, defaultValue]);

  const pick = (value: Value) => {
    setPicked(value);
    callback(value);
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
