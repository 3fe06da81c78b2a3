import { useEffect, useState } from 'react';
import { afterShown } from '#/platform/afterShown';

const messageTime = 3000;

/** State for an error line that clears itself after three seconds. The empty string means no message. */
export function useTimedMessage() {
  // An object, so that a repeated message restarts the timer.
  const [message, setMessage] = useState<{ text: string }>();
  useEffect(() => {
    if (message) return afterShown(messageTime, () => setMessage(undefined));
  }, [message]);
  return [message?.text ?? '', (text: string) => setMessage(text ? { text } : undefined)] as const;
}
