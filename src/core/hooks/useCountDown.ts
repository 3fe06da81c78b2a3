import { useEffect, useReducer } from 'react';
import { day, hour, minute, second } from '#/core/utils/timeUnits';

/** Texts of two or more digits; `days` only where the hours are broken into days. */
export type TimeLeft = { days?: string; hours: string; minutes: string; seconds: string };

/** Anything that a date can be made from. */
export type Moment = string | number | Date | null | undefined;

const timeOf = (moment: Moment) => (moment == null ? Number.NaN : new Date(moment).getTime());
const digits = (value: number) => String(Math.floor(value)).padStart(2, '0');

function clock(milliseconds: number) {
  return {
    hours: digits(milliseconds / hour),
    minutes: digits((milliseconds % hour) / minute),
    seconds: digits((milliseconds % minute) / second),
  };
}

export function timeLeft(end: Moment, hoursOnly = false, now = Date.now()): TimeLeft {
  const left = timeOf(end) - now;
  if (Number.isNaN(left)) return { days: '00', ...clock(0) };
  if (left <= 0) return clock(0);
  return hoursOnly || left < day ? clock(left) : { days: digits(left / day), ...clock(left % day) };
}

/** The time left until `end`, kept up to date every second until it is over, or for as long as someone looks. */
export function useCountDown(end: Moment, hoursOnly = false, isWatched = true): TimeLeft {
  const [, drawAgain] = useReducer((ticks: number) => ticks + 1, 0);
  const time = timeOf(end);

  useEffect(() => {
    if (!isWatched) return;
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      const left = time - Date.now();
      if (!(left > 0)) return;
      // Right after the digits have changed, so that a late tick neither skips a second nor holds one.
      timer = setTimeout(
        () => {
          drawAgain();
          wait();
        },
        (left % second) + 1,
      );
    };
    wait();
    return () => clearTimeout(timer);
  }, [time, isWatched]);

  return timeLeft(time, hoursOnly);
}
