/*
 * Opens QuantityModal from a button and shows the chosen value in the button's title. Picker owns
 * both pieces of state: the modal reports a choice through callback, and the new value returns to
 * it as defaultValue.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { TextButton } from '#/ui/atoms/TextButton/TextButton';
import { QuantityModal } from '#/ui/organisms/QuantityModal/QuantityModal';
import type { Example } from '../types';

function Picker<Value extends number | string>({ values, own }: { values?: Value[]; own: Value }) {
  const palette = usePalette();
  // True from the start, so the modal is asked to show as soon as the example mounts.
  const [isOpen, setOpen] = useState(true);
  // own seeds the state once; later values come from callback.
  const [value, setValue] = useState(own);
  return (
    <View style={{ flex: 1 }}>
      <TextButton
        variant="text"
        title={`${value}, change`}
        textColor={palette.primaryText}
        onPress={() => setOpen(true)}
      />
      <QuantityModal
        showModal={isOpen}
        closeModal={() => setOpen(false)}
        callback={setValue}
        numbers={values}
        defaultValue={value}
      />
    </View>
  );
}

export const title = 'QuantityModal';
export const examples: Example[] = [
  { name: 'Quantity', screen: true, Show: () => <Picker own={2} /> },
  { name: 'Texts', screen: true, Show: () => <Picker values={['Male', 'Female', 'Other']} own="Female" /> },
];
