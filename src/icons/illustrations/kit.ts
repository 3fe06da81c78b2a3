import type { Shape } from '../drawing';

/** A point on a limb, and the limb's width at that point. */
type Joint = [x: number, y: number, width: number];
type Point = [x: number, y: number];

/** Dark cloth, hair and lines. */
export const ink = '#263238';

/** The shop's accent, and that of the creators programme. */
export const orange = '#E16E50';
export const purple = '#7827FC';

/** Stroke for folds and seams in dark cloth. */
export const fold = { stroke: '#546E7A', strokeWidth: 1.3, cap: 'round' } as const;

const haze = '#8D9BA3';

/** Background shape of a scene; translucent so that it suits both themes. */
export const backdrop = (d: string, opacity = 0.18): Shape => ({ d, fill: haze, opacity });

export const floor = (from: number, to: number, y: number): Shape => ({
  d: `M${from} ${y}L${to} ${y}`,
  stroke: haze,
  strokeWidth: 1.5,
  cap: 'round',
});

const round = (value: number) => Math.round(value * 100) / 100;
const at = ([x, y]: Point) => `${round(x)} ${round(y)}`;

/** Smooth curve through all points (Catmull-Rom). */
function curve(points: Point[]): string {
  return points
    .slice(1)
    .map((end, i) => {
      const start = points[i];
      const before = points[i - 1] ?? start;
      const after = points[i + 2] ?? end;
      const first: Point = [start[0] + (end[0] - before[0]) / 6, start[1] + (end[1] - before[1]) / 6];
      const second: Point = [end[0] - (after[0] - start[0]) / 6, end[1] - (after[1] - start[1]) / 6];
      return `C${at(first)} ${at(second)} ${at(end)}`;
    })
    .join('');
}

/**
 * Outline of a sleeve or leg through the joints, with each joint's width. The start is rounded to blend into
 * a shoulder or hip; the end is straight.
 */
export const limb = (...joints: Joint[]): string => limbOutline(joints, (end) => `L${end}`);

/** Like `limb` but with a rounded end, for an arm whose hand is hidden. */
export const roundLimb = (...joints: Joint[]): string =>
  limbOutline(joints, (end, radius) => `A${radius} ${radius} 0 0 1 ${end}`);

function limbOutline(joints: Joint[], tip: (end: string, radius: number) => string): string {
  const sides = joints.map(([x, y, width], i): [Point, Point] => {
    const [fromX, fromY] = joints[i - 1] ?? joints[i];
    const [toX, toY] = joints[i + 1] ?? joints[i];
    const length = Math.hypot(toX - fromX, toY - fromY);
    const dx = ((toY - fromY) / length) * (width / 2);
    const dy = ((toX - fromX) / length) * (width / 2);
    return [
      [x + dx, y - dy],
      [x - dx, y + dy],
    ];
  });
  const there = sides.map(([point]) => point);
  const back = sides.map(([, point]) => point).reverse();
  const [first, last] = [joints[0], joints[joints.length - 1]].map(([, , width]) => round(width / 2));
  return `M${at(there[0])}${curve(there)}${tip(at(back[0]), last)}${curve(back)}A${first} ${first} 0 0 1 ${at(there[0])}Z`;
}

/** White sticker-style outline that keeps dark clothes and hair visible in the dark theme. */
export const cutOut = (shapes: Shape[], width = 2): Shape => ({
  group: shapes.filter(reachesTheEdge).map((shape) => outlined(shape, width)),
});

/** Inner details (folds, creases, faces) need no outline. */
const reachesTheEdge = (shape: Shape) =>
  'group' in shape ||
  ('circle' in shape ? shape.circle[2] > 1 : shape.fill || Number(shape.strokeWidth) > 1.6);

function outlined(shape: Shape, width: number): Shape {
  if ('group' in shape) return { ...shape, ...cutOut(shape.group, width) };
  return {
    ...shape,
    fill: shape.fill && '#FFFFFF',
    stroke: '#FFFFFF',
    strokeWidth: (shape.stroke ? Number(shape.strokeWidth) : 0) + width * 2,
    join: 'round',
  };
}
