export type Point = [x: number, y: number];

const at = (x: number, y: number) => `${+x.toFixed(3)} ${+y.toFixed(3)}`;

/** Offsets every side of a polygon outwards by `by` (inwards when negative). Corners run clockwise. */
function grown(corners: Point[], by: number): Point[] {
  const normals = corners.map(([x, y], i): Point => {
    const [nextX, nextY] = corners[(i + 1) % corners.length];
    const length = Math.hypot(nextX - x, nextY - y);
    return [(nextY - y) / length, (x - nextX) / length];
  });
  return corners.map(([x, y], i) => {
    const [ax, ay] = normals[(i + corners.length - 1) % corners.length];
    const [bx, by2] = normals[i];
    const reach = by / (1 + ax * bx + ay * by2);
    return [x + (ax + bx) * reach, y + (ay + by2) * reach];
  });
}

/**
 * Path of a polygon with rounded corners, given clockwise. `grow` offsets the path outwards (inwards when
 * negative), so that parallel outlines can share the same corners.
 */
export function outline(corners: Point[], radius: number | number[], grow = 0): string {
  const moved = grow ? grown(corners, grow) : corners;
  const steps = moved.map(([x, y], i) => {
    const [px, py] = moved[(i + moved.length - 1) % moved.length];
    const [nx, ny] = moved[(i + 1) % moved.length];
    const before = Math.hypot(px - x, py - y);
    const after = Math.hypot(nx - x, ny - y);
    const [ux, uy] = [(px - x) / before, (py - y) / before];
    const [vx, vy] = [(nx - x) / after, (ny - y) / after];
    const clockwise = uy * vx - ux * vy > 0;
    const wanted = typeof radius === 'number' ? radius : radius[i];
    const half = Math.acos(Math.max(-1, Math.min(1, ux * vx + uy * vy))) / 2;
    const cut = Math.min(
      Math.max(0, wanted + (clockwise ? grow : -grow)) / Math.tan(half),
      before / 2,
      after / 2,
    );
    const r = +(cut * Math.tan(half)).toFixed(3);
    const start = at(x + ux * cut, y + uy * cut);
    if (r < 0.01) return start;
    return `${start}A${r} ${r} 0 0 ${clockwise ? 1 : 0} ${at(x + vx * cut, y + vy * cut)}`;
  });
  return `M${steps.join('L')}Z`;
}

/** Polygon of constant width along a polyline, for marks that need an outline or a cut-out. */
export function band(line: Point[], width: number): Point[] {
  const there = line.map((point, i): Point => {
    const sides = [line[i - 1] && [line[i - 1], point], line[i + 1] && [point, line[i + 1]]]
      .filter(Boolean)
      .map(([[ax, ay], [bx, by]]): Point => {
        const length = Math.hypot(bx - ax, by - ay);
        return [(by - ay) / length, (ax - bx) / length];
      });
    const [ax, ay] = sides[0];
    const [bx, by] = sides[sides.length - 1];
    const reach = width / 2 / (1 + ax * bx + ay * by);
    return [(ax + bx) * reach, (ay + by) * reach];
  });
  return [
    ...line.map(([x, y], i): Point => [x + there[i][0], y + there[i][1]]),
    ...line.map(([x, y], i): Point => [x - there[i][0], y - there[i][1]]).reverse(),
  ];
}

/** Vertices of an upright five-pointed star. */
export function star(x: number, y: number, radius: number, waist = 0.48): Point[] {
  return Array.from({ length: 10 }, (_, i): Point => {
    const reach = i % 2 ? radius * waist : radius;
    const angle = (i * Math.PI) / 5;
    return [x + reach * Math.sin(angle), y - reach * Math.cos(angle)];
  });
}

/** The corners of a cross of two bars, upright or turned to a close mark. */
export function cross(x: number, y: number, reach: number, width: number): Point[] {
  const w = width / 2;
  const upright: Point[] = [
    [-w, -reach],
    [w, -reach],
    [w, -w],
    [reach, -w],
    [reach, w],
    [w, w],
    [w, reach],
    [-w, reach],
    [-w, w],
    [-reach, w],
    [-reach, -w],
    [-w, -w],
  ];
  return upright.map(([dx, dy]) => [x + (dx - dy) * Math.SQRT1_2, y + (dx + dy) * Math.SQRT1_2]);
}

/**
 * A heart in a box `width` wide around (x, y): two round lobes, straight flanks and a softened tip. `inset` gives
 * the line that runs inside it at that distance; a `gap` leaves the right lobe open between two of its angles, in
 * degrees from three o'clock, and the line then ends at the first of them.
 */
export function heart(
  x: number,
  y: number,
  width: number,
  { inset = 0, gap }: { inset?: number; gap?: [from: number, to: number] } = {},
): string {
  const unit = width / 18;
  const lobe = 5.05 * unit;
  const apart = 3.95 * unit;
  const depth = 11.4 * unit;
  const middle = y - 3.2 * unit;

  // The flank is tangent to its lobe.
  const flank = Math.atan2(depth, -apart) - Math.acos(lobe / Math.hypot(apart, depth));
  const cleft = -Math.PI + Math.acos(apart / lobe);
  const radius = lobe - inset;
  const tip = (radius + apart * Math.cos(flank)) / Math.sin(flank);
  const soft = Math.max(0.2 * unit, 1.4 * unit - inset);
  const alongFlank = soft / Math.tan(flank);
  const tipX = alongFlank * Math.sin(flank);
  const tipY = tip - alongFlank * Math.cos(flank);

  const point = (dx: number, dy: number) => at(x + dx, middle + dy);
  const onLobe = (angle: number, side: 1 | -1 = 1) =>
    point(side * (apart + radius * Math.cos(angle)), radius * Math.sin(angle));
  const arc = (r: number, to: string, sweep: 0 | 1 = 1, large: 0 | 1 = 0) =>
    `A${+r.toFixed(3)} ${+r.toFixed(3)} 0 ${large} ${sweep} ${to}`;
  const large = flank - cleft > Math.PI ? 1 : 0;

  const [gapFrom, gapTo] = gap ? gap.map((degrees) => (degrees * Math.PI) / 180) : [flank, flank];
  return [
    `M${onLobe(gapTo)}`,
    gap ? arc(radius, onLobe(flank)) : '',
    `L${point(tipX, tipY)}${arc(soft, point(-tipX, tipY))}`,
    `L${onLobe(flank, -1)}${arc(radius, onLobe(cleft, -1), 1, large)}`,
    inset ? arc(inset, onLobe(cleft), 0) : '',
    arc(radius, onLobe(gapFrom), 1, gap ? 0 : large),
    gap ? '' : 'Z',
  ].join('');
}
