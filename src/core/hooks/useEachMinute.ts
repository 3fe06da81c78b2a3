import { useRef, useSyncExternalStore } from 'react';
import { shallowEqual } from 'react-redux';
import { minute } from '#/core/utils/timeUnits';

const listeners = new Set<() => void>();
let timer: ReturnType<typeof setTimeout> | undefined;

/** Fires just after each whole minute, because sales and delivery windows start and end on the minute. */
function scheduleTick() {
  timer = setTimeout(
    () => {
      scheduleTick();
      for (const each of listeners) each();
    },
    minute - (Date.now() % minute) + 1,
  );
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  if (timer === undefined) scheduleTick();
  return () => {
    listeners.delete(listener);
    if (listeners.size) return;
    clearTimeout(timer);
    timer = undefined;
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
