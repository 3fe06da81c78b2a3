import { useCallback, useRef } from 'react';

/** Drops calls made within `delay` milliseconds of the last accepted call. */
export function useThrottle<Arguments extends unknown[]>(
  action: (...args: Arguments) => void,
  delay: number,
) {
  const last = useRef(0);
  return useCallback(
    (...args: Arguments) => {
      const now = Date.now();
      const passed = now - last.current;
      // Negative once the phone's clock has been set back.
      if (passed >= 0 && passed < delay) return;
      last.current = now;
      action(...args);
    },
    [action, delay],
  );
}
