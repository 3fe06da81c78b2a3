import { useEffect, useState } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { carouselVideoTime } from '#/core/vocabulary';

/**
 * Calls `advance` when a slide has had its time. A slide's time starts when it comes into view, and again when the
 * carousel runs on after a stop; the result changes with each start, for the bar that shows the time.
 */
export function useAutoAdvance(isRunning: boolean, index: number, advance: () => void) {
  const latest = useLatest(advance);
  const [run, setRun] = useState({ isRunning, count: 0 });
  if (run.isRunning !== isRunning) setRun({ isRunning, count: run.count + (isRunning ? 1 : 0) });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each slide has its whole time
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => latest.current(), carouselVideoTime);
    return () => clearInterval(timer);
  }, [isRunning, index, latest]);

  return `${index} ${run.count}`;
}
