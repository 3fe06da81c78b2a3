/*
 * Takes a pincode, checks its format and hands it to `onSubmit`. The digits and the format error
 * live in the component, while progress and the outcome of the check come back through the
 * clickPost slice. When not editable, the whole box is one button that opens the modal.
 */
import { useState } from 'react';
import { ActivityIndicator, Keyboard, Platform, TextInput, View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { digitsOf, validateInput } from '#/core/utils/validation';
import { stringConstants } from '#/core/vocabulary';
import { Text, Touchable } from '#/ui';
import type { ClickPostState } from '../clickPostSlice';
import { DeliveryCheckerStyles } from './DeliveryCheckerStyles';

type PincodeBoxProps = {
  /** Changing this value clears the field. */
  reset?: unknown;
  editable: boolean;
  /** Called on tap when the box is read-only. */
  openModal?: () => void;
  onSubmit: (pincode: string) => void;
};

const length = 6;
const placeholder = `${length}-digit pincode`;

/**
 * `isError` has to be tested first: a new check or a success leaves `isUnserved` as it was, so
 * that flag means something only together with an error.
 */
function problemOf({ isError, isUnserved, enteredPincode }: ClickPostState): string {
  if (!isError) return '';
  if (!isUnserved) return 'Could not check delivery. Check your connection and try again.';
  // A failed check by position may carry no pincode, and the slice then stores an empty one.
  const place = enteredPincode || 'your location';
  return `${stringConstants.deliveryEstimateError}${place}. ${stringConstants.deliveryTryAgain}`;
}

/** Pincode input with the result of the last check. */
export function PincodeBox({ reset, editable, openModal, onSubmit }: PincodeBoxProps) {
  const palette = usePalette();
  const styles = DeliveryCheckerStyles(palette);
  // This flag is shared, so a check started from a saved address or the device's position shows
  // the spinner here as well.
  const isChecking = useAppSelector((state) => state.clickPost.loading);
  const problem = useAppSelector((state) => problemOf(state.clickPost));
  const [pincode, setPincode] = useState('');
  const [isInvalid, setInvalid] = useState(false);
  const [lastReset, setLastReset] = useState(reset);
  // Runs during render, so React renders again with the empty field before showing the old digits.
  // Storing the new value first ends the loop. The comparison is by identity, so an object built
  // anew on each parent render would clear the field every time.
  if (reset !== lastReset) {
    setLastReset(reset);
    setPincode('');
  }

  const type = (text: string) => {
    const digits = digitsOf(text);
    setPincode(digits);
    // Typing withdraws only the format error; a problem from the last check stays until the slice
    // changes.
    setInvalid(false);
    // The on-screen keyboard would cover the result; on the web the field must keep focus.
    if (digits.length === length && Platform.OS !== 'web') Keyboard.dismiss();
  };
  const submit = () => {
    const isValid = validateInput('zip', pincode);
    setInvalid(!isValid);
    if (isValid) onSubmit(pincode);
  };
  // The format error wins, since the stored problem belongs to an earlier check.
  const error = isInvalid ? stringConstants.pinCodeError : problem;

  const frame = [styles.pincode, !!pincode && styles.pincodeInUse];
  const button = <Text variant="textBold14">{stringConstants.apply}</Text>;
  return (
    <>
      {editable ? (
        <View style={frame}>
          <TextInput
            accessibilityLabel="Pincode"
            placeholder={placeholder}
            placeholderTextColor={palette.descriptionText}
            value={pincode}
            onChangeText={type}
            onFocus={() => setInvalid(false)}
            onSubmitEditing={submit}
            keyboardType="number-pad"
            returnKeyType="done"
            autoComplete="postal-code"
            style={styles.field}
          />
          {isChecking ? (
            <View style={styles.apply}>
              <ActivityIndicator size="small" color={palette.primaryText} accessibilityLabel="Checking" />
            </View>
          ) : (
            <Touchable accessibilityLabel="Apply pincode" onPress={submit} style={styles.apply}>
              {button}
            </Touchable>
          )}
        </View>
      ) : (
        <Touchable accessibilityLabel="Enter pincode" onPress={openModal} style={frame}>
          <Text variant="textLight14" style={styles.placeholder}>
            {placeholder}
          </Text>
          <View style={styles.apply}>{button}</View>
        </Touchable>
      )}
      {!!error && (
        <Text variant="textRegular12" accessibilityLiveRegion="polite" role="alert" style={styles.error}>
          {error}
        </Text>
      )}
    </>
  );
}
