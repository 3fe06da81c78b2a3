import { addListener, getHash, getOtp, removeListener } from 'react-native-otp-verify';

/** Android hands an SMS to the app only if it ends with this hash. */
export const appHash = (): Promise<string | undefined> =>
  getHash().then(
    ([hash]) => hash,
    () => undefined,
  );

/** Resolves to whether the reader has started. It stops by itself after one message. */
export const startSmsReader = () => getOtp();

export function onSms(listener: (text: string) => void): () => void {
  addListener(listener);
  return removeListener;
}
