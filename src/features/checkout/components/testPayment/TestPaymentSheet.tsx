/*
 * Shows a pending test payment and passes the shopper's decision on. It keeps no state: `step`
 * selects what the middle of the sheet shows, and the buttons call `decidePayment` or
 * `closePaymentSheet`, after which new props bring the next step. The amount, the label and the
 * close button stay in place throughout.
 */
import { ActivityIndicator, View } from 'react-native';
import { usePalette } from '#/core/store';
import { formatRupees } from '#/core/utils';
import { closePaymentSheet, decidePayment, type PaymentSheet } from '#/platform/testPayment';
import { Text } from '#/ui/atoms/Text/Text';
import { TextButton } from '#/ui/atoms/TextButton/TextButton';
import { FullScreen } from '#/ui/molecules/FullScreen/FullScreen';
import { TestPaymentSheetStyles } from './TestPaymentSheetStyles';

/**
 * The keys are the two waiting steps, so `progress[step]` needs no fallback once the condition has
 * narrowed `step`.
 */
const progress = {
  sending: 'Contacting the bank…',
  checking: 'No response from the bank yet. We keep checking, and you will not be charged twice.',
};

/** Plays the bank's part of a payment: the shopper decides how it ends. */
export function TestPaymentSheet({ amount, label, step, message }: PaymentSheet) {
  const palette = usePalette();
  const styles = TestPaymentSheetStyles(palette);
  // The look shared by Decline, Over the limit and Close. `as const` keeps `titleVariant` a
  // literal type, which a plain string would lose when spread into the buttons.
  const outlined = {
    color: palette.primaryText,
    textColor: palette.primaryText,
    titleVariant: 'button2Caps',
  } as const;

  // The amount arrives in hundredths, hence the division: 124950 becomes 1249.5 and reads
  // ₹1249.50. The live region stays mounted while its content changes, so that screen readers can
  // announce each step. Closing remains possible while a decision is being sent, and going back
  // does the same as the button. The longer accessibility label tells that button apart from
  // others named Close.
  return (
    <FullScreen label="Test payment" onBack={closePaymentSheet} style={styles.backdrop}>
      <View style={styles.sheet}>
        <View style={styles.mark}>
          <Text variant="textBold12" uppercase accessibilityRole="header" style={styles.markText}>
            Test payment
          </Text>
          <Text variant="textRegular12" style={styles.markText}>
            No real money moves
          </Text>
        </View>
        <Text variant="textBold30" style={styles.amount}>
          {formatRupees(amount / 100)}
        </Text>
        <Text variant="textRegular14" numberOfLines={2} style={styles.centred}>
          {label}
        </Text>

        <View style={styles.body} aria-live="polite">
          {step === 'choosing' && (
            <>
              <TextButton
                title="Approve"
                variant="contained"
                titleVariant="button1"
                color={palette.primaryText}
                textColor={palette.buttonTitle}
                style={styles.button}
                onPress={() => decidePayment('approve')}
              />
              <View style={styles.row}>
                <TextButton
                  {...outlined}
                  title="Decline"
                  style={[styles.button, styles.half]}
                  onPress={() => decidePayment('decline')}
                />
                <TextButton
                  {...outlined}
                  title="Over the limit"
                  style={[styles.button, styles.half]}
                  onPress={() => decidePayment('over_limit')}
                />
              </View>
            </>
          )}
          {(step === 'sending' || step === 'checking') && (
            <>
              <ActivityIndicator color={palette.primaryText} />
              <Text variant="textRegular14" style={styles.centred}>
                {progress[step]}
              </Text>
            </>
          )}
          {step === 'refused' && (
            <>
              <Text variant="textMedium16" style={styles.centred}>
                {message}
              </Text>
              <Text variant="textRegular14" style={styles.centred}>
                Nothing was charged for this attempt.
              </Text>
            </>
          )}
        </View>
        <TextButton
          {...outlined}
          title="Close"
          accessibilityLabel="Close test payment"
          variant="text"
          style={styles.button}
          onPress={closePaymentSheet}
        />
      </View>
    </FullScreen>
  );
}
