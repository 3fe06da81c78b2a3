import { type RefObject, useEffect } from 'react';
import { BackHandler, type View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { useInFront } from './useInFront';

/** Routes the hardware back button to `onBack` while the layer is open. */
export function useModalLayer(_layer: RefObject<View | null>, isOpen: boolean, onBack?: () => void) {
  const back = useLatest(onBack);
  const inFront = useInFront();
  useEffect(() => {
    if (!isOpen || !inFront) return;
    const listener = BackHandler.addEventListener('hardwareBackPress', () => {
      back.current?.();
      return true;
    });
    return () => listener.remove();
  }, [isOpen, inFront, back]);
}
