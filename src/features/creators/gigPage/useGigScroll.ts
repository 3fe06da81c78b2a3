import { useEffect, useRef } from 'react';
import type { ScrollView, View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { vs } from '#/core/theme';

const commentsDelay = 1000;

/** Scrolls the gig page to its top and to its sections; to the comments once, a second after `showComments` turns true. */
export function useGigScroll(showComments: boolean) {
  const scrollRef = useRef<ScrollView>(null);
  const contentRef = useRef<View>(null);
  const commentsRef = useRef<View>(null);
  /** For the share-and-earn step that holds the link or the proof input. */
  const inputRef = useRef<View>(null);
  const hasShownComments = useRef(false);

  const scrollTo = (y: number) => scrollRef.current?.scrollTo({ y, animated: true });

  function reveal(section: View | null) {
    if (contentRef.current) section?.measureLayout(contentRef.current, (_, y) => scrollTo(y - vs(8)));
  }

  // The newest entries come first, so scrolling to the end would hide the comment that a notification announced.
  const scrollToComments = useLatest(() => {
    hasShownComments.current = true;
    reveal(commentsRef.current);
  });
  useEffect(() => {
    if (!showComments || hasShownComments.current) return;
    const timer = setTimeout(() => scrollToComments.current(), commentsDelay);
    return () => clearTimeout(timer);
  }, [showComments, scrollToComments]);

  return {
    scrollRef,
    contentRef,
    commentsRef,
    inputRef,
    scrollToTop: () => scrollTo(0),
    scrollToInput: () => (inputRef.current ? reveal(inputRef.current) : scrollTo(400)),
  };
}
