import { useEffect } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { captureBack } from '#/platform/backButton';
import { shieldTaps } from './TapShield';
import { useInFront } from './useInFront';

/** Routes Android's back key and the browser's back button to `onBack` while a layer is open, and absorbs taps when it opens and closes. */
export function useBackPress(isOpen: boolean, onBack?: () => void) {
  const back = useLatest(onBack);
  const inFront = useInFront();
  useEffect(() => {
    if (!isOpen || !inFront) return;
    shieldTaps();
    const release = captureBack(() => back.current?.());
    return () => {
      release();
      shieldTaps();
    };
  }, [isOpen, inFront, back]);
}
