export const minScale = 1;
export const maxScale = 5;
export const doubleTapScale = 3;

export type View = { width: number; height: number };
export type Point = { x: number; y: number };
/** Image transform: scale, and offset from the centre of the view. */
export type Placement = { scale: number; x: number; y: number };

const clamp = (value: number, low: number, high: number) => {
  'worklet';
  return Math.min(Math.max(value, low), high);
};

/** Clamps the scale to its limits and the offset so that the image still covers the view. */
export function clampPlacement({ scale, x, y }: Placement, { width, height }: View): Placement {
  'worklet';
  const clampedScale = clamp(scale, minScale, maxScale);
  const [maxX, maxY] = [((clampedScale - 1) * width) / 2, ((clampedScale - 1) * height) / 2];
  return { scale: clampedScale, x: clamp(x, -maxX, maxX), y: clamp(y, -maxY, maxY) };
}

/** Scales the image so that the pixel under view point `at` ends up under `to`. */
export function zoomAt(from: Placement, scale: number, at: Point, to: Point, view: View): Placement {
  'worklet';
  const clampedScale = clamp(scale, minScale, maxScale);
  const ratio = clampedScale / from.scale;
  const [middleX, middleY] = [view.width / 2, view.height / 2];
  return clampPlacement(
    {
      scale: clampedScale,
      x: to.x - middleX - (at.x - middleX - from.x) * ratio,
      y: to.y - middleY - (at.y - middleY - from.y) * ratio,
    },
    view,
  );
}
