import { createContext, type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import { ScrollView, type ScrollViewProps, type View } from 'react-native';
import { screenHeight } from '#/core/vocabulary';
import { pinnedParts } from './pinnedParts';

/** "moved": the feed was scrolled. "resized": its parts may stand elsewhere now. */
type Change = 'moved' | 'resized';

/** What long lists inside a feed know of it. */
export type FeedView = {
  offset: number;
  height: number;
  listeners: Set<(change: Change) => void>;
  /** Everything that the feed scrolls, as one view. */
  content: () => View | null;
};

export const FeedContext = createContext<FeedView | null>(null);

export type FeedHandle = {
  scrollToOffset: (to: { offset: number; animated?: boolean }) => void;
};

export type FeedProps = ScrollViewProps & { ref?: Ref<FeedHandle> };

type Scroller = ScrollView & { getInnerViewRef: () => View | null };

/**
 * The vertical scroller of screens that show products below other things. The lists in it scroll with it, and draw
 * only what is near the visible part.
 */
export function Feed({
  ref,
  children,
  stickyHeaderIndices,
  onScroll,
  onLayout,
  onContentSizeChange,
  ...rest
}: FeedProps) {
  const scroller = useRef<Scroller>(null);
  const view = useMemo<FeedView>(
    () => ({
      offset: 0,
      height: screenHeight,
      listeners: new Set(),
      content: () => scroller.current?.getInnerViewRef?.() ?? null,
    }),
    [],
  );
  const tell = (change: Change) => {
    for (const listener of view.listeners) listener(change);
  };
  useImperativeHandle(ref, () => ({
    scrollToOffset: ({ offset, animated = true }) => scroller.current?.scrollTo({ y: offset, animated }),
  }));

  return (
    <FeedContext value={view}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        {...rest}
        ref={scroller}
        onScroll={(event) => {
          view.offset = event.nativeEvent.contentOffset.y;
          tell('moved');
          onScroll?.(event);
        }}
        onLayout={(event) => {
          // A covered screen has no height in the browser.
          view.height = event.nativeEvent.layout.height || view.height;
          tell('resized');
          onLayout?.(event);
        }}
        onContentSizeChange={(width, height) => {
          tell('resized');
          onContentSizeChange?.(width, height);
        }}
        {...pinnedParts(children, stickyHeaderIndices)}
      />
    </FeedContext>
  );
}
