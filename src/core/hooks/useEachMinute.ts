import { useRef, useSyncExternalStore } from 'react';
import { shallowEqual } from 'react-redux';
import { followClock } from '#/core/utils/clock';
import { minute } from '#/core/utils/timeUnits';

const listeners = new Set<() => void>();
let stopClock: (() => void) | undefined;

/** Returns the time until just after the next whole minute, because sales and delivery windows start and end on the minute. */
function tick() {
  for (const each of listeners) each();
  return minute - (Date.now() % minute) + 1;
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  stopClock ??= followClock(tick);
  return () => {
    listeners.delete(listener);
    if (listeners.size) return;
    stopClock?.();
    stopClock = undefined;
  };
}

/**
 * Re-evaluates `read` every minute. All callers share one timer and re-render only when their value changes,
 * because a long list has many of them.
 */
export function useEachMinute<Value>(read: () => Value): Value {
  const last = useRef<Value>(undefined);
  const current = () => {
    const value = read();
    if (!shallowEqual(last.current, value)) last.current = value;
    return last.current as Value;
  };
  return useSyncExternalStore(subscribe, current, current);
}
