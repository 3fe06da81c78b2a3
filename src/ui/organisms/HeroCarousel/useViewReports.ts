import { useEffect, useRef } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { type HeroSlide, keyOf } from './slides';

/** Fraction of the carousel that a slide must cover to count as seen. */
const coverage = 0.4;

type Options = {
  /** Initial slide index. */
  start: number;
  /** Reports on every change of `slides`, even if the visible slide is the same. */
  onEveryChange: boolean;
  report: (slide: HeroSlide) => void;
};

/**
 * On a visibility change, reports the slide that entered or, if none did, the one that left. Call the
 * returned function with each scroll position, measured in slides.
 */
export function useViewReports(slides: readonly HeroSlide[], { start, onEveryChange, report }: Options) {
  const seen = useRef(new Map<string, HeroSlide>());
  const position = useRef(start);

  const updateVisible = (at: number) => {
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

  const latest = useLatest({ updateVisible, onEveryChange, report });
  useEffect(() => {
    const { current } = latest;
    const slide = slides[Math.round(position.current)];
    if (!current.updateVisible(position.current) && current.onEveryChange && slide) current.report(slide);
  }, [slides, latest]);
  return updateVisible;
}
