import { type ReactNode, type Ref, useDeferredValue, useEffect, useImperativeHandle, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { pageStyle, usePointerPaging } from './pointerPaging';

export type PagerHandle = { goTo: (index: number, animated?: boolean) => void };

export type PagerProps<Item> = {
  pages: readonly Item[];
  /** Stays the same for the same record. */
  keyOf: (page: Item, index: number) => string;
  renderPage: (page: Item, index: number) => ReactNode;
  /** Of one page, and of the pager. */
  width: number;
  height: number;
  /** The page in view, held by the owner; the first one given is where the pager opens. */
  index: number;
  /** Half of the next page is in view. */
  onIndexChange: (index: number) => void;
  vertical?: boolean;
  /** Neither fingers nor the mouse turn the pages. */
  isLocked?: boolean;
  /** A finger or a mouse button is on it, or has left it. */
  onHold?: (isHeld: boolean) => void;
  /** At each step of the way, in points. */
  onScroll?: (offset: number) => void;
  ref?: Ref<PagerHandle>;
};

/** Further pages are empty boxes: neither their pictures nor their films are loaded. */
const drawnBeside = 2;

/** Pages side by side, or one below the other: a drag, a fling or a turn of the wheel moves on by one. */
export function Pager<Item>({
  pages,
  keyOf,
  renderPage,
  width,
  height,
  index,
  onIndexChange,
  vertical = false,
  isLocked = false,
  onHold,
  onScroll,
  ref,
}: PagerProps<Item>) {
  const scroller = useRef<ScrollView>(null);
  // The next pages are there already; what lies beyond them must not hold up the one that is coming in.
  const near = useDeferredValue(index);
  // The first render has only the visible page, so that the screen opens sooner.
  const beside = useDeferredValue(drawnBeside, 0);
  const length = vertical ? height : width;
  const last = pages.length - 1;
  const place = (page: number) => (vertical ? { x: 0, y: page * length } : { x: page * length, y: 0 });
  const clamp = (page: number) => Math.max(0, Math.min(page, last));

  const goTo = (page: number, animated = true) =>
    scroller.current?.scrollTo({ ...place(clamp(page)), animated });
  useImperativeHandle(ref, () => ({ goTo }));
  usePointerPaging(scroller, { length, vertical, isLocked, onHold });

  const first = useRef(index);
  // Browsers know no offset to start from.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only where it opens
  useEffect(() => {
    if (first.current) goTo(first.current, false);
  }, []);

  const latest = useLatest({ index, onIndexChange, onScroll });
  const move = ({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const offset = vertical ? contentOffset.y : contentOffset.x;
    const current = clamp(Math.round(offset / length));
    latest.current.onScroll?.(offset);
    if (current !== latest.current.index) latest.current.onIndexChange(current);
  };

  return (
    <ScrollView
      ref={scroller}
      horizontal={!vertical}
      pagingEnabled
      scrollEnabled={!isLocked}
      nestedScrollEnabled
      contentOffset={place(first.current)}
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={move}
      onTouchStart={() => onHold?.(true)}
      onTouchEnd={() => onHold?.(false)}
      onTouchCancel={() => onHold?.(false)}
      onScrollBeginDrag={() => onHold?.(true)}
      onScrollEndDrag={() => onHold?.(false)}
      style={{ width, height, flexGrow: 0 }}
    >
      {pages.map((page, each) => (
        <View key={keyOf(page, each)} style={[{ width, height }, pageStyle]}>
          {Math.abs(each - near) <= beside && renderPage(page, each)}
        </View>
      ))}
    </ScrollView>
  );
}
