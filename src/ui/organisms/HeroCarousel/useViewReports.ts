import { useEffect, useRef } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { type HeroSlide, keyOf } from './slides';

/** How much of the carousel a slide must cover to count as seen. */
const coverage = 0.4;

type Options = {
  /** Where the carousel opens. */
  start: number;
  /** New slides are a report even when the one in view is the same. */
  onEveryChange: boolean;
  report: (slide: HeroSlide) => void;
};

/**
 * Reports the slide that a change of what is in view is about: the one that has come, else the one that has left. Call
 * the result with each position, in slides.
 */
export function useViewReports(slides: readonly HeroSlide[], { start, onEveryChange, report }: Options) {
  const seen = useRef(new Map<string, HeroSlide>());
  const position = useRef(start);

  const look = (at: number) => {
    position.current = at;
    const before = seen.current;
    const now = new Map(
      slides.flatMap((slide, index) =>
        1 - Math.abs(at - index) >= coverage ? [[keyOf(slide, index), slide] as const] : [],
      ),
    );
    seen.current = now;
    const [, changed] = [...now].find(([key]) => !before.has(key)) ??
      [...before].find(([key]) => !now.has(key)) ?? [''];
    if (changed) report(changed);
    return !!changed;
  };

  const latest = useLatest({ look, onEveryChange, report });
  useEffect(() => {
    const { current } = latest;
    const slide = slides[Math.round(position.current)];
    if (!current.look(position.current) && current.onEveryChange && slide) current.report(slide);
  }, [slides, latest]);
  return look;
}
