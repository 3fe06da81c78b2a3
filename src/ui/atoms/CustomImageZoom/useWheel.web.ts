import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import type { Point } from './zoom';

/** What two fingers do on glass, the wheel of a mouse and a pinch on a touch pad do in the browser. */
export function useWheel(ref: RefObject<View | null>, onWheel: (factor: number, at: Point) => void) {
  const latest = useLatest(onWheel);
  useEffect(() => {
    const view = ref.current as unknown as HTMLElement | null;
    if (!view) return;
    const turn = (event: WheelEvent) => {
      event.preventDefault(); // or the page itself would zoom
      const { left, top } = view.getBoundingClientRect();
      const speed = event.ctrlKey ? 0.01 : 0.002;
      latest.current(Math.exp(-event.deltaY * speed), { x: event.clientX - left, y: event.clientY - top });
    };
    view.addEventListener('wheel', turn, { passive: false });
    return () => view.removeEventListener('wheel', turn);
  }, [ref, latest]);
}
