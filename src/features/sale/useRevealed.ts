import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { screenHeight } from '#/core/vocabulary';

/**
 * Number of sections to render: one at first, and one more whenever the end of the content comes near the
 * viewport. This keeps the first paint cheap. Pass the returned handlers to the feed.
 */
export function useRevealed(total: number) {
  const [revealed, setRevealed] = useState(1);
  const view = useRef({ offset: 0, height: screenHeight, content: 0 });

  const revealIfNearEnd = () => {
    const { offset, height, content } = view.current;
    if (content - offset - height <= height / 2) {
      setRevealed((count) => Math.min(count + 1, total));
    }
  };
  // A section that has nothing to show does not change the height of the page.
  // biome-ignore lint/correctness/useExhaustiveDependencies: after each section, once it has been laid out
  useEffect(() => {
    const frame = requestAnimationFrame(revealIfNearEnd);
    return () => cancelAnimationFrame(frame);
  }, [revealed]);

  return {
    revealed,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      view.current.offset = nativeEvent.contentOffset.y;
      revealIfNearEnd();
    },
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      view.current.height = nativeEvent.layout.height || view.current.height;
    },
    onContentSizeChange(_width: number, height: number) {
      view.current.content = height;
      revealIfNearEnd();
    },
  };
}
