import { createContext, type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import { ScrollView, type ScrollViewProps, type View } from 'react-native';
import { screenHeight } from '#/core/vocabulary';
import { pinnedParts } from './pinnedParts';

/** "moved": the feed scrolled. "resized": the positions of its children may have changed. */
type Change = 'moved' | 'resized';

/** Scroll state shared with the lists inside a feed. */
export type FeedView = {
  offset: number;
  height: number;
  listeners: Set<(change: Change) => void>;
  /** The scroll view's content container. */
  content: () => View | null;
};

export const FeedContext = createContext<FeedView | null>(null);

export type FeedHandle = {
  scrollToOffset: (to: { offset: number; animated?: boolean }) => void;
};

export type FeedProps = ScrollViewProps & { ref?: Ref<FeedHandle> };

type Scroller = ScrollView & { getInnerViewRef: () => View | null };

/**
 * Vertical scroll view for screens with product lists below other content. Nested lists scroll with it and
 * render only the rows near the viewport.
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
  const notify = (change: Change) => {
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
          notify('moved');
          onScroll?.(event);
        }}
        onLayout={(event) => {
          // On web, a covered screen reports a height of 0.
          view.height = event.nativeEvent.layout.height || view.height;
          notify('resized');
          onLayout?.(event);
        }}
        onContentSizeChange={(width, height) => {
          notify('resized');
          onContentSizeChange?.(width, height);
        }}
        {...pinnedParts(children, stickyHeaderIndices)}
      />
    </FeedContext>
  );
}
