import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useAfterDelay } from '#/core/hooks/useAfterDelay';
import { goBack } from '#/core/navigation';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { getOneYearFromToday } from '#/core/utils/dates';
import { NavHeader, Text } from '#/ui';
import { useBackPress } from '#/ui/hooks/useBackPress';
import { GiftCardButton } from '../components/GiftCardButton';
import { GiftCardBuyStyles } from '../components/GiftCardBuyStyles';
import { GiftCardForm } from '../components/GiftCardForm';
import { GiftCardPreview } from '../components/GiftCardPreview';
import { GiftCardProgressBar } from '../components/GiftCardProgressBar';
import { GiftCardStyles } from '../components/GiftCardStyles';
import { GiftCardTerms } from '../components/GiftCardTerms';
import { amountOf } from '../giftCardOrder';
import { setSelectedGiftCardStyle } from '../giftCardSlice';
import { useGiftCard } from '../useGiftCard';
import { askToSignIn } from '../useSignInPrompt';

/** Absorbs the second tap of a double tap: each step has its Pay button where the step before had its own button. */
const TapShield = () => (useAfterDelay(400) ? null : <View style={StyleSheet.absoluteFill} />);

function StyleStep({ onDone }: { onDone: () => void }) {
  const styles = GiftCardBuyStyles(usePalette());
  const { dispatch, getState } = useAppStore();
  const chosen = useAppSelector((state) => state.giftCard.selectedGiftCardStyle);
  const [wasPressed, setPressed] = useState(false);

  function handleBuyNow() {
    addFirebaseEvent(eventName.gc_tap_buy_now);
    if (!getState().login.loginAccessToken) dispatch(askToSignIn());
    else if (chosen) onDone();
    else setPressed(true);
  }
  const title = (text: string) => (
    <Text variant="h3" uppercase accessibilityRole="header" style={styles.title}>
      {text}
    </Text>
  );

  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        {title('Select a Gift Card')}
        <GiftCardStyles
          selectedGiftCardStyle={chosen}
          handleOnPressGiftCardStyle={(style) => dispatch(setSelectedGiftCardStyle(style))}
        />
        {title('More Information')}
        <GiftCardTerms />
      </ScrollView>
      <View style={styles.footer}>
        {wasPressed && !chosen && (
          <Text variant="textBold12" role="alert" style={styles.styleError}>
            Please select a gift card
          </Text>
        )}
        <GiftCardButton title="Buy Now" onPress={handleBuyNow} />
      </View>
    </>
  );
}

export function GiftCardBuyPage() {
  const styles = GiftCardBuyStyles(usePalette());
  const { dispatch } = useAppStore();
  const chosen = useAppSelector((state) => state.giftCard.selectedGiftCardStyle);
  const { dropInitiation, ...form } = useGiftCard();
  const [step, setStep] = useState<'style' | 'details' | 'preview'>('style');
  // A link can open the landing page above this one, which clears the style.
  if (!chosen && step !== 'style') setStep('style');

  function handleOnBack() {
    dropInitiation();
    if (step !== 'style') return setStep(step === 'preview' ? 'details' : 'style');
    goBack();
    dispatch(setSelectedGiftCardStyle(null));
  }
  useBackPress(step !== 'style', handleOnBack);

  if (step === 'preview') {
    const amount = amountOf(form.formData);
    return (
      <GiftCardPreview
        image={chosen?.url}
        recipientName={form.formData.recipientName}
        note={form.formData.message}
        facts={{ amount, validity: getOneYearFromToday(), number: '*'.repeat(16) }}
        handleOnClickBack={handleOnBack}
        footer={
          <>
            <GiftCardButton
              title={`Pay ₹${amount}`}
              showLoader={form.isInitiating}
              onPress={() => form.createGiftCard()}
            />
            <TapShield />
          </>
        }
      />
    );
  }
  return (
    <View style={styles.screen}>
      <NavHeader
        headerTitle={step === 'style' ? 'Gift Card' : 'Enter Details'}
        headerRight={false}
        leftIconProps={{ onPress: handleOnBack }}
      />
      <GiftCardProgressBar currentStep={step === 'style' ? 1 : 2} />
      {step === 'style' ? (
        <StyleStep onDone={() => setStep('details')} />
      ) : (
        <GiftCardForm {...form} showPreview={() => setStep('preview')} />
      )}
      {step === 'details' && <TapShield />}
    </View>
  );
}
