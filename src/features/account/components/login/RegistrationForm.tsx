import { useRef, useState } from 'react';
import type { TextInput as NativeInput } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { dispatchAndWait, useAppStore, usePalette } from '#/core/store';
import { validateInput } from '#/core/utils/validation';
import { stringConstants as texts } from '#/core/vocabulary';
import { Text, TextInput } from '#/ui';
import { checkEmailExists, createCustomerDetails, sendEmailOTP } from '../../loginSlice';
import { CodeBoxes, codeLength, ResendCountdown } from './CodeEntry';
import { ErrorLine, FormButton, failureText } from './FormParts';
import { loginModalPageStyles } from './LoginModalStyles';
import { useEndSignInOnClose } from './useEndSignInOnClose';

type Values = { name: string; email: string };
type Errors = Partial<Values & { form: string }>;

function errorsOf({ name, email }: Values): Errors {
  const errors: Errors = {};
  if (!validateInput('name', name)) {
    errors.name = name.trim() ? `${texts.mandatoryField}. Please use English letters` : texts.mandatoryField;
  }
  if (!validateInput('email', email)) errors.email = email ? texts.emailError : texts.mandatoryField;
  return errors;
}

/** The form of both the sheet's last step and the Register screen. */
export function RegistrationForm({ uppercaseErrors }: { uppercaseErrors?: boolean }) {
  const styles = loginModalPageStyles(usePalette());
  const { dispatch, getState } = useAppStore();
  // Kept from the start: the sign-in sheet can open above the Register screen, with another number.
  const [{ loginMobileNumber: mobile_number, loginOTP }] = useState(() => getState().login);
  const [values, setValues] = useState<Values>({ name: '', email: '' });
  const [errors, setErrors] = useState<Errors>({});
  const [codesSent, setCodesSent] = useState(0);
  const [emailCode, setEmailCode] = useState('');
  const emailInput = useRef<NativeInput>(null);
  useEndSignInOnClose();
  const contact = { name: values.name.trim(), email: values.email.trim() };

  async function succeeds(request: Parameters<typeof dispatchAndWait>[1], what: string) {
    setErrors({});
    const outcome = await dispatchAndWait(dispatch, request);
    if (outcome.status === 'failure') setErrors({ form: failureText(outcome.error, what) });
    return outcome.status === 'success';
  }

  const [sendCode] = useSingleFlight(async () => {
    if (!(await succeeds(sendEmailOTP({ email: contact.email }), 'send the OTP'))) return;
    if (codesSent) addFirebaseEvent(eventName.login_otp_resend);
    setEmailCode('');
    setCodesSent(codesSent + 1);
  });

  async function register(proof: { otp: string } | { email_otp: string }) {
    const request = createCustomerDetails({ ...contact, mobile_number, ...proof });
    if (!(await succeeds(request, 'create your account')))
      addFirebaseEvent(eventName.ACCOUNT_REGISTER_EXCEPTION);
    else if (!getState().global.userId) setErrors({ email: texts.emailUsed });
  }

  const [submit, isBusy] = useSingleFlight(async () => {
    const found = errorsOf(contact);
    if (found.name || found.email) return setErrors(found);
    if (codesSent) {
      return emailCode.length === codeLength
        ? register({ email_otp: emailCode })
        : setErrors({ form: texts.inValidOTPError });
    }
    if (!(await succeeds(checkEmailExists(contact.email), 'check your email'))) return;
    await (getState().login.emailExists ? sendCode() : register({ otp: loginOTP }));
  });

  const field = (name: keyof Values) => ({
    label: texts[name],
    value: values[name],
    autoComplete: name,
    mainContainerStyle: styles.field,
    onSubmitEditing: submit,
    onChangeValue(value: string) {
      if (isBusy) return;
      setValues((held) => ({ ...held, [name]: value }));
      setErrors({});
      setCodesSent(0);
    },
  });

  return (
    <>
      <TextInput
        {...field('name')}
        maxLength={30}
        autoCapitalize="words"
        onSubmitEditing={values.email ? submit : () => emailInput.current?.focus()}
      />
      <ErrorLine text={errors.name ?? ''} uppercase={uppercaseErrors} />
      <TextInput
        label="Mobile number"
        placeholderValue="+91"
        value={mobile_number.slice(-10)}
        editable={false}
        mainContainerStyle={styles.field}
      />
      <ErrorLine text="" />
      <TextInput {...field('email')} ref={emailInput} keyboardType="email-address" />
      <ErrorLine text={errors.email ?? ''} uppercase={uppercaseErrors} />
      {codesSent > 0 && (
        <>
          <Text variant="textRegular12" style={styles.centred}>
            {texts.existingEmailText}
          </Text>
          <Text variant="textRegular12" style={styles.centred}>
            The account with this email then moves from its old mobile number to this one.
          </Text>
          <CodeBoxes key={`boxes ${codesSent}`} code={emailCode} onChange={setEmailCode} />
          <ResendCountdown key={codesSent} seconds={60}>
            <FormButton variant="text" title={texts.resendOTP} onPress={sendCode} />
          </ResendCountdown>
        </>
      )}
      {!!errors.form && <ErrorLine text={errors.form} />}
      <FormButton title={texts.continue} showLoader={isBusy} onPress={submit} />
    </>
  );
}
