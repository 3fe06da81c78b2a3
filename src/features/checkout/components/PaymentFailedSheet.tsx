/*
 * Shows why a payment failed and offers two ways on. The message alone drives the sheet: with text
 * it is open, and with undefined or an empty string it is closed. Choosing another method does the
 * same as pressing the backdrop, since both call onClose, while the retry button calls onRetry.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { stringConstants } from '#/core/vocabulary';
import { AnimatedBottomSheet, Text, TextButton } from '#/ui';
import { PaymentPageStyles } from './PaymentPageStyles';

/**
 * Neither callback closes the sheet by itself; it goes away only when the parent clears `message`.
 */
type Props = {
  /** Undefined while the sheet is closed. */
  message?: string;
  onRetry: () => void;
  onClose: () => void;
};

export function PaymentFailedSheet({ message, onRetry, onClose }: Props) {
  const palette = usePalette();
  const styles = PaymentPageStyles(palette);
  // Spread first into both buttons, so props written after it win.
  const button = { titleVariant: 'button1', color: palette.primaryText, style: styles.button } as const;
  return (
    <AnimatedBottomSheet
      isOpen={!!message}
      backdropOnPress={onClose}
      height={vs(300)}
      needKeyboardHeight={false}
    >
      <View style={styles.failure}>
        <Text variant="h2" uppercase accessibilityRole="header" style={styles.centred}>
          {stringConstants.paymentFailed}
        </Text>
        <Text variant="textLight12" style={styles.failureMessage}>
          {message}
        </Text>
        <TextButton
          {...button}
          title={stringConstants.tryAnother}
          textColor={palette.primaryText}
          onPress={onClose}
        />
        <TextButton
          {...button}
          title={stringConstants.retry}
          variant="contained"
          textColor={palette.buttonTitle}
          onPress={onRetry}
        />
      </View>
    </AnimatedBottomSheet>
  );
}
