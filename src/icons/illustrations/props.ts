import type { Paint, Shape } from '../drawing';
import { outline, star } from '../drawings/geometry';
import { backdrop, ink } from './kit';

/** A leaf that grows from the origin: its lean from upright in degrees, its length and its width. */
function leaf(lean: number, length: number, width: number): string {
  const angle = (lean * Math.PI) / 180;
  const along = (forward: number, aside: number) =>
    `${(Math.sin(angle) * forward + Math.cos(angle) * aside).toFixed(1)} ${(Math.sin(angle) * aside - Math.cos(angle) * forward).toFixed(1)}`;
  return `M0 0C${along(length * 0.25, -width)} ${along(length * 0.75, -width * 0.8)} ${along(length, 0)}C${along(length * 0.75, width * 0.8)} ${along(length * 0.25, width)} 0 0Z`;
}

const leaves = leaf(-62, 21, 6) + leaf(-30, 30, 7) + leaf(2, 36, 7.5) + leaf(32, 29, 7) + leaf(64, 20, 6);

/** A plant in a pot that stands on the origin, 52 units high. */
export const plant = (transform: string): Shape => ({
  transform,
  group: [
    { transform: 'translate(0 -16)', group: [backdrop(leaves, 0.45)] },
    { d: 'M-10-17L10-17L7.6-1.6C7.4-0.6 6.6 0 5.6 0L-5.6 0C-6.6 0-7.4-0.6-7.6-1.6Z', fill: '#90A4AE' },
    { d: 'M-11.4-18.6L11.4-18.6L11-13.8L-11-13.8Z', fill: '#78909C' },
  ],
});

/** A question mark around the origin, 16 units high. */
export const question = (stroke: Paint, strokeWidth = 2.6): Shape[] => [
  {
    d: 'M-4.2-4.4C-4.2-9.6 4.4-9.6 4.4-4.2C4.4-0.8 0-0.8 0 2.4M0 7L0 7.1',
    stroke,
    strokeWidth,
    cap: 'round',
    join: 'round',
  },
];

/** Thought bubble centred on the origin, with two small bubbles leading to `towards`. */
export const thought = (width: number, height: number, towards: [x: number, y: number]): Shape[] => {
  const line = { fill: '#FFFFFF', stroke: ink, strokeWidth: 1.4 } as const;
  const [x, y] = towards;
  return [
    { rect: [-width / 2, -height / 2, width, height, height / 2], ...line },
    { circle: [x * 0.72, y * 0.72, 2.6], ...line },
    { circle: [x, y, 1.5], ...line },
  ];
};

/** A five-pointed star that stands upright. */
export const starPath = (x: number, y: number, radius: number): string =>
  outline(star(x, y, radius, 0.46), 0);

/** A thumbs-up symbol, 20 units high, centred on the origin. */
export const thumbUp =
  'M-9.6 0.4L-5.4 0.4L-5.4 9.6L-9.6 9.6ZM-3 0.6L1.4-8.6C4.4-8.8 4.4-5 3.4-1.8L8-1.8C10.4-1.8 11 0.4 10 1.8C10.8 3 10.4 4.6 9.2 5.2C9.6 6.6 9 7.8 7.8 8.2C7.6 9.2 6.8 9.6 6 9.6L-3 9.6Z';

/** The rupee sign around the origin, 20 units high. */
export const rupee = 'M-6.6-9L6.6-9M-6.6-3.6L6.6-3.6M-6.6-9L-1.6-9C5-9 5 1.6-1.6 1.6L-6.6 1.6L3.4 10';
