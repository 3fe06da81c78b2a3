import { useRef, useSyncExternalStore } from 'react';
import { shallowEqual } from 'react-redux';
import { minute } from '#/core/utils/timeUnits';

const listeners = new Set<() => void>();
let timer: ReturnType<typeof setTimeout> | undefined;

/** Fires just after each whole minute, because sales and delivery windows start and end on the minute. */
function wait() {
  timer = setTimeout(
    () => {
      wait();
      for (const each of listeners) each();
    },
    minute - (Date.now() % minute) + 1,
  );
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  if (timer === undefined) wait();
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
export function useEachMinute<Answer>(read: () => Answer): Answer {
  const last = useRef<Answer>(undefined);
  const current = () => {
    const answer = read();
    if (!shallowEqual(last.current, answer)) last.current = answer;
    return last.current as Answer;
  };
  return useSyncExternalStore(subscribe, current, current);
}
