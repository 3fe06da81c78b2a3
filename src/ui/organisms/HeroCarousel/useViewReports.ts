import { useEffect, useRef } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { type HeroSlide, keyOf } from './slides';

/** How much of the carousel a slide must cover to count as seen. */
const coverage = 0.4;

/**
 * Tells which slide a change of what is in view is about: the one that has come, else the one that has left. Call the
 * result with each position, in slides.
 */
export function useViewReports(
  slides: readonly HeroSlide[],
  start: number,
  report: (slide: HeroSlide) => void,
) {
  const seen = useRef(new Map<string, HeroSlide>());
  const position = useRef(start);

  const look = (at = position.current) => {
    position.current = at;
    const before = seen.current;
    const now = new Map(
      slides.flatMap((slide, index) =>
        1 - Math.abs(at - index) >= coverage ? [[keyOf(slide, index), slide] as const] : [],
      ),
    );
    seen.current = now;
    const changed = [...now].find(([key]) => !before.has(key)) ?? [...before].find(([key]) => !now.has(key));
    if (changed) report(changed[1]);
  };

  const latest = useLatest(look);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other slides are a change as well
  useEffect(() => latest.current(), [slides, latest]);
  return look;
}
