/**
 * Six white dots that burst out of the middle of a square, shrink a little and fade: a Lottie animation, written
 * out from one line a dot.
 */

type Point = [x: number, y: number];

/** Where a dot starts and ends, the handles that bend its way there, when it fades, and its layer's times. */
const dots: [from: Point, to: Point, leave: Point, enter: Point, fade: number, st: number, op: number][] = [
  [[39.5, 37.25], [12.75, 11.5], [-0.534, -0.545], [3.424, 3.497], 23, -17, 33],
  [[47.125, 32], [51.5, 3.75], [0.098, -0.635], [-0.631, 4.073], 23, -14, 33],
  [[55.5, 36.5], [82.875, 10.625], [0.281, -0.272], [-1.606, 1.555], 23, -14, 33],
  [[56, 48.125], [86.25, 65.625], [0.624, 0.36], [-4.001, -2.307], 23, -14, 34],
  [[46.375, 54.375], [46.875, 86.625], [0.014, 0.882], [-0.07, -4.493], 23, -14, 34],
  [[36.875, 47.75], [5.875, 66.25], [-0.882, 0.527], [4.493, -2.682], 22, -13, 34],
];

const fixed = (k: number | number[]) => ({ a: 0, k });

/** A value that changes once, slowly at both ends, and then stays. */
function change(
  [start, end]: [number, number],
  from: number[],
  to: number[],
  bend?: { to: number[]; ti: number[] },
) {
  return {
    a: 1,
    k: [
      { t: start, s: from, o: { x: 0.333, y: 0 }, i: { x: 0.667, y: 1 }, ...bend },
      { t: end, s: to },
    ],
  };
}

const layer = ([from, to, leave, enter, fade, st, op]: (typeof dots)[number], index: number) => ({
  ty: 4,
  nm: `dot ${index + 1}`,
  ind: index + 1,
  sr: 1,
  ip: 11,
  op,
  st,
  ao: 0,
  bm: 0,
  ddd: 0,
  hd: false,
  hasMask: false,
  ef: [],
  ks: {
    a: fixed([-16.375, 23.625, 0]),
    r: fixed(0),
    sk: fixed(0),
    sa: fixed(0),
    p: change([11, 25], [...from, 0], [...to, 0], { to: [...leave, 0], ti: [...enter, 0] }),
    s: change([11, 19], [100, 100, 100], [80, 80, 100]),
    o: change([fade, fade + 3], [100], [0]),
  },
  shapes: [
    {
      ty: 'gr',
      nm: 'dot',
      hd: false,
      it: [
        { ty: 'el', nm: 'circle', hd: false, d: 1, p: fixed([0, 0]), s: fixed([6, 6]) },
        { ty: 'fl', nm: 'white', hd: false, c: fixed([1, 1, 1]), o: fixed(100), r: 1 },
        {
          ty: 'tr',
          nm: 'place',
          hd: false,
          a: fixed([0, 0]),
          p: fixed([-16.375, 23.5]),
          s: fixed([100, 100]),
          r: fixed(0),
          o: fixed(100),
          sk: fixed(0),
          sa: fixed(0),
        },
      ],
    },
  ],
});

export const LikeBurstAnimation = {
  v: '4.12.0',
  nm: 'like',
  fr: 24,
  ip: 0,
  op: 36,
  w: 90,
  h: 90,
  ddd: 0,
  assets: [],
  meta: { g: 'quelto' },
  layers: dots.map(layer),
};
