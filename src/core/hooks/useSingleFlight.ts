import { useCallback, useRef, useState } from 'react';
import { useLatest } from './useLatest';

/**
 * Guards an async handler against a double press: a call while the previous one runs is ignored. Returns the guarded
 * handler and whether it is running. The handler deals with its own errors.
 */
export function useSingleFlight<Args extends unknown[]>(handler: (...args: Args) => Promise<unknown>) {
  const latest = useLatest(handler);
  // State alone would let a second press through before the next render.
  const isLocked = useRef(false);
  const [isRunning, setRunning] = useState(false);
  const run = useCallback(
    async (...args: Args) => {
      if (isLocked.current) return;
      isLocked.current = true;
      setRunning(true);
      try {
        await latest.current(...args);
      } finally {
        isLocked.current = false;
        setRunning(false);
      }
    },
    [latest],
  );
  return [run, isRunning] as const;
}
