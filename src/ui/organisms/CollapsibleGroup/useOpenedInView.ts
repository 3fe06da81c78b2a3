import { useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

/**
 * The last sections of a scroller open below its lower edge, where nobody would see it. With this it moves along while
 * the section that was opened last grows.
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
        const wanted = Math.min(layout.y, layout.y + layout.height - height.current);
        if (section !== opened.current || wanted <= top.current) return;
        ref.current?.scrollTo({ y: wanted, animated: false });
      },
  };
}
