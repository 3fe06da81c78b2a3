/*
 * Draws the steps of a gift card purchase as numbered circles joined by lines, lit up to and
 * including the current step. Each step draws its own circle and the two half lines beside it, and
 * screen readers get the row as one progress bar with a single label.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { CheckoutProgressBarStyles } from '#/features/checkout/components/CheckoutProgressBarStyles';
import { Text } from '#/ui';
import { giftCardProgressBarData as steps } from '../giftCardTables';
import { GiftCardBuyStyles } from './GiftCardBuyStyles';

/** `currentStep` counts from 1. */
export function GiftCardProgressBar({ currentStep }: { currentStep: number }) {
  // `currentStep` must lie between 1 and the number of steps, as the label reads the text at
  // `currentStep - 1`.
  const palette = usePalette();
  const styles = GiftCardBuyStyles(palette);
  const circles = CheckoutProgressBarStyles(palette);

  /** Half of the line that leads to this step; blank before the first circle and after the last. */
  const lineTo = (step: number) => {
    // With `currentStep` 2 of 3, both halves between circles 1 and 2 come from `lineTo(2)` and are
    // thick, and both between 2 and 3 from `lineTo(3)` and are thin. `lineTo(1)` and `lineTo(4)`
    // draw nothing but still take up space, which keeps the outer circles centred.
    const line = step <= currentStep ? styles.thickLine : styles.thinLine;
    return <View style={[styles.grow, step > 1 && step <= steps.length && line]} />;
  };
  return (
    <View
      accessible
      role="progressbar"
      accessibilityLabel={`Step ${currentStep} of ${steps.length}: ${steps[currentStep - 1].text}`}
      style={styles.progress}
    >
      {steps.map(({ text, value }) => (
        <View key={value} style={styles.step}>
          <View style={styles.track}>
            {lineTo(value)}
            <View style={[circles.circle, value <= currentStep && circles.litCircle]}>
              <Text
                allowFontScaling={false}
                variant="textRegular10"
                style={value <= currentStep ? circles.litNumber : circles.number}
              >
                {value}
              </Text>
            </View>
            {lineTo(value + 1)}
          </View>
          <Text variant="textLight10" style={styles.caption}>
            {text}
          </Text>
        </View>
      ))}
    </View>
  );
}
