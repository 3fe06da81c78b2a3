import { useCallback, useEffect, useRef } from 'react';
import { useLatest } from '#/core/hooks/useLatest';

/** Idle time in ms that ends a scroll: longer than a dropped frame, too short to notice. */
const restTime = 150;

/**
 * Detects the start and end of scrolling from scroll events alone, because browsers send no drag or momentum
 * events. Call `onScroll` on every scroll event.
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
