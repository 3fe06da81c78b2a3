import { type RefObject, use, useEffect } from 'react';
import type { View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { FeedContext } from '../organisms/Feed/Feed';
import { measureTop } from '../organisms/Feed/measuring';

/**
 * Subscribes to the enclosing feed. On every scroll or resize, `onView` receives the viewport's range
 * relative to the top of `part`. Never called outside a feed.
 */
export function useInFeed(part: RefObject<View | null>, onView: (from: number, to: number) => void) {
  const feed = use(FeedContext);
  const latest = useLatest(onView);

  useEffect(() => {
    if (!feed) return;
    let top: number | undefined;
    const notify = () => {
      if (top !== undefined) latest.current(feed.offset - top, feed.offset - top + feed.height);
    };
    const measure = () => {
      const content = feed.content();
      if (!content || !part.current) return;
      measureTop(part.current, content, (y) => {
        top = y;
        notify();
      });
    };
    const listener = (change: 'moved' | 'resized') => (change === 'moved' ? notify() : measure());
    feed.listeners.add(listener);
    measure();
    return () => {
      feed.listeners.delete(listener);
    };
  }, [feed, part, latest]);
}
