import { useRef } from 'react';
import { AppState } from 'react-native';
import { onScreenFocus } from '#/core/navigation';
import { oncePainted } from '../utils/afterPaint';
import { useLatest } from './useLatest';

/**
 * Calls `callback` whenever the screen has gained focus, and when the app returns to the foreground on it. The first frame
 * comes before it, so that the tap that opens the screen does not wait for requests.
 */
export function useOnShown(callback: () => void) {
  const latest = useLatest(callback);
  onScreenFocus(() => {
    const cancel = oncePainted(() => latest.current());
    const subscription = AppState.addEventListener(
      'change',
      (state) => state === 'active' && latest.current(),
    );
    return () => {
      cancel();
      subscription.remove();
    };
  });
}

/** `useOnShown` without the first time, for a screen that already loads on mount. */
export function useOnReturn(callback: () => void) {
  const wasShown = useRef(false);
  useOnShown(() => {
    if (wasShown.current) callback();
    wasShown.current = true;
  });
}
