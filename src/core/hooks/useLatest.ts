import { useEffect, useRef } from 'react';

/** A ref to the value from the latest render, for timers and listeners that outlive a render. */
export function useLatest<Value>(value: Value) {
  const latest = useRef(value);
  useEffect(() => {
    latest.current = value;
  });
  return latest;
}
