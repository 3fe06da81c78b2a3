import { useEffect, useRef } from 'react';

/** For timers and listeners that outlive a drawing: always holds what the last drawing was given. */
export function useLatest<Value>(value: Value) {
  const latest = useRef(value);
  useEffect(() => {
    latest.current = value;
  });
  return latest;
}
