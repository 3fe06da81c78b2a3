export type Point = [x: number, y: number];

const at = (x: number, y: number) => `${+x.toFixed(3)} ${+y.toFixed(3)}`;

/** Moves every side of a closed shape outwards by `by` (inwards when negative). Corners run clockwise. */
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
 * The path of a closed shape with rounded corners, given clockwise. `grow` moves the whole line outwards or, when
 * negative, inwards at an even distance: two lines side by side come from the same corners.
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

/** The corners of a band of even width along a line, for marks that need an edge or a hole instead of a line. */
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

/** The corners of a five-pointed star that stands on two points. */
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
 * the line that runs inside it at that distance; an open heart lacks its right lobe and ends at the cleft.
 */
export function heart(x: number, y: number, width: number, { inset = 0, open = false } = {}): string {
  const unit = width / 18;
  const lobe = 5.05 * unit;
  const apart = 3.95 * unit;
  const depth = 11.4 * unit;
  const middle = y - 3.2 * unit;
  const cleft = Math.sqrt(lobe ** 2 - apart ** 2);

  // A flank touches its lobe where the lobe's radius stands at a right angle to it.
  const angle = Math.atan2(depth, -apart) - Math.acos(lobe / Math.hypot(apart, depth));
  const [outX, outY] = [Math.cos(angle), Math.sin(angle)];
  const radius = lobe - inset;
  const tip = (radius + apart * outX) / outY;
  const soft = Math.max(0.2 * unit, 1.4 * unit - inset);
  const cut = soft / Math.tan(angle);

  const point = (dx: number, dy: number) => at(x + dx, middle + dy);
  const arc = (r: number, sweep: 0 | 1, large: 0 | 1 = 0) =>
    `A${+r.toFixed(3)} ${+r.toFixed(3)} 0 ${large} ${sweep} `;
  const shoulder = [apart + radius * outX, radius * outY];
  const inner = [apart - (radius / lobe) * apart, -(radius / lobe) * cleft];
  const large = angle + Math.atan2(cleft, -apart) > Math.PI ? 1 : 0;

  const fromRightFlank = [
    point(shoulder[0], shoulder[1]),
    `L${point(cut * outY, tip - cut * outX)}`,
    `${arc(soft, 1)}${point(-cut * outY, tip - cut * outX)}`,
    `L${point(-shoulder[0], shoulder[1])}`,
    `${arc(radius, 1, large)}${point(-inner[0], inner[1])}`,
  ].join('');
  if (open) return `M${fromRightFlank}`;
  const round = inset ? `${arc(inset, 0)}${point(inner[0], inner[1])}` : '';
  return `M${fromRightFlank}${round}${arc(radius, 1, large)}${point(shoulder[0], shoulder[1])}Z`;
}
