import { useState } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { usePalette } from '#/core/store';
import { validateInput } from '#/core/utils/validation';
import { stringConstants } from '#/core/vocabulary';
import { Text, TextInput } from '#/ui';
import { fetchSendOTP } from '../../loginSlice';
import { ErrorLine, FormButton } from './FormParts';
import { loginModalPageStyles } from './LoginModalStyles';
import { useAutoFocus } from './useAutoFocus';
import { useCodeRequest } from './useCodeRequest';

export function SendOTP({ onSent }: { onSent: () => void }) {
  const styles = loginModalPageStyles(usePalette());
  const [phone, setPhone] = useState('');
  const [error, setError] = useState('');
  const input = useAutoFocus();
  const { requestCode, captchaView } = useCodeRequest();

  const [submit, isBusy] = useSingleFlight(async () => {
    if (!phone) return setError(stringConstants.mandatoryField);
    if (!validateInput('phone', phone)) return setError(stringConstants.phoneNumberError);
    setError('');
    addFirebaseEvent(eventName.ACCOUNT_PHONE_VERIFY);
    const failure = await requestCode(fetchSendOTP, `+91${phone}`);
    if (failure) setError(failure);
    else onSent();
  });

  return (
    <>
      {captchaView}
      <Text variant="h3" uppercase accessibilityRole="header" style={styles.centred}>
        {stringConstants.loginHeader}
      </Text>
      <Text variant="textLight12" style={styles.subtitle}>
        {stringConstants.loginStatement}
      </Text>
      <TextInput
        ref={input}
        autoFocus
        label="Mobile number"
        digits="phone"
        autoComplete="tel-national"
        value={phone}
        onChangeValue={(text) => {
          setPhone(text);
          setError('');
        }}
        onSubmitEditing={submit}
        mainContainerStyle={styles.field}
      />
      <ErrorLine text={error} />
      <FormButton title={stringConstants.sendOTP} showLoader={isBusy} disabled={isBusy} onPress={submit} />
    </>
  );
}
