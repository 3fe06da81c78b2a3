export const minScale = 1;
export const maxScale = 5;
export const doubleTapScale = 3;

export type View = { width: number; height: number };
export type Point = { x: number; y: number };
/** How the picture lies in its view: so many times its size, moved by so much from the middle. */
export type Placement = { scale: number; x: number; y: number };

const between = (value: number, low: number, high: number) => {
  'worklet';
  return Math.min(Math.max(value, low), high);
};

/** The nearest placement that is allowed: no smaller than the view, no larger than the limit, no gap at the sides. */
export function allowed({ scale, x, y }: Placement, { width, height }: View): Placement {
  'worklet';
  const held = between(scale, minScale, maxScale);
  const [aside, down] = [((held - 1) * width) / 2, ((held - 1) * height) / 2];
  return { scale: held, x: between(x, -aside, aside), y: between(y, -down, down) };
}

/** Zooms so that what lies under the point `at` of the view comes to lie under `to`. */
export function zoomed(from: Placement, scale: number, at: Point, to: Point, view: View): Placement {
  'worklet';
  const held = between(scale, minScale, maxScale);
  const grown = held / from.scale;
  const [middleX, middleY] = [view.width / 2, view.height / 2];
  return allowed(
    {
      scale: held,
      x: to.x - middleX - (at.x - middleX - from.x) * grown,
      y: to.y - middleY - (at.y - middleY - from.y) * grown,
    },
    view,
  );
}
