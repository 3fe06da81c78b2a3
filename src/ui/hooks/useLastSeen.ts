import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { screenHeight } from '#/core/vocabulary';

/** Fraction of the viewport that a partly visible section must cover to count as seen. */
const minShare = 0.3;

/** Indices of the stacked sections that count as seen between offsets `from` and `to`. */
export function sectionsInView(heights: number[], from: number, to: number): number[] {
  let bottom = 0;
  return heights.flatMap((height, index) => {
    const top = bottom;
    bottom += height;
    const covered = Math.min(bottom, to) - Math.max(top, from);
    const isSeen = height > 0 && (covered >= height || covered >= minShare * (to - from));
    return isSeen ? [index] : [];
  });
}

/** Tracks the section that last scrolled into view; initially the first one. */
export function useLastSeen<Name extends string>(names: readonly Name[]) {
  const [lastSeen, setLastSeen] = useState(names[0]);
  const heights = useRef(new Map<Name, number>());
  const seen = useRef<Name[]>([names[0]]);
  const view = useRef({ offset: 0, height: screenHeight });

  const updateLastSeen = () => {
    // A section's offset is only known once all sections above it have been laid out.
    const unknown = names.findIndex((name) => !heights.current.has(name));
    const known = names.slice(0, unknown < 0 ? undefined : unknown);
    const { offset, height } = view.current;
    const now = sectionsInView(
      known.map((name) => heights.current.get(name) ?? 0),
      offset,
      offset + height,
    ).map((index) => names[index]);
    const arrived = now.find((name) => !seen.current.includes(name));
    seen.current = now;
    if (arrived) setLastSeen(arrived);
  };

  return {
    lastSeen,
    /** A section's top offset, and whether it has been scrolled past. */
    placeOf(name: Name) {
      const above = names.slice(0, names.indexOf(name));
      const top = above.reduce((sum, each) => sum + (heights.current.get(each) ?? 0), 0);
      return { top, isPassed: view.current.offset > top };
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      view.current.offset = nativeEvent.contentOffset.y;
      updateLastSeen();
    },
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      // On web, a covered screen reports a height of 0.
      if (nativeEvent.layout.height) view.current.height = nativeEvent.layout.height;
    },
    onSectionLayout: (name: Name) => (event: LayoutChangeEvent) => {
      heights.current.set(name, event.nativeEvent.layout.height);
      updateLastSeen();
    },
  };
}
