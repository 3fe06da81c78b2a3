import { type Range, RowHeights, withVisible } from './rowHeights';

const rows = Array.from({ length: 100 }, (_, index) => ({ key: String(index) }));

test('estimates unmeasured rows from the average measured height', () => {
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
  ['visible rows are rendered at once', [0, 4], [3, 7], [1, 10], [1, 7]],
  ['after a jump only the visible rows are rendered', [0, 4], [50, 53], [48, 58], [50, 53]],
  ['distant rows are dropped', [0, 10], [8, 10], [6, 10], [6, 10]],
])('%s', (_, rendered, visible, wanted, next) => {
  const [d, v, w, n] = [rendered, visible, wanted, next].map(([first, last]) => range(first, last));
  expect(withVisible(d, v, w)).toEqual(n);
});
