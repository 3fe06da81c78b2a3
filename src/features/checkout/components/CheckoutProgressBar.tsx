/*
 * Draws three numbered circles joined by two connectors and marks how far checkout has come. The
 * flags in the props are reduced to one step number, from which each circle and connector works
 * out its look. A timer then lights the current circle, after the bar leading to it has had time
 * to run.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useTimeout } from '#/core/hooks/useTimeout';
import { usePalette } from '#/core/store';
import { socialStatsTime, stringConstants } from '#/core/vocabulary';
import { ProgressBar, Text } from '#/ui';
import { CheckoutProgressBarStyles } from './CheckoutProgressBarStyles';

/**
 * The last flag that is set wins, so setting `inRegister` together with `inAddress` means step 2.
 */
type Props = {
  inRegister?: boolean;
  inAddress?: boolean;
  inPayment?: boolean;
  /** Shows the captions under the circles. */
  displayText?: boolean;
  /** Milliseconds until the current step's circle lights up. */
  progressBarTimer?: number;
};

const captions = [stringConstants.register, stringConstants.address, stringConstants.payment];

/** The three steps of a first order: registration, address, payment. */
export function CheckoutProgressBar({
  inRegister = false,
  inAddress = false,
  inPayment = false,
  displayText = true,
  progressBarTimer = socialStatsTime,
}: Props) {
  const styles = CheckoutProgressBarStyles(usePalette());
  const [arrived, setArrived] = useState(false);
  useTimeout(() => setArrived(true), progressBarTimer);

  // Gives 1 to 3, or 0 when no flag is set: then no circle is lit and the spoken label names no
  // step.
  const step = [inRegister, inAddress, inPayment].lastIndexOf(true) + 1;
  const circle = (number: number) => {
    // At step 2, circle 1 is lit at once, circle 2 when the timer fires, and circle 3 stays unlit.
    // Circle 1 never waits, as no connector leads to it.
    const isLit = number < step || (number === step && (arrived || number === 1));
    return (
      <View style={[styles.circle, isLit && styles.litCircle]}>
        <Text
          allowFontScaling={false}
          variant="textRegular10"
          style={isLit ? styles.litNumber : styles.number}
        >
          {number}
        </Text>
      </View>
    );
  };
  // Takes the number of the circle on its right. At step 2, the connector to 2 runs the animated
  // bar over its thin line, and the one to 3 shows the line alone; at step 3, the one to 2 is a
  // solid stroke.
  const connectorTo = (number: number) => (
    <View style={styles.connector}>
      <View style={number < step ? styles.stroke : styles.line} />
      {number === step && <ProgressBar inCheckout />}
    </View>
  );

  return (
    <View
      accessible
      role="progressbar"
      accessibilityLabel={step ? `Step ${step} of 3: ${captions[step - 1]}` : 'Checkout steps'}
      style={styles.container}
    >
      <View style={styles.row}>
        {circle(1)}
        {connectorTo(2)}
        {circle(2)}
        {connectorTo(3)}
        {circle(3)}
      </View>
      {displayText && (
        <View style={styles.captions}>
          {captions.map((caption) => (
            <Text key={caption} variant="textLight8" uppercase style={styles.caption}>
              {caption}
            </Text>
          ))}
        </View>
      )}
    </View>
  );
}
