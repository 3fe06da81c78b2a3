/*
 * Shows Toast with a button that hides it or brings it back. Shown holds the visibility, which the
 * button toggles and onHide clears, so the button's title stays in step when the toast reports
 * that it hides.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { TextButton } from '#/ui/atoms/TextButton/TextButton';
import { Toast, type ToastProps } from '#/ui/molecules/Toast/Toast';
import type { Example } from '../types';

/**
 * isVisible, onHide and duration follow the spread below, so an example cannot change them;
 * message and showDarkBackground pass through.
 */
function Shown(props: ToastProps) {
  const palette = usePalette();
  const [isVisible, setVisible] = useState(true);
  return (
    <View style={{ height: vs(120) }}>
      <TextButton
        variant="text"
        textColor={palette.primaryText}
        title={isVisible ? 'Hide' : 'Show'}
        onPress={() => setVisible(!isVisible)}
      />
      <Toast {...props} isVisible={isVisible} onHide={() => setVisible(false)} duration={5000} />
    </View>
  );
}

export const title = 'Toast';
export const examples: Example[] = [
  { name: 'Plain', Show: () => <Shown /> },
  {
    name: 'A long message',
    Show: () => <Shown message="Wishlisted! We’ll notify you when the style launches" />,
  },
  {
    name: 'Dark',
    Show: () => <Shown showDarkBackground message="Purchase at least one item to receive the free gift" />,
  },
];
