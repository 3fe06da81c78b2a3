import { useEffect } from 'react';
import { useLatest } from './useLatest';

/** Calls `callback` once, `delay` ms after mount or after `isActive` turns true. Cancelled on unmount or when it turns false. */
export function useTimeout(callback: () => void, delay: number, isActive = true) {
  const latest = useLatest(callback);
  useEffect(() => {
    if (!isActive) return;
    const timer = setTimeout(() => latest.current(), delay);
    return () => clearTimeout(timer);
  }, [delay, isActive, latest]);
}
