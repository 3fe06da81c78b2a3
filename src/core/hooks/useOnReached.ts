import { useEffect } from 'react';
import { minute } from '#/core/utils/timeUnits';
import type { Moment } from './useCountDown';
import { useLatest } from './useLatest';

/** Calls back when a future moment arrives, never earlier, and on a covered screen too. A past moment is ignored. */
export function useOnReached(moment: Moment, callback?: () => void) {
  const latest = useLatest(callback);
  const time = callback && moment ? new Date(moment).getTime() : 0;
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      const left = time - Date.now();
      // In steps, because a long timeout overflows, and drifts while the device sleeps.
      if (left > 0) timer = setTimeout(wait, Math.min(left, minute));
      else latest.current?.();
    };
    if (time > Date.now()) wait();
    return () => clearTimeout(timer);
  }, [time, latest]);
}
