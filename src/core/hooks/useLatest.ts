import { useEffect, useRef } from 'react';

/**
 * A ref to the value from the latest render, for timers, listeners and effects that must not restart with it.
 * Not `useEffectEvent`: React 19.2 never updates its callback inside a `memo` or `forwardRef` component.
 */
export function useLatest<Value>(value: Value) {
  const latest = useRef(value);
  useEffect(() => {
    latest.current = value;
  });
  return latest;
}
