import { clampPlacement, zoomAt } from './zoom';

const view = { width: 300, height: 400 };
const fitted = { scale: 1, x: 0, y: 0 };
const middle = { x: 150, y: 200 };

it.each([
  ['the middle stays in the middle', fitted, 3, middle, middle, { scale: 3, x: 0, y: 0 }],
  ['a corner stays in its corner', fitted, 3, { x: 0, y: 0 }, { x: 0, y: 0 }, { scale: 3, x: 300, y: 400 }],
  ['no further than five times', fitted, 9, middle, middle, { scale: 5, x: 0, y: 0 }],
  ['never smaller than the view', { scale: 2, x: 100, y: 0 }, 0.4, middle, middle, fitted],
  [
    'fingers that move take the picture along',
    fitted,
    2,
    middle,
    { x: 170, y: 190 },
    { scale: 2, x: 20, y: -10 },
  ],
])('zooms: %s', (_, from, scale, at, to, expected) => {
  expect(zoomAt(from, scale, at, to, view)).toEqual(expected);
});

it('clamps panning to the image edges', () => {
  expect(clampPlacement({ scale: 2, x: 900, y: -900 }, view)).toEqual({ scale: 2, x: 150, y: -200 });
});
