import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { dispatchAndWait, useAppSelector, useAppStore, usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { isRefusal, refusalMessage } from '#/net';
import { Text } from '#/ui';
import { fetchResendOTP, fetchResendOTPCall, fetchVerifyOTP } from '../../loginSlice';
import { CodeBoxes, codeLength, ResendCountdown } from './CodeEntry';
import { FormButton, failureText } from './FormParts';
import { loginModalPageStyles } from './LoginModalStyles';
import { type CodeAction, useCodeRequest } from './useCodeRequest';
import { useEndSignInOnClose } from './useEndSignInOnClose';
import { useSmsCode } from './useSmsCode';

export function VerifyOTP({ onUnknownNumber }: { onUnknownNumber: () => void }) {
  const palette = usePalette();
  const styles = loginModalPageStyles(palette);
  const store = useAppStore();
  const mobile_number = useAppSelector((state) => state.login.loginMobileNumber);
  const isDark = useAppSelector((state) => state.theme.mode === 'dark');
  const [code, setCode] = useState('');
  const [error, setError] = useState<{ text: string; canRetry?: boolean }>();
  const [resends, setResends] = useState(0);
  const [resending, setResending] = useState<string>();
  const { requestCode, captchaView } = useCodeRequest();
  useEndSignInOnClose();

  const [verify, isVerifying] = useSingleFlight(async (otp: string) => {
    setError(undefined);
    const outcome = await dispatchAndWait(store.dispatch, fetchVerifyOTP({ mobile_number, otp }));
    if (outcome.status === 'failure') {
      addFirebaseEvent(eventName.ACCOUNT_LOGIN_EXCEPTION_VERIFYOTP);
      setError({
        text: isRefusal(outcome.error)
          ? stringConstants.inValidOTPError
          : failureText(outcome.error, 'check the OTP'),
        canRetry: !isRefusal(outcome.error) && !refusalMessage(outcome.error),
      });
    } else if (outcome.status === 'success') {
      const { userId, showLoginModal } = store.getState().global;
      if (!userId && showLoginModal) onUnknownNumber();
    }
  });

  const enter = (digits: string) => {
    if (isVerifying) return;
    setCode(digits);
    if (digits.length === codeLength) verify(digits);
  };
  useSmsCode(enter, resends);

  const [resend] = useSingleFlight(async (action: CodeAction) => {
    setError(undefined);
    setResending(action.type);
    const failure = await requestCode(action, mobile_number);
    setResending(undefined);
    if (failure) return setError({ text: failure });
    addFirebaseEvent(
      action === fetchResendOTP ? eventName.login_otp_resend : eventName.login_otp_resend_voice,
    );
    setCode('');
    setResends((count) => count + 1);
  });
  const resendButton = (action: CodeAction, title: string, variant: 'contained' | 'outlined') => (
    <FormButton
      title={title}
      variant={variant}
      titleVariant="textMedium12"
      showLoader={resending === action.type}
      // The boxes take no new code until the one that is being checked has its verdict.
      disabled={isVerifying}
      onPress={() => resend(action)}
      style={[styles.resendButton, isVerifying && styles.unavailable]}
    />
  );

  return (
    <>
      {captchaView}
      <Text variant="h3" uppercase accessibilityRole="header" style={styles.centred}>
        {stringConstants.verifyOTP}
      </Text>
      <Text variant="textLight12" style={styles.subtitle}>
        Sent to +91 {mobile_number.slice(-10)}
      </Text>
      <CodeBoxes key={`boxes ${resends}`} code={code} onChange={enter} />
      <View style={styles.status}>
        {isVerifying && <ActivityIndicator size="small" color={palette.primaryText} />}
        <Text
          variant="textMedium12"
          accessibilityLiveRegion="polite"
          uppercase={error?.text === stringConstants.inValidOTPError}
          style={[styles.centred, error && styles.accent]}
        >
          {isVerifying ? 'Verifying otp...' : error?.text}
        </Text>
      </View>
      {error?.canRetry && code.length === codeLength ? (
        <FormButton title="Try again" onPress={() => verify(code)} />
      ) : (
        <ResendCountdown key={resends} seconds={15}>
          <Text variant="textLight12" style={styles.centred}>
            {stringConstants.didntGetOtp}
          </Text>
          <View style={styles.resendButtons}>
            {resendButton(fetchResendOTP, stringConstants.getViaSms, isDark ? 'outlined' : 'contained')}
            {resendButton(fetchResendOTPCall, stringConstants.getViaCall, isDark ? 'contained' : 'outlined')}
          </View>
        </ResendCountdown>
      )}
    </>
  );
}
