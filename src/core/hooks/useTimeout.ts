import { useEffect } from 'react';
import { afterShown } from '#/platform/afterShown';
import { useLatest } from './useLatest';

/** Calls `callback` once, `delay` ms after mount or after `isActive` turns true. Cancelled on unmount or when it turns false. */
export function useTimeout(callback: () => void, delay: number, isActive = true) {
  const latest = useLatest(callback);
  useEffect(() => {
    if (isActive) return afterShown(delay, () => latest.current());
  }, [delay, isActive, latest]);
}
