import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { screenHeight } from '#/core/vocabulary';

/**
 * How many of a page's sections there are to draw: the first at once, each further one when the end of those before
 * it comes near. The first paint has little to do that way. Give the result's handlers to the feed.
 */
export function useRevealed(total: number) {
  const [revealed, setRevealed] = useState(1);
  const view = useRef({ offset: 0, height: screenHeight, content: 0 });

  const look = () => {
    const { offset, height, content } = view.current;
    if (content - offset - height <= height / 2) {
      setRevealed((count) => Math.min(count + 1, total));
    }
  };
  // A section that has nothing to show does not change the height of the page.
  // biome-ignore lint/correctness/useExhaustiveDependencies: after each section, once it has been laid out
  useEffect(() => {
    const frame = requestAnimationFrame(look);
    return () => cancelAnimationFrame(frame);
  }, [revealed]);

  return {
    revealed,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      view.current.offset = nativeEvent.contentOffset.y;
      look();
    },
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      view.current.height = nativeEvent.layout.height || view.current.height;
    },
    onContentSizeChange(_width: number, height: number) {
      view.current.content = height;
      look();
    },
  };
}
