import { useEffect, useState } from 'react';
import { minute } from '#/core/utils/timeUnits';
import type { Moment } from './useCountDown';
import { useLatest } from './useLatest';

/**
 * Calls back when a moment arrives, never earlier, and on a covered screen too. A moment before the mount is ignored;
 * a later one that the component learns of too late calls back at once.
 */
export function useOnReached(moment: Moment, callback?: () => void) {
  const latest = useLatest(callback);
  const [mountedAt] = useState(Date.now);
  const time = callback && moment ? new Date(moment).getTime() : 0;
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      const left = time - Date.now();
      // In steps, because a long timeout overflows, and drifts while the device sleeps.
      if (left > 0) timer = setTimeout(wait, Math.min(left, minute));
      else latest.current?.();
    };
    if (time > mountedAt) wait();
    return () => clearTimeout(timer);
  }, [time, mountedAt, latest]);
}
