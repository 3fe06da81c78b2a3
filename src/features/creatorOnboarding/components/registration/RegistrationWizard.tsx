/*
 * Walks a creator through three steps of the registration form and submits the result. The answers
 * live in the store, so they outlast the change of step, while the step number, error flags and
 * open option sheet are local state. Next validates the current step and either advances or
 * submits; Back returns a step or leaves the screen. A successful submission is stored before the
 * form is reset.
 */
import { useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { addFirebaseEvent, eventName, logFacebookEvent } from '#/core/analytics';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { goBack } from '#/core/navigation';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { svgIconsName } from '#/core/vocabulary';
import { logFailure } from '#/net';
import { IconButton, SocialBanner, Text, TextButton, TrackProgressBar } from '#/ui';
import { shieldSecondTap } from '#/ui/hooks/TapShield';
import { selectCreatorMetaData } from '../../creatorMetaData';
import { createCreatorRegistration } from '../../creatorRegistrationApi';
import { resetFormData, setAlreadyRegistered, updateFormData } from '../../creatorRegistrationSlice';
import {
  filterFormData,
  isFlagged,
  partialSubmission,
  validateStep1,
  validateStep2,
  validateStep3,
} from '../../registrationForm';
import type { FieldErrors, FormField, SelectionField } from '../../types';
import { isDecided, storeRegistration } from '../../useCreatorRegistrationStatus';
import { ContentDetails } from './ContentDetails';
import { creatorRegistrationStyles } from './CreatorRegistrationStyles';
import { OtherDetails } from './OtherDetails';
import { PersonalDetails } from './PersonalDetails';
import { WizardContext } from './RegistrationFields';
import { SelectionModal } from './SelectionModal';

/**
 * Order matters: step 1 uses index 0, and the last entry turns Next into Submit. A new step also
 * needs an entry in `trackProgressBarData`, which labels the progress bar separately.
 */
const steps = [
  { Fields: PersonalDetails, validate: validateStep1 },
  { Fields: OtherDetails, validate: validateStep2 },
  { Fields: ContentDetails, validate: validateStep3 },
];

export function RegistrationWizard() {
  const palette = usePalette();
  const styles = creatorRegistrationStyles(palette);
  const { top } = useSafeAreaInsets();
  const { dispatch, getState } = useAppStore();
  const { reg_page, form_data, trackProgressBarData } = useAppSelector(selectCreatorMetaData);
  const token = useAppSelector((state) => state.login.loginAccessToken);
  const [step, setStep] = useState(1);
  const [errors, setErrors] = useState<FieldErrors>({});
  const [selectionModalType, setSelectionModalType] = useState<SelectionField>();
  const [hasFailed, setFailed] = useState(false);
  const { Fields, validate } = steps[step - 1];
  const isLastStep = step === steps.length;
  // Reads the store at the moment of the call, so handlers get the latest answers without the
  // wizard rendering again on each keystroke.
  const currentForm = () => getState().creatorRegistration.formData;

  const scroller = useRef<ScrollView>(null);
  const offset = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    offset.value = contentOffset.y;
  });
  // The bar's background fades in over the first 20 units of scrolling: an offset of 5 gives an
  // opacity of 0.25. Clamping keeps it at 0 when the list is pulled down past its top and at 1
  // beyond 20.
  const barFill = useAnimatedStyle(() => ({ opacity: interpolate(offset.value, [0, 20], [0, 1], 'clamp') }));

  // Returning the same object for an unchanged message lets React skip the update, which matters
  // because each keystroke clears a flag. A cleared field keeps its key with undefined, so test
  // the value and not the key.
  const setError = (field: FormField, message?: string) =>
    setErrors((last) => (last[field] === message ? last : { ...last, [field]: message }));

  function showStep(next: number) {
    // The footer buttons keep their place between steps, so a quick second tap would land on the
    // next step's button.
    shieldSecondTap();
    setStep(next);
    // The steps share one scroll view, which would otherwise keep the previous step's offset.
    scroller.current?.scrollTo({ y: 0, animated: false });
  }

  const [submitForm, isSubmitting] = useSingleFlight(async () => {
    setFailed(false);
    try {
      // Anything thrown from here on ends in the catch, which shows the alert. The form is reset
      // only after the registration is stored, so a failed request keeps the answers for another
      // try.
      const registration = await createCreatorRegistration(filterFormData(currentForm()), token);
      storeRegistration(dispatch, registration);
      dispatch(setAlreadyRegistered(true));
      dispatch(resetFormData());
      // The answer can be a registration that was already decided. It is stored like any other but
      // not counted as a new success.
      if (isDecided(registration?.status)) return;
      logFacebookEvent(eventName.cp_registration_success, { date: new Date().toISOString() });
    } catch (error) {
      logFailure('creator registration', error);
      setFailed(true);
    }
  });

  function onPressNext() {
    if (isSubmitting) return;
    const found = validate(currentForm(), form_data);
    // Replaces the whole set, so flags that no longer apply disappear along with the new ones
    // being shown.
    setErrors(found);
    // Logged before the check below, so a press of Submit counts even when fields are flagged.
    if (isLastStep) addFirebaseEvent(eventName.creators_submit_onboarding_form);
    if (isFlagged(found)) return;
    if (isLastStep) submitForm();
    else showStep(step + 1);
  }

  // Serves both the arrow in the bar and the footer button. From step 1 it leaves the screen first
  // and then passes on the unfinished answers without waiting for the outcome.
  function onPressBack() {
    setFailed(false);
    if (step > 1) return showStep(step - 1);
    goBack();
    partialSubmission(currentForm(), token);
  }

  // Stores the option, clears the field's flag and closes the sheet. Option fields are read-only,
  // so this is where their flag goes away before the next validation.
  function choose(field: SelectionField, value: string) {
    dispatch(updateFormData({ [field]: value }));
    setError(field);
    setSelectionModalType(undefined);
  }

  return (
    <View style={styles.screen}>
      <Animated.ScrollView
        ref={scroller}
        onScroll={onScroll}
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { marginTop: top }]}
      >
        <Text variant="textSuper24" uppercase accessibilityRole="header" style={styles.centredText}>
          {reg_page.title}
        </Text>
        <SocialBanner
          data={reg_page.description}
          flipTimer={4000}
          flipDuration={1000}
          needHeight={false}
          containerStyle={styles.banner}
          textStyle={styles.bannerText}
        />
        <TrackProgressBar currentStep={step} data={trackProgressBarData} containerStyle={styles.tracker} />
        <WizardContext value={{ errors, setError, openOptions: setSelectionModalType }}>
          <Fields />
        </WizardContext>
      </Animated.ScrollView>
      <View style={[styles.bar, { paddingTop: top }]}>
        <Animated.View style={[styles.barFill, barFill]} />
        <IconButton
          accessibilityLabel="Go back"
          svgIconProps={{ name: svgIconsName.BorderChevronLeftSvg }}
          onPress={onPressBack}
          style={styles.back}
        />
      </View>
      {hasFailed && (
        <Text variant="textLight12" role="alert" style={styles.submitError}>
          Something went wrong, check details or try submitting again
        </Text>
      )}
      <View style={styles.buttons}>
        <TextButton
          title={step === 1 ? 'Close' : 'Back'}
          uppercase
          color={palette.primaryText}
          textColor={palette.primaryText}
          onPress={onPressBack}
          style={styles.button}
        />
        <TextButton
          title={isLastStep ? 'Submit' : 'Next'}
          uppercase
          variant="contained"
          color={palette.primaryText}
          textColor={palette.primaryBackground}
          showLoader={isSubmitting}
          onPress={onPressNext}
          style={styles.button}
        />
      </View>
      <SelectionModal
        field={selectionModalType}
        onChoose={choose}
        onClose={() => setSelectionModalType(undefined)}
      />
    </View>
  );
}
