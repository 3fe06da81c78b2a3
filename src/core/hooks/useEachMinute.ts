import { useRef, useSyncExternalStore } from 'react';
import { shallowEqual } from 'react-redux';
import { minute } from '#/core/utils/timeUnits';

const listeners = new Set<() => void>();
let timer: ReturnType<typeof setTimeout> | undefined;

/** Sales and deliveries begin and end on whole minutes, so right after each of them it looks. */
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
 * Something that depends on the time of day, looked at again every minute. One timer serves everyone, and the
 * component draws again only when the answer is another one: a long list holds many of these.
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
