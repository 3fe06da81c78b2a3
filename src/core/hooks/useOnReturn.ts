import { useRef } from 'react';
import { AppState } from 'react-native';
import { onScreenFocus } from '#/core/navigation';
import { useLatest } from './useLatest';

/** Calls `callback` whenever the screen gains focus, and when the app returns to the foreground on it. */
export function useOnShown(callback: () => void) {
  const latest = useLatest(callback);
  onScreenFocus(() => {
    latest.current();
    const subscription = AppState.addEventListener(
      'change',
      (state) => state === 'active' && latest.current(),
    );
    return () => subscription.remove();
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
