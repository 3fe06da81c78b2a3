import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { screenHeight } from '#/core/vocabulary';
import { useScrollRest } from '#/ui/hooks/useScrollRest';
import type { FeedHandle } from '#/ui/organisms/Feed/Feed';

/** From here on the way back to the top is worth a button. */
const farDown = 1000;
/** Milliseconds. */
const settlingTime = 400;

/** Where a listing stands, how it is moved, and how much of its bar is out of the way. */
export function useListingScroll(barHeight: number) {
  const feed = useRef<FeedHandle>(null);
  const offset = useRef(0);
  const contentHeight = useRef(0);
  /** The share of the way at which the next layout begins. */
  const place = useRef<number>(undefined);
  /** Until then the list moves because its rows find their heights, not because somebody scrolls. */
  const settledAt = useRef(0);
  /** The part of the bar that is out of sight: it leaves on the way down and comes back on the way up. */
  const hidden = useSharedValue(0);
  const [isFarDown, setFarDown] = useState(false);

  const jump = (to: number) => feed.current?.scrollToOffset({ offset: to, animated: false });
  const rise = () => {
    // Only the last stretch is worth watching.
    if (offset.current > 3 * screenHeight) jump(2 * screenHeight);
    feed.current?.scrollToOffset({ offset: 0, animated: true });
  };

  // A list that is still being flung would win over the scroll to its top.
  const isWaiting = useRef(false);
  const { onScroll: noteMove, isMoving } = useScrollRest({
    onRest: () => {
      if (isWaiting.current) rise();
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
      noteMove();
    },
    onContentSizeChange: (_width: number, height: number) => {
      contentHeight.current = height;
      if (place.current === undefined) return;
      jump(place.current * height);
      place.current = undefined;
    },
    scrollToTop: () => {
      if (isMoving()) isWaiting.current = true;
      else rise();
    },
    /** Another list takes the place of this one. */
    startAtTop: () => {
      jump(0);
      hidden.value = 0;
    },
    /** The same products are laid out anew: the shopper goes on about where they were. */
    keepPlace: () => {
      if (!contentHeight.current) return;
      place.current = offset.current / contentHeight.current;
      settledAt.current = Date.now() + settlingTime;
    },
  };
}
