/*
 * Tracks the viewport height, scroll offset and opened section in refs, so that updating them
 * causes no render. The list must spread scrollerProps on its ScrollView and report every
 * section's layout, which is when scrolling is decided.
 */
import { useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

/**
 * Scrolls along as the most recently opened section grows, so that a section near the bottom does not expand
 * out of view.
 */
export function useOpenedInView() {
  const ref = useRef<ScrollView>(null);
  const top = useRef(0);
  const height = useRef(0);
  const opened = useRef<string>(undefined);

  return {
    scrollerProps: {
      ref,
      scrollEventThrottle: 16,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
        height.current = nativeEvent.layout.height;
      },
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        top.current = nativeEvent.contentOffset.y;
      },
    },
    setOpened: (section?: string) => {
      opened.current = section;
    },
    onSectionLayout:
      (section: string) =>
      ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
        // Brings the section's bottom into view, but never pushes its top out. In a viewport of
        // 600, a section at 500 that is 300 high gives 200; at 900 high it gives 500.
        const targetOffset = Math.min(layout.y, layout.y + layout.height - height.current);
        // Scrolls down only: a target at or above the current offset is already in view.
        if (section !== opened.current || targetOffset <= top.current) return;
        ref.current?.scrollTo({ y: targetOffset, animated: false });
      },
  };
}
