import { AppState } from 'react-native';
import { minute } from './timeUnits';

/**
 * Calls `tick` now, again after the milliseconds that it returns, and whenever the app comes back to the front, until
 * it returns undefined. A phone stops timers while another app is in front, so `tick` has to read the time from the
 * clock. Returns a function that stops it.
 */
export function followClock(tick: () => number | undefined) {
  let isStopped = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const run = () => {
    // An event that is being emitted still reaches a listener removed meanwhile.
    if (isStopped) return;
    clearTimeout(timer);
    const delay = tick();
    if (delay === undefined) stop();
    // In steps, because a long timeout overflows.
    else if (!isStopped) timer = setTimeout(run, Math.min(delay, minute));
  };
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') run();
  });
  const stop = () => {
    isStopped = true;
    clearTimeout(timer);
    subscription.remove();
  };
  run();
  return stop;
}
