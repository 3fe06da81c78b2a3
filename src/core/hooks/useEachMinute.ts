import { useRef, useSyncExternalStore } from 'react';
import { shallowEqual } from 'react-redux';

const listeners = new Set<() => void>();
let timer: ReturnType<typeof setInterval> | undefined;

function subscribe(listener: () => void) {
  listeners.add(listener);
  timer ??= setInterval(() => {
    for (const each of listeners) each();
  }, 60_000);
  return () => {
    listeners.delete(listener);
    if (listeners.size) return;
    clearInterval(timer);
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
