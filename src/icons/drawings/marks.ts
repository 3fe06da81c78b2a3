/*
 * Draws checkboxes, radio buttons, ticked circles and rating stars as data. Shapes that occur in
 * several states are computed once and reused, so a control does not shift when its state changes.
 * Cut-outs are made by joining two paths into one and filling it by the even-odd rule, which
 * leaves the overlap empty.
 */
import type { NamesOf } from '#/core/vocabulary/icons';
import type { Drawing, Icons, Paint } from '../drawing';
import { band, outline, star } from './geometry';

const mark: Paint = { from: 'primaryColor', else: 'primaryTabIcon' };

const box = 'M2.4 1.4H12.6a1 1 0 0 1 1 1V12.6a1 1 0 0 1-1 1H2.4a1 1 0 0 1-1-1V2.4a1 1 0 0 1 1-1Z';
/**
 * The tick is a closed shape, 0.65 to each side of its centre line, because it is cut out of the
 * box and a stroke could not be cut out.
 */
const tickInBox = outline(
  band(
    [
      [4.3, 7.7],
      [6.6, 10],
      [10.9, 5.2],
    ],
    1.3,
  ),
  0.3,
);

const points = star(10, 10.8, 10.2);
/**
 * One radius per corner of `points`, matched by index: even corners are tips, odd ones the inner
 * corners. The half star therefore slices both lists alike; its six corners run from the top tip
 * to the lowest inner corner, so the closing edge is the vertical middle line at x 10.
 */
const softness = points.map((_, i) => (i % 2 ? 0.4 : 0.9));
const wholeStar = outline(points, softness);

const ratingStar = (fill: Paint): Drawing => ({
  viewBox: [20, 20],
  stroke: mark,
  strokeWidth: { else: 1 },
  shapes: [{ d: wholeStar, fill }],
});

/**
 * The tuple assertion keeps TypeScript from widening the circle to number[], which has no fixed
 * length.
 */
const ring = { circle: [12, 12, 5.75] as [number, number, number] };

export const marks: Icons<NamesOf<'marks'>> = {
  CheckedBoxSvg: { viewBox: [15, 15], fill: mark, rule: 'evenodd', shapes: [{ d: box + tickInBox }] },
  UnCheckedBoxSvg: {
    viewBox: [15, 15],
    stroke: mark,
    strokeWidth: { else: 0.5 },
    shapes: [{ rect: [1.65, 1.65, 11.7, 11.7, 0.75] }],
  },
  CheckedRadioSvg: {
    viewBox: [24, 24],
    stroke: mark,
    shapes: [ring, { circle: [12, 12, 3.75], fill: mark, stroke: 'none' }],
  },
  UnCheckedRadioSvg: { viewBox: [24, 24], stroke: mark, shapes: [ring] },
  CircleCheck: {
    viewBox: [81, 81],
    stroke: mark,
    strokeWidth: { else: 1 },
    cap: 'round',
    join: 'round',
    shapes: [{ circle: [40.5, 40.5, 30.4] }, { d: 'M28 41.5L36.7 50.2L53.5 32' }],
  },
  TickedCircleSvg: {
    viewBox: [21, 21],
    stroke: { from: 'primaryColor', else: 'tertiaryColor' },
    strokeWidth: 1.4,
    cap: 'round',
    join: 'round',
    shapes: [{ circle: [10.5, 10.5, 9.3] }, { d: 'M6.6 10.8L9.3 13.5L14.4 7.9' }],
  },
  GreyCircleSvg: {
    viewBox: [41, 42],
    shapes: [
      { circle: [20.5, 21, 20.5], fill: { from: 'primaryColor', else: 'black' } },
      {
        circle: [20.5, 21, 17.624],
        stroke: { from: 'secondaryColor', else: 'white' },
        strokeWidth: 5.752,
        opacity: 0.2,
      },
    ],
  },
  GreyOutlineCircleSvg: {
    viewBox: [12, 11],
    stroke: { from: 'primaryColor', else: '#5F5F5F' },
    shapes: [{ circle: [6, 5.5, 4.9] }],
  },
  RatedStar: ratingStar(mark),
  HalfRatedStar: {
    viewBox: [20, 20],
    fill: mark,
    rule: 'evenodd',
    // The full star including its stroke, minus the inside of its right half.
    shapes: [{ d: outline(points, softness, 0.5) + outline(points.slice(0, 6), softness.slice(0, 6), -0.5) }],
  },
  UnratedStar: ratingStar({ from: 'secondaryColor', else: 'secondaryTabIcon' }),
};
