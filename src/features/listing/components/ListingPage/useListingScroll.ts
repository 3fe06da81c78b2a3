import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { screenHeight } from '#/core/vocabulary';
import { useScrollRest } from '#/ui/hooks/useScrollRest';
import type { FeedHandle } from '#/ui/organisms/Feed/Feed';

/** Scroll offset from which the back-to-top button shows. */
const farDown = 1000;
/** Milliseconds. */
const settlingTime = 400;

/** Scroll position, scroll actions and the collapsing bar's offset of a listing. */
export function useListingScroll(barHeight: number) {
  const feed = useRef<FeedHandle>(null);
  const offset = useRef(0);
  const contentHeight = useRef(0);
  /** Scroll position to restore after a layout change, as a fraction of the content height. */
  const place = useRef<number>(undefined);
  /** Until this time, scroll events come from row layout and not from the shopper. */
  const settledAt = useRef(0);
  /** Hidden height of the bar: grows when scrolling down, shrinks when scrolling up. */
  const hidden = useSharedValue(0);
  const [isFarDown, setFarDown] = useState(false);

  const jump = (to: number) => feed.current?.scrollToOffset({ offset: to, animated: false });
  const animateToTop = () => {
    // Jump most of the distance and animate only the rest.
    if (offset.current > 3 * screenHeight) jump(2 * screenHeight);
    feed.current?.scrollToOffset({ offset: 0, animated: true });
  };

  // A running fling would override the scroll to the top, so that waits for it to end.
  const isWaiting = useRef(false);
  const { onScroll: trackScroll, isMoving } = useScrollRest({
    onRest: () => {
      if (isWaiting.current) animateToTop();
      isWaiting.current = false;
    },
  });

  return {
    feed,
    hidden,
    isFarDown,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const next = Math.max(nativeEvent.contentOffset.y, 0);
      const distance = Date.now() < settledAt.current ? 0 : next - offset.current;
      hidden.value = Math.min(Math.max(hidden.value + distance, 0), barHeight, next);
      offset.current = next;
      if (next !== farDown) setFarDown(next > farDown);
      trackScroll();
    },
    onContentSizeChange: (_width: number, height: number) => {
      contentHeight.current = height;
      if (place.current === undefined) return;
      jump(place.current * height);
      place.current = undefined;
    },
    scrollToTop: () => {
      if (isMoving()) isWaiting.current = true;
      else animateToTop();
    },
    /** Call when a new list replaces the current one. */
    startAtTop: () => {
      jump(0);
      hidden.value = 0;
    },
    /** Call when the grid changes, to keep roughly the same products in view. */
    keepPlace: () => {
      if (!contentHeight.current) return;
      place.current = offset.current / contentHeight.current;
      settledAt.current = Date.now() + settlingTime;
    },
  };
}
