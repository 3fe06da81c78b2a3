import { useCallback, useSyncExternalStore } from 'react';
import { followClock } from '#/core/utils/clock';
import { day, hour, minute, second } from '#/core/utils/timeUnits';

/** Strings of two or more digits; `days` is absent in hours-only mode. */
export type TimeLeft = { days?: string; hours: string; minutes: string; seconds: string };

export type Moment = string | number | Date | null | undefined;

const timeOf = (moment: Moment) => (moment == null ? Number.NaN : new Date(moment).getTime());
export const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');

function clock(milliseconds: number) {
  return {
    hours: twoDigits(milliseconds / hour),
    minutes: twoDigits((milliseconds % hour) / minute),
    seconds: twoDigits((milliseconds % minute) / second),
  };
}

export function timeLeft(end: Moment, hoursOnly = false, now = Date.now()): TimeLeft {
  const left = timeOf(end) - now;
  if (Number.isNaN(left)) return { days: '00', ...clock(0) };
  if (left <= 0) return clock(0);
  return hoursOnly || left < day ? clock(left) : { days: twoDigits(left / day), ...clock(left % day) };
}

/** Time left until `end`, updated every second until it is reached; paused while `isWatched` is false. */
export function useCountDown(end: Moment, hoursOnly = false, isWatched = true): TimeLeft {
  const time = timeOf(end);
  const subscribe = useCallback(
    (onTick: () => void) => {
      if (!isWatched) return () => {};
      return followClock(() => {
        onTick();
        const left = time - Date.now();
        // Just after the second changes, so that timer drift neither skips nor repeats a second.
        if (left > 0) return (left % second) + 1;
      });
    },
    [time, isWatched],
  );
  const secondsLeft = useSyncExternalStore(subscribe, () => Math.floor((time - Date.now()) / second));
  return timeLeft(secondsLeft * second, hoursOnly, 0);
}
