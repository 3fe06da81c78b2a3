import { useEffect, useRef, useState } from 'react';
import { Keyboard, TextInput as NativeInput, ScrollView, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useAppDispatch, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { doubleVibrationHaptic } from '#/core/utils/haptics';
import { NumberedLine } from '#/features/account/components/NumberedLine';
import { Text, TextInput, Touchable } from '#/ui';
import { amountOf } from '../giftCardOrder';
import { setGiftCardFormData } from '../giftCardSlice';
import { customChip, giftCardAmounts } from '../giftCardTables';
import { errorsOf, type FormErrors, validateCustomAmount } from '../giftCardValidation';
import type { GiftCardFormData } from '../types';
import { GiftCardButton } from './GiftCardButton';
import { GiftCardBuyStyles } from './GiftCardBuyStyles';

type Props = {
  formData: GiftCardFormData;
  setFormData: (form: GiftCardFormData) => void;
  showPreview: () => void;
  createGiftCard: () => void;
  isInitiating: boolean;
};

const notes = [
  "Gift card can't be cancelled",
  "Recipient's details can't be changed after purchase of gift card as it is sent immediately after the payment.",
];

/** Lets the keyboard open or close before the form scrolls. */
const scrollDelay = 500;

const isTyped = (amount: string) =>
  !!amount && !giftCardAmounts.some(({ value }) => value !== customChip && value === amount);

/** An acceptable amount shows as it will be charged, to the paisa. */
function payTitle(form: GiftCardFormData) {
  if (!form.amount) return 'Pay';
  return `Pay ₹ ${validateCustomAmount(form.amount) ? form.amount : amountOf(form)}`;
}

function useDelayedScroll() {
  const scroller = useRef<ScrollView>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  function scrollTo(y: number) {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => scroller.current?.scrollTo({ y }), scrollDelay);
  }
  return { scroller, scrollTo };
}

export function GiftCardForm({ formData, setFormData, showPreview, createGiftCard, isInitiating }: Props) {
  const palette = usePalette();
  const styles = GiftCardBuyStyles(palette);
  const dispatch = useAppDispatch();
  const { scroller, scrollTo } = useDelayedScroll();
  const [errors, setErrors] = useState<FormErrors>({});
  const [showCustomAmount, setShowCustomAmount] = useState(isTyped(formData.amount));
  const clearError = (name: keyof FormErrors) => setErrors((shown) => ({ ...shown, [name]: undefined }));

  function handleAmountChange(value: string) {
    clearError('amount');
    setShowCustomAmount(value === customChip);
    setFormData({ ...formData, amount: value === customChip ? '' : value });
  }

  function handleButtonClick(isPreview: boolean) {
    Keyboard.dismiss();
    const found = errorsOf(formData, showCustomAmount);
    setErrors(found);
    if (found.amount || found.customAmount) return scrollTo(0);
    if (Object.keys(found).length) {
      doubleVibrationHaptic();
      return scrollTo(vs(180));
    }
    dispatch(setGiftCardFormData(formData));
    if (!isPreview) return createGiftCard();
    addFirebaseEvent(eventName.gc_tap_preview);
    showPreview();
  }

  const field = (name: keyof GiftCardFormData, error: keyof FormErrors) => ({
    value: formData[name],
    onChangeValue: (text: string) => setFormData({ ...formData, [name]: text }),
    handleOnFocus: () => clearError(error),
    error: !!errors[error],
    errorMessage: errors[error],
  });
  const title = (text: string) => (
    <Text variant="h3" accessibilityRole="header" style={styles.title}>
      {text}
    </Text>
  );

  return (
    <>
      <ScrollView ref={scroller} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {title('Select Amount')}
        <View role="radiogroup" style={styles.chips}>
          {giftCardAmounts.map(({ id, value, label }) => {
            const isChosen = value === customChip ? showCustomAmount : value === formData.amount;
            return (
              <Touchable
                key={id}
                accessibilityRole="radio"
                aria-checked={isChosen}
                onPress={() => handleAmountChange(value)}
                style={[styles.chip, isChosen && styles.chosenChip]}
              >
                <Text isTight variant="textMedium14" uppercase style={isChosen && styles.chosenChipText}>
                  {label}
                </Text>
              </Touchable>
            );
          })}
        </View>
        {!!errors.amount && (
          <Text variant="textMedium10" role="alert" style={[styles.inset, styles.error]}>
            {errors.amount}
          </Text>
        )}
        {showCustomAmount && (
          <TextInput
            label="Enter custom amount"
            {...field('amount', 'customAmount')}
            // The amounts above are written like "₹ 3,000".
            onChangeValue={(text) => setFormData({ ...formData, amount: text.replace(/[₹,\s]/g, '') })}
          />
        )}

        {title('Who do you want to send it to?')}
        <TextInput
          label="Recipient Name"
          autoCapitalize="words"
          {...field('recipientName', 'recipientName')}
        />
        <TextInput label="Phone" digits="phone" {...field('phoneNumber', 'phoneNumber')} />
        <TextInput label="Email" keyboardType="email-address" {...field('email', 'email')} />

        {title('Enter note')}
        <NativeInput
          accessibilityLabel="Note"
          placeholder="Write a message..."
          placeholderTextColor={palette.grey}
          multiline
          numberOfLines={8}
          value={formData.message}
          onChangeText={(message) => setFormData({ ...formData, message })}
          onFocus={() => scrollTo(vs(200))}
          style={styles.note}
        />

        {title('Please Note')}
        <View style={styles.inset}>
          {notes.map((note, index) => (
            <NumberedLine key={note} item={note} index={index} />
          ))}
        </View>
      </ScrollView>
      <View style={[styles.footer, styles.buttonPair]}>
        <GiftCardButton
          title="Preview"
          variant="outlined"
          onPress={() => handleButtonClick(true)}
          style={styles.grow}
        />
        <GiftCardButton
          title={payTitle(formData)}
          showLoader={isInitiating}
          onPress={() => handleButtonClick(false)}
          style={styles.grow}
        />
      </View>
    </>
  );
}
