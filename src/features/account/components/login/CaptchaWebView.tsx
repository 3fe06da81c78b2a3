import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { afterShown } from '#/platform/afterShown';
import { CaptchaFrame } from './CaptchaFrame';
import { loginModalPageStyles } from './LoginModalStyles';

export type CaptchaHandle = {
  /** Resolves to a token for one request, or to '' after two errors or a timeout. Never rejects. */
  getToken: () => Promise<string>;
};

type Call = { resolve: (token: string) => void; isRetry: boolean };

const timeout = 15_000;

function parse(text: string): { event?: string; token?: string } {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}

/** Every attempt loads the page anew, so a widget that once failed to load does not block later attempts. */
export function CaptchaWebView({ endpoint, ref }: { endpoint: string; ref: Ref<CaptchaHandle> }) {
  const styles = loginModalPageStyles(usePalette());
  const [call, setCall] = useState<Call>();
  useImperativeHandle(ref, () => ({
    getToken: () => new Promise((resolve) => setCall({ resolve, isRetry: false })),
  }));

  useEffect(() => {
    if (!call) return;
    return afterShown(timeout, () => {
      call.resolve('');
      setCall(undefined);
    });
  }, [call]);

  if (!call) return null;
  const onMessage = (text: string) => {
    const { event, token = '' } = parse(text);
    if (event === 'error' && !call.isRetry) {
      setCall({ ...call, isRetry: true });
    } else if (event === 'error' || (event === 'solve' && token)) {
      call.resolve(token);
      setCall(undefined);
    }
  };
  return (
    <View aria-hidden style={styles.captcha}>
      <CaptchaFrame key={String(call.isRetry)} endpoint={endpoint} onMessage={onMessage} />
    </View>
  );
}
