import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { screenHeight } from '#/core/vocabulary';

/** The share of the screen that a section has to cover to be seen, unless all of it shows. */
const minShare = 0.3;

/** Which of the sections that stand below one another are seen between two heights. */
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

/** Names the section that the shopper came to last while scrolling; the first one before anything was scrolled. */
export function useLastSeen<Name extends string>(names: readonly Name[]) {
  const [lastSeen, setLastSeen] = useState(names[0]);
  const heights = useRef(new Map<Name, number>());
  const seen = useRef<Name[]>([names[0]]);
  const view = useRef({ offset: 0, height: screenHeight });

  const look = () => {
    // Where a section stands is known once all above it have been laid out.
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
    /** Where a section begins, and whether the shopper has scrolled past that. */
    placeOf(name: Name) {
      const above = names.slice(0, names.indexOf(name));
      const top = above.reduce((sum, each) => sum + (heights.current.get(each) ?? 0), 0);
      return { top, isPassed: view.current.offset > top };
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      view.current.offset = nativeEvent.contentOffset.y;
      look();
    },
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      // A covered screen has no height in the browser.
      if (nativeEvent.layout.height) view.current.height = nativeEvent.layout.height;
    },
    /** Each section says how high it is. */
    onSectionLayout: (name: Name) => (event: LayoutChangeEvent) => {
      heights.current.set(name, event.nativeEvent.layout.height);
      look();
    },
  };
}
