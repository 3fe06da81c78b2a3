import { useEffect } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { onSms, startSmsReader } from '#/platform/smsReader';

/** Reads the code from an incoming SMS. The reader serves one message, so it restarts whenever `resends` changes. */
export function useSmsCode(onCode: (code: string) => void, resends: number) {
  const latest = useLatest(onCode);
  // biome-ignore lint/correctness/useExhaustiveDependencies: restarts the reader for each resend
  useEffect(() => {
    let isActive = true;
    let unsubscribe: (() => void) | undefined;
    async function start(triesLeft: number) {
      const hasStarted = await startSmsReader().catch((error) => {
        addFirebaseEvent(eventName.OTP_LISTENER_FAILED, { error: String(error) });
        return false;
      });
      if (!isActive) return;
      if (hasStarted) {
        unsubscribe = onSms((text) => {
          const code = /\d{4}/.exec(text)?.[0];
          if (code) latest.current(code);
        });
      } else if (triesLeft > 1) {
        setTimeout(() => isActive && start(triesLeft - 1), 1000);
      }
    }
    start(3);
    return () => {
      isActive = false;
      unsubscribe?.();
    };
  }, [latest, resends]);
}
