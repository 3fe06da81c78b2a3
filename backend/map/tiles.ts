import type { AreaInfo } from '#/features/delivery/types';
import {
  block,
  fromPixels,
  type Landmark,
  landmarksOf,
  noise,
  type Point,
  pixelsOf,
  planZoom,
  quarter,
  streetName,
  toPixels,
} from '../world/streets';

const colours = {
  light: {
    land: '#f1efea',
    house: '#e3dfd7',
    street: '#fff',
    road: '#fde9b8',
    kerb: '#e2d6b8',
    park: '#cbe5c0',
    lake: '#aed5ee',
    text: '#6b675f',
    place: '#9a5540',
    locality: '#3c3a36',
  },
  dark: {
    land: '#1b1d21',
    house: '#25282e',
    street: '#383c44',
    road: '#5a5445',
    kerb: '#141518',
    park: '#1f3a2b',
    lake: '#17354d',
    text: '#a9adb5',
    place: '#e0a48f',
    locality: '#e8e8e8',
  },
};

export type Tile = { mode: keyof typeof colours; z: number; x: number; y: number };

/** The integers from `from / step` to `to / step`, rounded outwards. */
function steps(from: number, to: number, step: number) {
  const first = Math.floor(from / step);
  return Array.from({ length: Math.ceil(to / step) - first + 1 }, (_, n) => first + n);
}

/** One 256-pixel map tile as SVG. It also draws what lies just outside, so that labels continue across tiles. */
export function drawTile({ mode, z, x, y }: Tile, localities: AreaInfo[]) {
  const colour = colours[mode];
  const scale = 2 ** (z - planZoom);
  const inTile = ([left, top]: Point) => [left * scale - x * 256, top * scale - y * 256];
  const place = (point: Point) => inTile(toPixels(point));
  const path = (points: Point[]) =>
    `M${points.map((point) => place(point).map((value) => value.toFixed(1)))}`;
  const centre = fromPixels([((x + 0.5) * 256) / scale, ((y + 0.5) * 256) / scale]);
  const reach = 210 / scale + 70;
  const around = (axis: number, step: number) => steps(centre[axis] - reach, centre[axis] + reach, step);
  const cells = (step: number) =>
    around(0, step).flatMap((column) => around(1, step).map((row) => [column, row]));
  const onStreet = (axis: number, index: number, along: number): Point =>
    axis ? [along, index * block] : [index * block, along];

  function streets(isMain: boolean, stroke: string, width: number) {
    const step = z < 14 ? block : block / 4;
    const lines = [0, 1].flatMap((axis) =>
      around(axis, block)
        .filter((index) => (index % 4 === 0) === isMain)
        .map((index) => path(around(1 - axis, step).map((n) => onStreet(axis, index, n * step)))),
    );
    return `<path d="${lines.join('')}" fill="none" stroke="${stroke}" stroke-width="${width * scale ** 0.7}"/>`;
  }

  function houses([column, row]: number[]) {
    return Array.from({ length: 9 }, (_, n) => {
      if (noise(column, row, n) < 0.2) return '';
      const [left, top] = [column * block + 9 + (n % 3) * 17.5, row * block + 9 + Math.floor(n / 3) * 17.5];
      const [right, bottom] = [
        left + 9 + 7 * noise(column, row, n, 1),
        top + 9 + 7 * noise(column, row, n, 2),
      ];
      return `${path([
        [left, top],
        [right, top],
        [right, bottom],
        [left, bottom],
      ])}z`;
    }).join('');
  }

  function grounds({ kind, at: [u, v] }: Landmark) {
    if (kind === 'building') return '';
    const outline = (radius: (angle: number) => number) =>
      path(
        Array.from({ length: 48 }, (_, n): Point => {
          const angle = (n * Math.PI) / 24;
          return [u + radius(angle) * Math.cos(angle), v + radius(angle) * Math.sin(angle)];
        }),
      );
    const lawn = outline(
      (angle) => (block - 4) / Math.max(Math.abs(Math.cos(angle)), Math.abs(Math.sin(angle))),
    );
    const shore = outline((angle) => 46 + 8 * Math.sin(2 * angle + u) + 6 * Math.sin(3 * angle + v));
    const inside =
      kind === 'lake'
        ? `fill="${colour.lake}"`
        : `fill="none" stroke="${colour.land}" stroke-width="${1.5 * scale}"`;
    return `<path d="${lawn}z" fill="${colour.park}"/><path d="${shore}z" ${inside}/>`;
  }

  function label(text: string, [left, top]: number[], fill: string, size: number, angle = 0) {
    if (Math.max(Math.abs(left - 128), Math.abs(top - 128)) > 260) return '';
    const escaped = text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');
    return `<text transform="translate(${left} ${top}) rotate(${angle})" dy=".35em" fill="${fill}" font-size="${size}">${escaped}</text>`;
  }

  /** Each street is named once in a quarter; the inner ones only where no park or lake covers them. */
  function streetLabels(axis: number) {
    return around(axis, block).flatMap((index) =>
      around(1 - axis, quarter).map((n) => {
        if (index % 4 && z < 17) return '';
        const along = n * quarter + block * (index % 4 ? 0.5 + 3 * axis : 2);
        const [from, to] = [
          place(onStreet(axis, index, along + 9 * (axis ? -1 : 1))),
          place(onStreet(axis, index, along - 9 * (axis ? -1 : 1))),
        ];
        const angle = (Math.atan2(to[1] - from[1], to[0] - from[0]) * 180) / Math.PI;
        return label(streetName(axis, index), place(onStreet(axis, index, along)), colour.text, 10, angle);
      }),
    );
  }

  function landmarkLabel({ kind, name, at }: Landmark) {
    const [left, top] = place(at);
    if (kind !== 'building') return label(name, [left, top], colour.text, 11);
    if (z < 16) return '';
    return `<circle cx="${left}" cy="${top}" r="4" fill="${colour.place}"/>${label(name, [left, top + 13], colour.place, 10.5)}`;
  }

  /** Leaves out a name that would overlap an earlier one. Every tile decides alike, since it sees all of them. */
  function localityLabels() {
    const taken: number[][] = [];
    return localities.map(({ postalLocation, latitude: lat, longitude: lon }) => {
      const [left, top] = inTile(pixelsOf({ lat, lon }));
      if (taken.some((other) => Math.abs(other[0] - left) < 130 && Math.abs(other[1] - top) < 20)) return '';
      taken.push([left, top]);
      return label(postalLocation, [left, top], colour.locality, 13);
    });
  }

  const landmarks = cells(quarter).flatMap(([column, row]) => landmarksOf(column, row));
  return [
    '<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256" viewBox="0 0 256 256">',
    `<rect width="256" height="256" fill="${colour.land}"/>`,
    z >= 16 ? `<path d="${cells(block).map(houses).join('')}" fill="${colour.house}"/>` : '',
    z >= 14 ? streets(false, colour.street, 5) : '',
    landmarks.map(grounds),
    streets(true, colour.kerb, 11),
    streets(true, colour.road, 9),
    `<g font-family="Roboto,Arial,sans-serif" text-anchor="middle" stroke="${colour.land}" stroke-width="2.5" stroke-linejoin="round" paint-order="stroke">`,
    z >= 16 ? [0, 1].flatMap(streetLabels) : '',
    z >= 15 ? landmarks.map(landmarkLabel) : '',
    z <= 15 ? localityLabels() : '',
    '</g></svg>',
  ]
    .flat()
    .join('');
}
