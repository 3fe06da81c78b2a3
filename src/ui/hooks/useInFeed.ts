import { type RefObject, use, useEffect } from 'react';
import type { View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { FeedContext } from '../organisms/Feed/Feed';

/**
 * Follows the feed that a part of a screen lies in: `onView` hears which stretch of the part is on the screen,
 * measured from the part's top, at every turn of the scroll. Outside a feed it hears nothing.
 */
export function useInFeed(part: RefObject<View | null>, onView: (from: number, to: number) => void) {
  const feed = use(FeedContext);
  const latest = useLatest(onView);

  useEffect(() => {
    if (!feed) return;
    let top: number | undefined;
    const look = () => {
      if (top !== undefined) latest.current(feed.offset - top, feed.offset - top + feed.height);
    };
    const place = () => {
      const content = feed.content();
      if (!content) return;
      part.current?.measureLayout(content, (_x, y) => {
        top = y;
        look();
      });
    };
    const listener = (change: 'moved' | 'resized') => (change === 'moved' ? look() : place());
    feed.listeners.add(listener);
    place();
    return () => {
      feed.listeners.delete(listener);
    };
  }, [feed, part, latest]);
}
