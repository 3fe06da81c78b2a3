import { useCallback, useRef } from 'react';

/** Lets a call through only when `delay` milliseconds have passed since the last one it let through. */
export function useThrottle<Arguments extends unknown[]>(
  action: (...args: Arguments) => void,
  delay: number,
) {
  const last = useRef(0);
  return useCallback(
    (...args: Arguments) => {
      const now = Date.now();
      if (now - last.current < delay) return;
      last.current = now;
      action(...args);
    },
    [action, delay],
  );
}
