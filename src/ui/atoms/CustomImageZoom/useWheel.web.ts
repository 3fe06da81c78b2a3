import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import type { Point } from './zoom';

/** Zooms with the mouse wheel or a touchpad pinch. */
export function useWheel(ref: RefObject<View | null>, onWheel: (factor: number, at: Point) => void) {
  const latest = useLatest(onWheel);
  useEffect(() => {
    const view = ref.current as unknown as HTMLElement | null;
    if (!view) return;
    const handleWheel = (event: WheelEvent) => {
      event.preventDefault(); // prevents the browser's page zoom
      const { left, top } = view.getBoundingClientRect();
      const speed = event.ctrlKey ? 0.01 : 0.002;
      latest.current(Math.exp(-event.deltaY * speed), { x: event.clientX - left, y: event.clientY - top });
    };
    view.addEventListener('wheel', handleWheel, { passive: false });
    return () => view.removeEventListener('wheel', handleWheel);
  }, [ref, latest]);
}
