import { type RefObject, useEffect } from 'react';
import type { ScrollView, ViewStyle } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { swallowClick } from '#/ui/hooks/swallowClick';
import type { PointerPaging } from './pointerPaging';

/** Limits a fling to one page. */
export const pageStyle = { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle;

/** Leaves vertical touch drags to the script. */
export const fullScreenStyle = { touchAction: 'pan-x pinch-zoom' } as ViewStyle;

/** Gesture thresholds, in points and ms. */
const dragThreshold = 6;
const touchThreshold = 15; // a finger strays in a tap
const flingTime = 250;
const wheelThreshold = 20;
const wheelRest = 120;
const turnTime = 350;

const clamp = (value: number, low: number, high: number) => Math.max(low, Math.min(value, high));

/**
 * Adds paging by mouse drag and wheel. Browsers have no drag scrolling, and scroll snapping would undo each
 * wheel notch.
 */
export function usePointerPaging(scroller: RefObject<ScrollView | null>, paging: PointerPaging) {
  const latest = useLatest(paging);
  const { vertical, length } = paging;

  useEffect(() => {
    const node = scroller.current?.getScrollableNode() as HTMLElement | undefined;
    if (!node) return;
    const listeners = new AbortController();
    const scrollProp = vertical ? 'scrollTop' : 'scrollLeft';
    const lastPage = () => (vertical ? node.scrollHeight : node.scrollWidth) / length - 1;
    const pageAt = (offset: number) => Math.round(offset / length);
    const turnTo = (page: number) => {
      const offset = clamp(page, 0, lastPage()) * length;
      scroller.current?.scrollTo({ [vertical ? 'y' : 'x']: offset, animated: true });
      return offset;
    };
    // On touchscreens, this would undo the rule in `public/index.html`: a swipe on the first page would leave the shop.
    if (!matchMedia('(any-pointer: coarse)').matches) node.style.overscrollBehaviorX = 'contain';

    // Mouse, and touch in a full-screen pager: on a busy device the browser's own fling can skip a page.
    let lastDrag: PointerEvent | undefined;
    const onPointerDown = (down: PointerEvent) => {
      const { isLocked, isFullScreen } = latest.current;
      if (isLocked || !(isFullScreen || down.pointerType === 'mouse') || !down.isPrimary || down.button !== 0)
        return;
      const start = node[scrollProp];
      const threshold = down.pointerType === 'mouse' ? dragThreshold : touchThreshold;
      const moved = (event: PointerEvent) =>
        vertical ? event.clientY - down.clientY : event.clientX - down.clientX;
      const drag = new AbortController();
      let isDragging = false;

      const onMove = (event: PointerEvent) => {
        if (event.pointerId !== down.pointerId) return;
        if (!isDragging) {
          // A drag across a vertical pager belongs to a row inside the page.
          const across = vertical ? Math.abs(event.clientX - down.clientX) : 0;
          if (across >= threshold && across > Math.abs(moved(event))) return drag.abort();
          if (Math.abs(moved(event)) < threshold) return;
          isDragging = true;
          lastDrag = down;
          swallowClick();
          latest.current.onHold?.(true);
          node.setPointerCapture(down.pointerId);
          // Snapping would pull every drag step back to the nearest page.
          node.style.scrollSnapType = 'none';
        }
        node[scrollProp] = start - moved(event);
      };
      const onEnd = (event: PointerEvent) => {
        if (event.pointerId !== down.pointerId) return;
        drag.abort();
        if (!isDragging) return;
        latest.current.onHold?.(false);
        const delta = start - node[scrollProp];
        const isFling = event.timeStamp - down.timeStamp < flingTime && Math.abs(delta) > dragThreshold;
        const page =
          isFling || Math.abs(delta) > length / 4 ? pageAt(start) - Math.sign(delta) : pageAt(start);
        const restoreSnap = () => {
          // The next drag may have begun before this turn ended.
          if (lastDrag === down) node.style.scrollSnapType = '';
        };
        if (turnTo(page) === node[scrollProp]) restoreSnap();
        else node.addEventListener('scrollend', restoreSnap, { once: true });
      };
      window.addEventListener('pointermove', onMove, drag);
      window.addEventListener('pointerup', onEnd, drag);
      window.addEventListener('pointercancel', onEnd, drag);
    };

    // Wheel and touchpad: one page per gesture. Inertia deltas only shrink, so a growing delta means a new
    // gesture.
    let travel = 0;
    let isTurned = false;
    let turnedAt = 0;
    let before = { time: 0, size: 0 };
    const onWheel = (event: WheelEvent) => {
      const { deltaX, deltaY, timeStamp } = event;
      const [delta, across] = vertical ? [deltaY, deltaX] : [deltaX, deltaY];
      const size = Math.abs(delta);
      if (latest.current.isLocked || size <= Math.abs(across) || event.ctrlKey) return;
      const isIdle = timeStamp - before.time > wheelRest;
      const isNewGesture = timeStamp - turnedAt > turnTime && size >= Math.max(before.size, 30);
      if (isIdle || (isTurned && isNewGesture)) {
        travel = 0;
        isTurned = false;
      }
      before = { time: timeStamp, size };
      const page = pageAt(node[scrollProp]);
      // At either end, let the outer page scroll.
      if (!isTurned && vertical && (delta < 0 ? page <= 0 : page >= lastPage())) return;
      event.preventDefault();
      travel += delta;
      if (isTurned || Math.abs(travel) < wheelThreshold) return;
      isTurned = true;
      turnedAt = timeStamp;
      turnTo(page + Math.sign(travel));
    };

    node.addEventListener('pointerdown', onPointerDown, listeners);
    node.addEventListener('dragstart', (event) => event.preventDefault(), listeners);
    node.addEventListener('wheel', onWheel, { signal: listeners.signal, passive: false });
    return () => listeners.abort();
  }, [scroller, vertical, length, latest]);
}
