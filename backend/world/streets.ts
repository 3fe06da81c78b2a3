// An invented town plan that covers the globe: a gently bent grid whose streets, parks and names follow from their
// coordinates alone. The map tiles and the address lookup both read it, so they always agree.
import type { Position } from '#/features/delivery/types';

/** Web Mercator pixels at `planZoom`, or the same on the grid before it is bent. */
export type Point = [number, number];

export const planZoom = 16;
/** Distance between two streets, about 160 m. */
export const block = 68;
/** Every fourth street is a main road; the square between main roads is a quarter. */
export const quarter = 4 * block;

const worldSize = 256 * 2 ** planZoom;

/** A fixed number from 0 to 1 for these integers. */
export function noise(...values: number[]) {
  let hash = 0x9e3779b9;
  for (const value of values) {
    hash = Math.imul(hash ^ value, 0x85ebca6b);
    hash = Math.imul(hash ^ (hash >>> 15), 0xc2b2ae35);
    hash ^= hash >>> 13;
  }
  return (hash >>> 0) / 2 ** 32;
}

const bend = (along: number) => 70 * Math.sin(along / 410) + 16 * Math.sin(along / 130);

export const toPixels = ([u, v]: Point): Point => {
  const x = u + bend(v);
  return [x, v + bend(x + 900)];
};

export const fromPixels = ([x, y]: Point): Point => {
  const v = y - bend(x + 900);
  return [x - bend(v), v];
};

export const pixelsOf = ({ lat, lon }: Position): Point => [
  (lon / 360 + 0.5) * worldSize,
  (0.5 - Math.asinh(Math.tan((lat * Math.PI) / 180)) / (2 * Math.PI)) * worldSize,
];

export function positionOf(point: Point): Position {
  const [x, y] = toPixels(point);
  const lat = (Math.atan(Math.sinh((0.5 - y / worldSize) * 2 * Math.PI)) * 180) / Math.PI;
  return { lat: Number(lat.toFixed(6)), lon: Number(((x / worldSize - 0.5) * 360).toFixed(6)) };
}

const names = (
  'Amaltas Banyan Champa Copper Cotton Egret Gulmohar Heron Indigo Jacaranda Jasmine Kadamba Koel Lantern Lotus ' +
  'Mango Marigold Monsoon Myna Neem Palash Peepal Potters Saffron Sandal Tamarind Teak Tulsi Weavers'
).split(' ');
const buildings = ['Apartments', 'Residency', 'Towers', 'Market', 'School', 'Library', 'Clinic', 'Tech Park'];

const pick = (list: string[], chance: number) => list[Math.floor(chance * list.length)];

/** Axis 0 runs north to south, axis 1 west to east. The step keeps neighbours' names apart. */
export function streetName(axis: number, index: number) {
  const kind = index % 4 ? ['Street', 'Lane'][axis] : ['Avenue', 'Road'][axis];
  return `${names[Math.abs(index * 12 + axis * 7) % names.length]} ${kind}`;
}

export type Landmark = { kind: 'park' | 'lake' | 'building'; name: string; at: Point };

/** Two named buildings at a quarter's edges, and in some quarters a park or a lake on its four inner blocks. */
export function landmarksOf(column: number, row: number): Landmark[] {
  const chance = (salt: number) => noise(column, row, salt);
  const at = (across: number, down: number): Point => [
    column * quarter + across * block,
    row * quarter + down * block,
  ];
  const landmarks = [0.5, 3.5].map(
    (down, n): Landmark => ({
      kind: 'building',
      name: `${pick(names, chance(n))} ${pick(buildings, chance(n + 2))}`,
      at: at(0.5 + n * 2 + Math.floor(chance(n + 4) * 2), down),
    }),
  );
  const name = pick(names, chance(6));
  if (chance(7) < 0.17) landmarks.push({ kind: 'lake', name: `${name} Lake`, at: at(2, 2) });
  else if (chance(7) < 0.45) landmarks.push({ kind: 'park', name: `${name} Gardens`, at: at(2, 2) });
  return landmarks;
}

/** "Plot 12, Neem Street": the nearest street, with a number that changes about every 20 m along it. */
export function streetAddress(position: Position) {
  const point = fromPixels(pixelsOf(position));
  const [across, down] = point.map((value) => Math.abs(value / block - Math.round(value / block)));
  const axis = across < down ? 0 : 1;
  const plot = (Math.abs(Math.floor(point[1 - axis] / 8)) % 240) + 1;
  return `Plot ${plot}, ${streetName(axis, Math.round(point[axis] / block))}`;
}
