import { useRef } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { dispatchAndWait, useAppDispatch } from '#/core/store';
import { capEndpoint } from '#/net';
import { appHash } from '#/platform/smsReader';
import { type fetchResendOTP, type fetchResendOTPCall, fetchSendOTP } from '../../loginSlice';
import { type CaptchaHandle, CaptchaWebView } from './CaptchaWebView';
import { failureText } from './FormParts';

export type CodeAction = typeof fetchSendOTP | typeof fetchResendOTP | typeof fetchResendOTPCall;

/** Render `captchaView`. `requestCode` resolves to '' once the code is sent, else to the line to show. */
export function useCodeRequest() {
  const dispatch = useAppDispatch();
  const captcha = useRef<CaptchaHandle>(null);

  async function requestCode(action: CodeAction, mobile_number: string) {
    const hash = action === fetchSendOTP ? await appHash() : undefined;
    // Last, because a form that has closed gets no token: its number must not replace that of the next one.
    const cap_token = await captcha.current?.getToken();
    if (!cap_token) return 'The security check failed. Check your connection and try again.';
    const outcome = await dispatchAndWait(dispatch, action({ mobile_number, cap_token, hash }));
    if (outcome.status === 'success') return '';
    addFirebaseEvent(eventName.ACCOUNT_LOGIN_EXCEPTION_SENDOTP);
    return failureText(outcome.status === 'failure' && outcome.error, 'send the OTP');
  }

  return { requestCode, captchaView: <CaptchaWebView ref={captcha} endpoint={capEndpoint} /> };
}
