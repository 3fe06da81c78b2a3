import { useEffect, useState } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { carouselVideoTime } from '#/core/vocabulary';

/**
 * Calls `advance` after each slide's duration. The timer restarts on a slide change and on resume. Returns a
 * key that changes with each restart, for the progress bar.
 */
export function useAutoAdvance(isRunning: boolean, index: number, advance: () => void) {
  const latest = useLatest(advance);
  const [run, setRun] = useState({ isRunning, count: 0 });
  if (run.isRunning !== isRunning) setRun({ isRunning, count: run.count + (isRunning ? 1 : 0) });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the timer restarts for each slide
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => latest.current(), carouselVideoTime);
    return () => clearInterval(timer);
  }, [isRunning, index, latest]);

  return `${index} ${run.count}`;
}
