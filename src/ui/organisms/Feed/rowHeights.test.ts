import { nextRange, type Range, RowHeights } from './rowHeights';

const rows = Array.from({ length: 100 }, (_, index) => ({ key: String(index) }));

test('rows that were never drawn are taken for as high as the others', () => {
  const heights = new RowHeights(100);
  expect(heights.sum(rows, 0, 100)).toBe(10_000);
  heights.set('0', 200);
  heights.set('1', 400);
  heights.set('2', 0); // as on a covered screen
  expect(heights.sum(rows, 0, 3)).toBe(900);
  expect(heights.rangeOf(rows, 250, 700)).toEqual({ first: 1, last: 3 });
  expect(heights.rangeOf(rows, -50, 0)).toEqual({ first: 0, last: 0 });
  expect(heights.rangeOf(rows, 1e6, 2e6)).toEqual({ first: 100, last: 100 });
});

const range = (first: number, last: number): Range => ({ first, last });

test.each([
  ['one row at a time joins below', [0, 3], [0, 3], [0, 8], [0, 4]],
  ['then above', [4, 12], [6, 8], [2, 12], [3, 12]],
  ['what is on the screen comes at once', [0, 4], [3, 7], [1, 10], [1, 7]],
  ['after a jump only what is on the screen', [0, 4], [50, 53], [48, 58], [50, 53]],
  ['what is far goes', [0, 10], [8, 10], [6, 10], [6, 10]],
])('%s', (_, drawn, visible, wanted, next) => {
  const [d, v, w, n] = [drawn, visible, wanted, next].map(([first, last]) => range(first, last));
  expect(nextRange(d, v, w)).toEqual(n);
});
