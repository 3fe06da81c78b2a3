import { type ReactNode, type Ref, useDeferredValue, useEffect, useImperativeHandle, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { fullScreenStyle, pageStyle, usePointerPaging } from './pointerPaging';

export type PagerHandle = { goTo: (index: number, animated?: boolean) => void };

export type PagerProps<Item> = {
  pages: readonly Item[];
  /** Must be stable for the same item. */
  keyOf: (page: Item, index: number) => string;
  renderPage: (page: Item, index: number) => ReactNode;
  /** Size of each page and of the pager. */
  width: number;
  height: number;
  /** Current page, held by the parent; its initial value is the starting page. */
  index: number;
  /** Called once half of another page is visible. */
  onIndexChange: (index: number) => void;
  vertical?: boolean;
  /** A vertical pager with nothing that scrolls around it. Rows in its pages need `fullScreenStyle`. */
  isFullScreen?: boolean;
  /** Disables paging by touch and mouse. */
  isLocked?: boolean;
  /** Called when a touch or mouse drag starts and ends. */
  onHold?: (isHeld: boolean) => void;
  /** Called on every scroll event with the offset in points. */
  onScroll?: (offset: number) => void;
  ref?: Ref<PagerHandle>;
};

/** Pages rendered on each side of the current one; the rest stay empty so that their media does not load. */
const renderDistance = 2;

/** Horizontal or vertical pager; each drag, fling or wheel gesture moves one page. */
export function Pager<Item>({
  pages,
  keyOf,
  renderPage,
  width,
  height,
  index,
  onIndexChange,
  vertical = false,
  isFullScreen = false,
  isLocked = false,
  onHold,
  onScroll,
  ref,
}: PagerProps<Item>) {
  const scroller = useRef<ScrollView>(null);
  // Deferred, so that rendering further pages does not stall the page that is sliding in.
  const deferredIndex = useDeferredValue(index);
  // The first render has only the visible page, so that the screen opens sooner.
  const beside = useDeferredValue(renderDistance, 0);
  const length = vertical ? height : width;
  const last = pages.length - 1;
  const offsetOf = (page: number) => (vertical ? { x: 0, y: page * length } : { x: page * length, y: 0 });
  const clamp = (page: number) => Math.max(0, Math.min(page, last));

  const goTo = (page: number, animated = true) =>
    scroller.current?.scrollTo({ ...offsetOf(clamp(page)), animated });
  useImperativeHandle(ref, () => ({ goTo }));
  usePointerPaging(scroller, { length, vertical, isLocked, isFullScreen, onHold });

  const first = useRef(index);
  const latestGoTo = useLatest(goTo);
  // Browsers ignore `contentOffset`.
  useEffect(() => {
    if (first.current) latestGoTo.current(first.current, false);
  }, [latestGoTo]);

  const latest = useLatest({ index, onIndexChange, onScroll });
  const handleScroll = ({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) => {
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
      contentOffset={offsetOf(first.current)}
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={handleScroll}
      onTouchStart={() => onHold?.(true)}
      onTouchEnd={() => onHold?.(false)}
      onTouchCancel={() => onHold?.(false)}
      onScrollBeginDrag={() => onHold?.(true)}
      onScrollEndDrag={() => onHold?.(false)}
      style={[{ width, height, flexGrow: 0 }, isFullScreen && fullScreenStyle]}
    >
      {pages.map((page, each) => (
        <View key={keyOf(page, each)} style={[{ width, height }, pageStyle]}>
          {Math.abs(each - deferredIndex) <= beside && renderPage(page, each)}
        </View>
      ))}
    </ScrollView>
  );
}
