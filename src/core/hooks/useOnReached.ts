import { useEffect, useState } from 'react';
import { followClock } from '#/core/utils/clock';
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
    if (!(time > mountedAt)) return;
    return followClock(() => {
      const left = time - Date.now();
      if (left > 0) return left;
      latest.current?.();
    });
  }, [time, mountedAt, latest]);
}
