import { useCallback, useEffect, useRef } from 'react';
import { useLatest } from '#/core/hooks/useLatest';

/** Longer than a late frame, shorter than anyone waits. */
const restTime = 150;

/**
 * Tells when a list begins to move and when it has come to rest. Browsers send no events for drags and flings, so this
 * goes by the scroll events alone, on the phone as well: call `onScroll` at each of them.
 */
export function useScrollRest({ onBegin, onRest }: { onBegin?: () => void; onRest?: () => void }) {
  const begin = useLatest(onBegin);
  const rest = useLatest(onRest);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const onScroll = useCallback(() => {
    if (timer.current === undefined) begin.current?.();
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      timer.current = undefined;
      rest.current?.();
    }, restTime);
  }, [begin, rest]);
  const isMoving = useCallback(() => timer.current !== undefined, []);

  return { onScroll, isMoving };
}
