import { ActivityIndicator, View } from 'react-native';
import { usePalette } from '#/core/store';
import { PaymentPageStyles } from './PaymentPageStyles';

/** Covers a payment page whose controls would ignore a press. */
export function PaymentBusy() {
  const palette = usePalette();
  return (
    <View style={PaymentPageStyles(palette).overlay}>
      <ActivityIndicator accessibilityLabel="Please wait" color={palette.white} />
    </View>
  );
}
