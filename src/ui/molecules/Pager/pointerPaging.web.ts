import { type RefObject, useEffect } from 'react';
import type { ScrollView, ViewStyle } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { swallowClick } from '#/ui/hooks/swallowClick';
import type { PointerPaging } from './pointerPaging';

/** However strong a fling is, it moves on by one page. */
export const pageStyle = { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle;

/** Points and milliseconds that tell a wish to move on from a slip. */
const dragStart = 6;
const flingTime = 250;
const wheelStart = 20;
const wheelRest = 120;
const turnTime = 350;

const limit = (value: number, low: number, high: number) => Math.max(low, Math.min(value, high));

/**
 * Browsers scroll by finger and by wheel, but know neither a drag by mouse nor a wheel that turns pages: they would
 * snap back after each notch.
 */
export function usePointerPaging(scroller: RefObject<ScrollView | null>, paging: PointerPaging) {
  const latest = useLatest(paging);
  const { vertical, length } = paging;

  useEffect(() => {
    const node = scroller.current?.getScrollableNode() as HTMLElement | undefined;
    if (!node) return;
    const listeners = new AbortController();
    const along = vertical ? 'scrollTop' : 'scrollLeft';
    const lastPage = () => (vertical ? node.scrollHeight : node.scrollWidth) / length - 1;
    const pageAt = (offset: number) => Math.round(offset / length);
    const turnTo = (page: number) => {
      const offset = limit(page, 0, lastPage()) * length;
      scroller.current?.scrollTo({ [vertical ? 'y' : 'x']: offset, animated: true });
      return offset;
    };
    node.style.overscrollBehaviorX = 'contain';

    // Mouse
    const onPointerDown = (down: PointerEvent) => {
      if (latest.current.isLocked || down.pointerType !== 'mouse' || down.button !== 0) return;
      const start = node[along];
      const moved = (event: PointerEvent) =>
        vertical ? event.clientY - down.clientY : event.clientX - down.clientX;
      const drag = new AbortController();
      let isDragging = false;

      const onMove = (event: PointerEvent) => {
        if (!isDragging) {
          if (Math.abs(moved(event)) < dragStart) return;
          isDragging = true;
          swallowClick();
          latest.current.onHold?.(true);
          node.setPointerCapture(down.pointerId);
          // Else each step would be drawn back to the nearest page.
          node.style.scrollSnapType = 'none';
        }
        node[along] = start - moved(event);
      };
      const onEnd = (event: PointerEvent) => {
        drag.abort();
        if (!isDragging) return;
        latest.current.onHold?.(false);
        const way = start - node[along];
        const isFling = event.timeStamp - down.timeStamp < flingTime && Math.abs(way) > dragStart;
        const page = isFling || Math.abs(way) > length / 4 ? pageAt(start) - Math.sign(way) : pageAt(start);
        const snapAgain = () => {
          node.style.scrollSnapType = '';
        };
        if (turnTo(page) === node[along]) snapAgain();
        else node.addEventListener('scrollend', snapAgain, { once: true });
      };
      window.addEventListener('pointermove', onMove, drag);
      window.addEventListener('pointerup', onEnd, drag);
      window.addEventListener('pointercancel', onEnd, drag);
    };

    // Wheel and touchpad: one push, one page. What a touchpad sends after the fingers have left it only grows less.
    let travel = 0;
    let isTurned = false;
    let turnedAt = 0;
    let before = { time: 0, size: 0 };
    const onWheel = (event: WheelEvent) => {
      const { deltaX, deltaY, timeStamp } = event;
      const [way, across] = vertical ? [deltaY, deltaX] : [deltaX, deltaY];
      const size = Math.abs(way);
      if (latest.current.isLocked || size <= Math.abs(across) || event.ctrlKey) return;
      const isRested = timeStamp - before.time > wheelRest;
      const isPushedAgain = timeStamp - turnedAt > turnTime && size >= Math.max(before.size, 30);
      if (isRested || (isTurned && isPushedAgain)) {
        travel = 0;
        isTurned = false;
      }
      before = { time: timeStamp, size };
      const page = pageAt(node[along]);
      // At its end the page around it moves on.
      if (!isTurned && vertical && (way < 0 ? page <= 0 : page >= lastPage())) return;
      event.preventDefault();
      travel += way;
      if (isTurned || Math.abs(travel) < wheelStart) return;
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
